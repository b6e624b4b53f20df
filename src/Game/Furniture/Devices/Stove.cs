using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Heats the pans and pots that stand on it while its fire burns.</summary>
public sealed class Stove : Furniture
{
    [Required] public KeepSpot keepSpot = null!;

    /// <summary>The fire, which a tap puts out and lights again.</summary>
    [OwnPart] public PropLight propLight = null!;

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        propLight.OnSetLightState.Add(_ => HeatKeptItems());
        keepSpot.OnOrganizeChildComplete.Add((_, _) => HeatKeptItems());
        HeatKeptItems();
    }

    private void HeatKeptItems()
    {
        foreach (var cookware in keepSpot.ChildObjects.OfType<HeatedCookware>())
        {
            cookware.SetHeatState(propLight.IsOn, playAnimate: true);
        }
    }
}
