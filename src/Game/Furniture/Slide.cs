using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Whoever is put on it whizzes down. One can slide right after the other.</summary>
public sealed class Slide : TakingFurniture
{
    private const float ClimbTime = 0.5f;

    /// <summary>The way down, on which they sit.</summary>
    [Required] public List<SceneObject> tweenPath = [];
    public ParticleEffect? slideEffect;
    public Sound? slideShotSound;

    /// <summary>In seconds.</summary>
    public float sildeDuration = 1;

    /// <summary>Who comes is so far before (below 0) or behind the beginning of the way.</summary>
    public float maskOffset;

    public bool allowHuman = true;
    public bool allowAnimal = true;
    public AllowMode allowAnimalMode;
    public List<AnimalType> customAllowAnimalTypes = [];
    public List<AnimalData> customAllowAnimals = [];
    public Vector2 maxAnimalSize = new(200);

    /// <summary>What they think of it on the way, and how likely they show it, in percent.</summary>
    public bool displayEmotion;
    public float displayEmotionChance = 50;
    public float displayEmotionDelay = 0.1f;
    public Emotion emotion = Emotion.VeryHappy;
    public bool playAnimateEmotion = true;

    /// <summary>Who has arrived is glad so often, in percent.</summary>
    public float happyChance = 50;

    protected override float Ceiling => maskOffset == 0 ? -1 : maskOffset;

    protected override bool Take(DraggableObject thing)
    {
        if (thing is not Resident who || !detector.IsInRange(who.GetBasePosition()) || !Allows(who))
        {
            return false;
        }
        Climb(who);
        return true;
    }

    private bool Allows(Resident who) =>
        !who.IsDoingSomething && who.State is not (ObjectState.Preview or ObjectState.Collect) && who switch
        {
            Animal animal => allowAnimal && animal.AllowSit && IsSmallEnough(animal.GetSize(ObjectState.Sit))
                && allowAnimalMode.Allows(animal.data.ToAnimalData(), customAllowAnimalTypes, customAllowAnimals),
            _ => allowHuman,
        };

    private bool IsSmallEnough(Vector3 size) => size.X <= maxAnimalSize.X && size.Y <= maxAnimalSize.Y;

    private void Climb(Resident who)
    {
        Stage.Tweens.Kill(who.Object.Id);
        who.LockMode();
        who.SitState(playAnimate: true);
        who.Flip(tweenPath[0].Position.X - tweenPath[^1].Position.X, force: false);
        who.Object.SetParent(GetAreaParent()?.DraggableObjectParent);
        var start = OnWay(who, tweenPath[0]);
        who.Position = who.Position with { Z = start.Z + maskOffset };
        Stage.Tweens.Move(who.Object, start with { Z = who.Position.Z }, ClimbTime, who.Object.Id).Then(() => Whizz(who));
    }

    private void Whizz(Resident who)
    {
        if (!who.Exists())
        {
            return;
        }
        who.Position = OnWay(who, tweenPath[0]);
        if (displayEmotion && Stage.Random.Happens(displayEmotionChance))
        {
            Stage.Tweens.Delay(displayEmotionDelay, who.Object.Id, () => who.EmotionDisplay(emotion, playAnimateEmotion));
        }
        var home = who.Object.Parent;
        Vector3[] way = [.. tweenPath.Skip(1).Select(point => home?.ToLocalPoint(OnWay(who, point)) ?? OnWay(who, point))];
        Stage.Tweens.Follow(who.Object, way, sildeDuration, who.Object.Id).Then(() => Arrive(who));
        PlayEffect(slideEffect, loop: false);
        PlayShotSound(slideShotSound);
    }

    private void Arrive(Resident who)
    {
        if (!who.Exists())
        {
            return;
        }
        who.NormalMode();
        who.IdleState(playAnimate: true);
        who.GetAreaParent()?.Memo(who);
        if (Stage.Random.Happens(happyChance))
        {
            who.EmotionDisplay(Emotion.Happy, playAnimate: true);
        }
    }

    private static Vector3 OnWay(Resident who, SceneObject point) => point.Position + new Vector3(0, SitSpot.HeightOf(who), 0);
}
