using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A slide for people and animals. The next one can start before the last one has arrived.</summary>
public sealed class Slide : DropTargetFurniture
{
    private const float ClimbTime = 0.5f;

    /// <summary>The points of the way down, at the height of the seat.</summary>
    [Required] public List<SceneObject> tweenPath = [];
    public ParticleEffect? slideEffect;
    public Sound? slideShotSound;

    /// <summary>Seconds from the top to the bottom.</summary>
    public float sildeDuration = 1;

    /// <summary>How far behind the top a character climbs up (negative: in front).</summary>
    public float maskOffset;

    public bool allowHuman = true;
    public bool allowAnimal = true;
    [Inline] public AnimalFilter animalFilter = new();
    public Vector2 maxAnimalSize = new(200);

    /// <summary>Whether characters may show an emotion on the way: the chance in percent, the delay in seconds, and the emotion.</summary>
    public bool displayEmotion;
    public float displayEmotionChance = 50;
    public float displayEmotionDelay = 0.1f;
    public Emotion emotion = Emotion.VeryHappy;
    public bool playAnimateEmotion = true;

    /// <summary>The chance that a character is happy at the bottom, in percent.</summary>
    public float happyChance = 50;

    protected override float MaxDepth => maskOffset == 0 ? -1 : maskOffset;

    protected override bool TryTake(DraggableObject thing)
    {
        if (thing is not Resident character || !detector.IsInRange(character.GetBasePosition()) || !Allows(character))
        {
            return false;
        }
        Climb(character);
        return true;
    }

    private bool Allows(Resident character) =>
        !character.IsDoingSomething && character.State is not (ObjectState.Preview or ObjectState.Collect) && character switch
        {
            Animal animal => allowAnimal && animal.AllowSit && animal.FitsInto(maxAnimalSize, ObjectState.Sit) && animalFilter.Allows(animal),
            _ => allowHuman,
        };

    private void Climb(Resident character)
    {
        Stage.Tweens.Kill(character.Object.Id);
        character.LockMode();
        character.SitState(playAnimate: true);
        character.Object.SetParent(GetAreaParent()?.DraggableObjectParent);
        var start = PositionOnSlide(character, tweenPath[0]);
        character.Position = character.Position with { Z = start.Z + maskOffset };
        Stage.Tweens.Move(character.Object, start with { Z = character.Position.Z }, ClimbTime, character.Object.Id)
            .Then(() => SlideDown(character));
    }

    private void SlideDown(Resident character)
    {
        if (!character.Exists())
        {
            return;
        }
        character.Position = PositionOnSlide(character, tweenPath[0]);
        if (displayEmotion && Stage.Random.Happens(displayEmotionChance))
        {
            Stage.Tweens.Delay(displayEmotionDelay, character.Object.Id, () => character.EmotionDisplay(emotion, playAnimateEmotion));
        }
        Vector3[] path = [.. tweenPath.Skip(1).Select(point => character.ToParent(PositionOnSlide(character, point)))];
        Stage.Tweens.Follow(character.Object, path, sildeDuration, character.Object.Id).Then(() => Arrive(character));
        PlayEffect(slideEffect, loop: false);
        PlayShotSound(slideShotSound);
    }

    private void Arrive(Resident character)
    {
        if (!character.Exists())
        {
            return;
        }
        character.NormalMode();
        // A pool at the end takes the character in the next frame. Until then it must not hide them.
        character.Position = character.Position with { Z = tweenPath[^1].Position.Z };
        character.IdleState(playAnimate: true);
        character.GetAreaParent()?.Memo(character);
        if (Stage.Random.Happens(happyChance))
        {
            character.EmotionDisplay(Emotion.Happy, playAnimate: true);
        }
    }

    private static Vector3 PositionOnSlide(Resident character, SceneObject point) =>
        point.Position + new Vector3(0, SitSpot.HeightOf(character), 0);
}
