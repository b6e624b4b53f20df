namespace Marigold.Game;

// Hair clips, make-up brushes and lipsticks: they change a person's style when held against them for a moment.
public sealed partial class Human
{
    /// <summary>The tools that are on the part of the body that they change.</summary>
    private readonly HashSet<StylingTool> toolsInPlace = [];

    /// <summary>Lets a tool change the person's style, if both the tool and the person are ready for it.</summary>
    public void UseStylingTool(StylingTool tool, bool playAnimate)
    {
        bool isReady = (IsAwake || State == ObjectState.Sleep) && IsReadyToDress && !styles.IsLocked(tool.Kind);
        if (!isReady || tool.IsOnDisplay || !tool.IsUsable || tool.PickStyleFor(this) is not (> 0 and var styleId))
        {
            return;
        }
        if (!playAnimate)
        {
            ChangeStyle(tool.Kind, styleId, false);
            return;
        }
        tool.ShowStyling();
        Stage.Tweens.Delay(ToolDelay, DelayedCall, () => ChangeStyle(tool.Kind, styleId, true));
    }

    private void ListenForStylingTools()
    {
        foreach (var part in new[] { headDetector, mouthDetector }.OfType<Detector>())
        {
            WhileEnabled(part.OnDetectorTriggerEnter, collider => Notice(collider.Object.Get<StylingTool>(), part));
            WhileEnabled(part.OnDetectorTriggerExit, collider => Forget(collider.Object.Get<StylingTool>(), part));
        }
    }

    private void Notice(StylingTool? tool, Detector part)
    {
        if (tool is { IsTouching: true } && IsFor(part, tool))
        {
            toolsInPlace.Add(tool);
            Stage.Tweens.Delay(ToolDelay, DelayedCall, () => UseIfInPlace(tool));
        }
    }

    private void UseIfInPlace(StylingTool tool)
    {
        if (tool.IsTouching && toolsInPlace.Contains(tool))
        {
            UseStylingTool(tool, playAnimate: true);
        }
    }

    private void Forget(StylingTool? tool, Detector part)
    {
        if (tool is not null && IsFor(part, tool))
        {
            toolsInPlace.Remove(tool);
        }
    }

    /// <summary>Whether the tool changes this part. On its way there, it may pass over the other one.</summary>
    private bool IsFor(Detector part, StylingTool tool) => (tool.Kind == StyleType.HairStyle) == (part == headDetector);

    private void ChangeStyle(StyleType kind, int styleId, bool playAnimate)
    {
        switch (kind)
        {
            case StyleType.HairStyle:
                ChangeHairStyle(styleId, playAnimate);
                break;
            case StyleType.Cheek:
                ChangeCheek(styleId, playAnimate);
                break;
            default:
                ChangeMouth(styleId, playAnimate);
                break;
        }
    }
}
