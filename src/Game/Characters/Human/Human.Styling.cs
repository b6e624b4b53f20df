namespace Marigold.Game;

// Held against her for a moment, a clip does her hair, a brush her cheeks, a lipstick her mouth.
public sealed partial class Human
{
    private StylingTool? held;

    /// <summary>Lets a tool give her a new look, if she has nothing against it.</summary>
    public void UseStylingTool(StylingTool tool, bool playAnimate)
    {
        bool isReady = (IsAwake || State == ObjectState.Sleep) && IsReadyToDress && !styles.IsLocked(tool.Kind);
        if (!isReady || tool.IsOnDisplay || tool.IsStackParent || tool.IsDoingSomething || tool.ChooseFor(this) is not (> 0 and var look))
        {
            return;
        }
        if (!playAnimate)
        {
            ChangeStyle(tool.Kind, look, false);
            return;
        }
        tool.ShowStyling();
        EmotionDisplay(Emotion.Shock, false); // what will it be?
        Stage.Tweens.Delay(TimeToWork, DelayedCall, () => ChangeStyle(tool.Kind, look, true));
    }

    private void FeelStylingTools()
    {
        foreach (var part in new[] { headDetector, mouthDetector }.OfType<Detector>())
        {
            WhileEnabled(part.OnDetectorTriggerEnter, met => Notice(met.Object.Get<StylingTool>(), part));
            WhileEnabled(part.OnDetectorTriggerExit, met => held = met.Object.Get<StylingTool>() == held ? null : held);
        }
    }

    private void Notice(StylingTool? tool, Detector part)
    {
        if (tool is not { IsTouching: true } || (tool.Kind == StyleType.HairStyle) != (part == headDetector))
        {
            return;
        }
        held = tool;
        Stage.Tweens.Delay(TimeToWork, DelayedCall, () =>
        {
            if (held == tool && tool.IsTouching)
            {
                UseStylingTool(tool, playAnimate: true);
            }
        });
    }

    private void ChangeStyle(StyleType kind, int look, bool playAnimate)
    {
        switch (kind)
        {
            case StyleType.HairStyle:
                ChangeHairStyle(look, playAnimate);
                break;
            case StyleType.Cheek:
                ChangeCheek(look, playAnimate);
                break;
            default:
                ChangeMouth(look, playAnimate);
                break;
        }
    }
}
