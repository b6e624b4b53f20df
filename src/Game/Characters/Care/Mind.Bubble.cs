using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// The bubble over the head, with the picture of what somebody wants or suffers from.
public sealed partial class Mind
{
    /// <summary>So large a wish is in its bubble.</summary>
    private const float ThoughtSize = 74;

    /// <summary>So fast a thought is gone.</summary>
    private const float ForgetTime = 0.12f;

    private readonly Countdown pause = new(who, "_mind-pause");
    private bool isForceHidden;

    /// <summary>A place whose guests don't show what they think of.</summary>
    public void EnableForceHideMind()
    {
        isForceHidden = true;
        RefreshMind();
    }

    public void DisableForceHideMind()
    {
        isForceHidden = false;
        RefreshMind();
    }

    /// <summary>Thinks of nothing for so many seconds.</summary>
    internal void Pause(float seconds)
    {
        pause.Start(seconds, RefreshMind);
        RefreshMind();
    }

    /// <summary>A tap on the bubble: never mind, then. Who only has to go does so at once.</summary>
    internal void HandleClick()
    {
        if (!IsOpen || CurrentWant == Want.None)
        {
            return;
        }
        if (CurrentWant == Want.Excrete)
        {
            who.Care.Excrete(force: true);
            return;
        }
        SetWant(Want.None);
        who.EmotionDisplay(Emotion.Sad, false);
        who.PlayClickSound();
    }

    internal void RefreshMind()
    {
        bool isThinking = !isForceHidden && !pause.IsRunning && !who.IsTouching && !who.IsDoingSomething && who.IsAwake;
        var thought = isThinking && !who.Ailments.IsHelpless ? Thought() : null;
        var bubble = who.mindDialog;
        if (thought is not null)
        {
            who.Stage.Tweens.Kill(bubble.Id);
            ShowThought(thought);
            bubble.SetActive(true);
        }
        else if (!bubble.IsActive)
        {
            bubble.SetActive(false); // it may only be hidden with her
        }
        else if (!who.Stage.Tweens.IsRunning(bubble.Id))
        {
            who.Stage.Tweens.Scale(bubble, Vector2.Zero, ForgetTime, bubble.Id).Then(() => bubble.SetActive(false));
        }
    }

    private void ShowThought(Picture picture)
    {
        // Whoever is mirrored, or sits on a mirrored chair, still thinks the right way round.
        who.mindDialog.LocalScale = new(who.Object.Scale.X < 0 ? -1 : 1, 1);
        var size = picture.Bounds.Size;
        who.mindIcon.picture = picture;
        who.mindIcon.Object.LocalScale = new(MathF.Min(1, ThoughtSize / MathF.Max(size.X, size.Y)));
        who.mindIcon.Object.LocalPosition = new(-picture.Bounds.Center * who.mindIcon.Object.LocalScale, 0);
    }

    private Picture? Thought()
    {
        var icons = who.MindIcons;
        if (who.Ailments.IsSickStatus || who.Ailments.IsPoisonedStatus)
        {
            return PictureOf(who.Ailments.IsSickStatus ? icons.SickStatus : icons.PoisonedStatus);
        }
        return CurrentWant switch
        {
            Want.None => null,
            Want.Food => ItemConfig.Prefab.GetPrefab(RequireFood!)?.Find<Item>()?.sprite.picture,
            _ => PictureOf(icons.Of(CurrentWant)),
        };
    }

    private static Picture? PictureOf(Texture2dString? icon) => icon is null ? null : GameContent.Pictures.Find(icon.Name);
}
