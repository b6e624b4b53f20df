using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// The objects that one animator moves, which are looked up once by name. In each frame the layers add up their values here, and the
/// sums are applied to the objects.
/// </summary>
internal sealed class Puppet
{
    private const int Channels = (int)Channel.Alpha + 1;

    private readonly List<Limb> limbs = [];
    private readonly float[] values;
    private readonly Appearance[] appearances;

    public Puppet(Motion motion, SceneObject root)
    {
        values = new float[motion.Parts.Length * Channels];
        appearances = new Appearance[motion.Parts.Length];
        for (int i = 0; i < motion.Parts.Length; i++)
        {
            var part = motion.Parts[i];
            if (part.Name == Part.Self)
            {
                limbs.Add(new(i, part, root));
                continue;
            }

            // Looks below the animator first, then below its parents: the animator of a face may hang next to the face.
            int before = limbs.Count;
            for (var at = root; at is not null && limbs.Count == before; at = IsSeparate(at) ? null : at.Parent)
            {
                Bind(i, part, at);
            }
        }
    }

    public static int SlotOf(int part, Channel channel) => part * Channels + (int)channel;

    public static bool IsTurn(int slot) => slot % Channels == (int)Channel.Turn;

    public void Clear()
    {
        Array.Clear(values);
        Array.Clear(appearances);
    }

    /// <param name="kept">The fraction of the earlier layers' values that is kept.</param>
    public void Add(int[] slots, float[] more, float kept)
    {
        for (int i = 0; i < slots.Length; i++)
        {
            values[slots[i]] = values[slots[i]] * kept + more[i];
        }
    }

    /// <summary>Applies a swap. Later ones override earlier ones, but their orders add up.</summary>
    public void Apply(Swap swap)
    {
        ref var appearance = ref appearances[swap.Part];
        appearance.Picture = swap.Picture ?? appearance.Picture;
        appearance.IsShown = swap.IsShown ?? appearance.IsShown;
        appearance.Order += swap.Order ?? 0;
        appearance.IsMirrored = swap.IsMirrored ?? appearance.IsMirrored;
    }

    public void Show()
    {
        foreach (var limb in limbs)
        {
            limb.Show(values.AsSpan(limb.PartIndex * Channels, Channels), appearances[limb.PartIndex]);
        }
    }

    /// <summary>Removes everything that the motion added to the objects.</summary>
    public void Detach()
    {
        foreach (var limb in limbs)
        {
            limb.Detach();
        }
    }

    private void Bind(int index, Part part, SceneObject parent)
    {
        foreach (var child in parent.Children)
        {
            if (part.Matches(child.Name))
            {
                limbs.Add(new(index, part, child));
            }
            if (!IsSeparate(child))
            {
                Bind(index, part, child);
            }
        }
    }

    /// <summary>Whether the object has a sorting group of its own, like worn or held items, which the motion doesn't animate.</summary>
    private static bool IsSeparate(SceneObject thing) => thing.Get<SortingGroup>() is not null;

    /// <summary>The combined swaps of all layers for one part.</summary>
    private record struct Appearance(string? Picture, bool? IsShown, int Order, bool IsMirrored);

    /// <summary>An object that the puppet moves, with the pose and look that the motion gives it.</summary>
    private sealed class Limb
    {
        private readonly SceneObject thing;
        private readonly Anchor anchor;
        private readonly Matrix3x2 fromSprite = Matrix3x2.Identity;
        private readonly Pose? pose;
        private readonly Sprite? sprite;
        private readonly SpriteOverride? spriteOverride;
        private int order;

        public Limb(int partIndex, Part part, SceneObject thing)
        {
            PartIndex = partIndex;
            this.thing = thing;
            anchor = part.Anchor;
            sprite = thing.Get<Sprite>();
            if (sprite is null && part.Name == Part.Self && thing.GetInChildren<Sprite>() is { } below)
            {
                sprite = below;
                Matrix3x2.Invert(thing.ToWorld, out var toThing);
                fromSprite = below.Object.ToWorld * toThing;
            }
            if (part.HasPose)
            {
                thing.Add(pose = new Pose());
            }
            if (part.HasLook && sprite is not null)
            {
                sprite.Add(spriteOverride = new SpriteOverride());
            }
        }

        public int PartIndex { get; }

        public void Show(ReadOnlySpan<float> values, Appearance appearance)
        {
            if (pose is not null)
            {
                var scale = new Vector2(1 + values[(int)Channel.ScaleX], 1 + values[(int)Channel.ScaleY]);
                scale.X = appearance.IsMirrored ? -scale.X : scale.X;
                if (pose.Set(new(values[(int)Channel.X], values[(int)Channel.Y]), values[(int)Channel.Turn], scale, AnchorNow()))
                {
                    thing.MarkMoved();
                }
            }
            if (spriteOverride is not null)
            {
                spriteOverride.Tint = new(
                    1 + values[(int)Channel.Red], 1 + values[(int)Channel.Green], 1 + values[(int)Channel.Blue], 1 + values[(int)Channel.Alpha]);
                spriteOverride.IsShown = appearance.IsShown;
                spriteOverride.Show(appearance.Picture);
                sprite!.OrderOffset += appearance.Order - order;
                order = appearance.Order;
            }
        }

        public void Detach()
        {
            if (pose is not null)
            {
                thing.Remove(pose);
            }
            if (spriteOverride is not null)
            {
                sprite!.Remove(spriteOverride);
                sprite.OrderOffset -= order;
            }
        }

        private Vector2 AnchorNow()
        {
            if (anchor == Anchor.Joint || sprite?.picture?.Bounds is not { } bounds)
            {
                return Vector2.Zero;
            }
            return Vector2.Transform(anchor == Anchor.Middle ? bounds.Center : new(bounds.Center.X, bounds.Min.Y), fromSprite);
        }
    }
}
