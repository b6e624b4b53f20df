using Marigold.Tests.Data;

if (args is ["play-until-killed", var save])
{
    Killed.Play(save);
}
