using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Makes drinks from what is put into its glass.</summary>
public sealed class MagicJuicer : CookingMachine
{
    /// <summary>The juice in the glass while the machine works. It is drawn in white and then tinted.</summary>
    [Required] public Sprite juice = null!;

    /// <summary>The colour that each ingredient gives to the juice.</summary>
    public Dictionary<ItemData, Color> juices = [];

    protected override CookMethod Method => CookMethod.Crush;

    /// <summary>Tints the juice with the average colour of the ingredients.</summary>
    protected override void Blend(IEnumerable<ItemData> materials)
    {
        juice.color = Color.White;
        int count = 0;
        foreach (var material in materials)
        {
            if (juices.TryGetValue(material, out var color))
            {
                juice.color = Color.Lerp(juice.color, color, 1f / ++count);
            }
        }
    }
}
