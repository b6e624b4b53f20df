namespace Marigold.Game;

/// <summary>Makes drinks of what is put into its glass.</summary>
public sealed class MagicJuicer : CookingMachine
{
    protected override CookMethod Method => CookMethod.Crush;
}
