namespace Marigold.Game;

/// <summary>Bakes what is put into it.</summary>
public sealed class MagicStove : CookingMachine
{
    protected override CookMethod Method => CookMethod.Bake;
}
