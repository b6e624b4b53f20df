/*
 * Runs SaveLoop.Play on the given save path, for "play-until-killed" only.
 */
using Marigold.Tests;

if (args is ["play-until-killed", var save])
{
    SaveLoop.Play(save);
}
