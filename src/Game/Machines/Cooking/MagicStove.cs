namespace Marigold.Game;

/// <summary>Bakes what it is fed.</summary>
public sealed class MagicStove : CookingMachine
{
    protected override CookMethod Method => CookMethod.Bake;
}
