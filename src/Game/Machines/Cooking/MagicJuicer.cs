using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Makes drinks of what is put into its glass.</summary>
public sealed class MagicJuicer : CookingMachine
{
    /// <summary>What whirls in its glass, white by itself.</summary>
    [Required] public Sprite juice = null!;

    /// <summary>The colour of each juice.</summary>
    public Dictionary<ItemData, Color> juices = [];

    protected override CookMethod Method => CookMethod.Crush;

    /// <summary>Each fruit colours it as much as the others.</summary>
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
