using Marigold.Engine;

namespace Marigold.Game;

// What tools do to a character. Soap and brushes work twice when they pass over a part: once going in and once coming out.
public abstract partial class Resident
{
    /// <summary>Seconds between the touch of a tool and the cure or change that it causes.</summary>
    protected const float ToolDelay = 0.5f;

    /// <summary>Detect tools at the body and at the mouth.</summary>
    public Detector? bodyDetector;
    public Detector? mouthDetector;

    protected virtual IEnumerable<Detector?> SpecialDetectors => [bodyDetector, mouthDetector];

    /// <summary>Detects a dryer, which makes hair flutter. Null for animals.</summary>
    protected virtual Detector? HairDetector => null;

    /// <summary>What a tool does with every stroke over a part of the body, or null.</summary>
    protected virtual Action? StrokeBy(AbilityType tool, Detector part) => tool switch
    {
        AbilityType.Soap when part == bodyDetector => Care.RubSoap,
        AbilityType.TeethBrush when part == mouthDetector => Care.BrushTeeth,
        _ => null,
    };

    /// <summary>What a tool cures or changes, or null if it has no effect now.</summary>
    protected virtual Action? ChangeBy(AbilityType tool, Detector part) => tool switch
    {
        AbilityType.Fire when part == bodyDetector && Ailments.IsFrozenStatus => Ailments.Defrost,
        AbilityType.Water when part == bodyDetector && Ailments.IsBurnedStatus => Ailments.Extinguish,
        AbilityType.MagicInjectionNeedle when part == bodyDetector && Ailments.IsSickStatus => Ailments.Heal,
        _ => null,
    };

    protected override void EnableSpecialDetectors() => SwitchDetectors(true);

    protected override void DisableSpecialDetectors() => SwitchDetectors(Holder is GuestSpot { letsToolsThrough: true });

    private void SwitchDetectors(bool areOn)
    {
        foreach (var detector in SpecialDetectors)
        {
            detector?.detectorCollider.Enabled = areOn;
        }
    }

    private void ListenForTools()
    {
        foreach (var part in SpecialDetectors.OfType<Detector>())
        {
            WhenTouchedByTool(part, tool => Dry(tool, part, true) || Stroke(tool, part) || Change(tool, part));
            WhileEnabled(part.OnDetectorTriggerExit, collider =>
                AbilityPoint.Use(collider, tool => Dry(tool, part, false) || Stroke(tool, part)));
        }
    }

    /// <summary>Makes the hair flutter. Always returns false, so that the tool can have other effects, too.</summary>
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
            Stage.Tweens.Delay(ToolDelay, DelayedCall, change);
        }
        return change is not null;
    }
}
