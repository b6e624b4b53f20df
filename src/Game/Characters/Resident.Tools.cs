using Marigold.Engine;

namespace Marigold.Game;

// What tools do to somebody. Soap and brushes work each time they go over her: once going in and once coming out.
public abstract partial class Resident
{
    /// <summary>Cures and surprises begin a moment after the tool has touched her.</summary>
    protected const float TimeToWork = 0.5f;

    /// <summary>Where tools are felt.</summary>
    public Detector? bodyDetector;
    public Detector? mouthDetector;

    protected virtual IEnumerable<Detector?> SpecialDetectors => [bodyDetector, mouthDetector];

    /// <summary>Where hair or fur flutters before a dryer.</summary>
    protected virtual Detector? HairDetector => bodyDetector;

    /// <summary>What a tool does whenever it goes over a part of the body.</summary>
    protected virtual Action? StrokeBy(AbilityType tool, Detector part) => tool switch
    {
        AbilityType.Soap when part == bodyDetector => Care.RubSoap,
        AbilityType.TeethBrush when part == mouthDetector => Care.BrushTeeth,
        _ => null,
    };

    /// <summary>What it changes, if it is of any use now.</summary>
    protected virtual Action? ChangeBy(AbilityType tool, Detector part) => tool switch
    {
        AbilityType.Fire when part == bodyDetector && Ailments.IsFrozenStatus => Ailments.Defrost,
        AbilityType.Water when part == bodyDetector && Ailments.IsBurnedStatus => Ailments.Extinguish,
        AbilityType.MagicInjectionNeedle when part == bodyDetector && Ailments.IsSickStatus => Ailments.Heal,
        _ => null,
    };

    protected override void EnableSpecialDetectors() => SwitchDetectors(true);

    protected override void DisableSpecialDetectors() => SwitchDetectors(false);

    private void SwitchDetectors(bool areOn)
    {
        foreach (var detector in SpecialDetectors)
        {
            detector?.detectorCollider.Enabled = areOn;
        }
    }

    private void FeelTools()
    {
        foreach (var part in SpecialDetectors.OfType<Detector>())
        {
            WhenTreated(part, tool => Dry(tool, part, true) || Stroke(tool, part) || Change(tool, part));
            WhileEnabled(part.OnDetectorTriggerExit, met => AbilityPoint.Use(met, tool => Dry(tool, part, false) || Stroke(tool, part)));
        }
    }

    /// <summary>The wind alone changes nothing: the tool goes on.</summary>
    private bool Dry(AbilityType tool, Detector part, bool isBlowing)
    {
        if (tool == AbilityType.Dryer && part == HairDetector)
        {
            SetBool("isHairDrying", isBlowing && IsAwake);
        }
        return false;
    }

    private bool Stroke(AbilityType tool, Detector part)
    {
        var stroke = IsAwake ? StrokeBy(tool, part) : null;
        stroke?.Invoke();
        return stroke is not null;
    }

    private bool Change(AbilityType tool, Detector part)
    {
        var change = IsAwake ? ChangeBy(tool, part) : null;
        if (change is not null)
        {
            Stage.Tweens.Delay(TimeToWork, DelayedCall, change);
        }
        return change is not null;
    }
}
