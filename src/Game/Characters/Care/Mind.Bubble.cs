using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// The thought bubble over the head, with an icon of what the character wants or suffers from.
public sealed partial class Mind
{
    /// <summary>The largest width or height of the icon in the bubble.</summary>
    private const float ThoughtSize = 74;

    /// <summary>Seconds that the bubble takes to disappear.</summary>
    private const float HideTime = 0.12f;

    private readonly Countdown pause = new(resident, "_mind-pause");
    private bool isForceHidden;

    /// <summary>When the bubble last appeared.</summary>
    private double shownAt;

    /// <summary>Keeps the bubble hidden, for example in spots whose guests show none.</summary>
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

    /// <summary>Hides the bubble for some seconds.</summary>
    internal void Pause(float seconds)
    {
        pause.Start(seconds, RefreshMind);
        RefreshMind();
    }

    /// <summary>Handles a tap on the bubble: animals relieve themselves if they want to, and any other want is given up.</summary>
    internal void HandleClick()
    {
        if (!CanHaveWants || CurrentWant == Want.None)
        {
            return;
        }
        if (CurrentWant == Want.Excrete)
        {
            resident.Care.Excrete(force: true);
            return;
        }
        SetWant(Want.None);
        resident.EmotionDisplay(Emotion.Sad, false);
        resident.PlayClickSound();
    }

    internal void RefreshMind()
    {
        bool isThinking = !isForceHidden && !pause.IsRunning && !resident.IsTouching && !resident.IsDoingSomething && resident.IsAwake;
        var thought = isThinking && !resident.Ailments.IsHelpless ? GetThoughtPicture() : null;
        var bubble = resident.mindDialog;
        if (thought is not null)
        {
            resident.Stage.Tweens.Kill(bubble.Id);
            ShowThought(thought);
            shownAt = bubble.IsActive ? shownAt : resident.Stage.Clock.Now;
            bubble.SetActive(true);
        }
        else if (!bubble.IsActive || shownAt == resident.Stage.Clock.Now)
        {
            bubble.SetActive(false); // it may only be hidden along with the character, or a bed took them in the same frame
        }
        else if (!resident.Stage.Tweens.IsRunning(bubble.Id))
        {
            resident.Stage.Tweens.Scale(bubble, Vector2.Zero, HideTime, bubble.Id).Then(() => bubble.SetActive(false));
        }
    }

    private void ShowThought(Picture picture)
    {
        // The bubble isn't mirrored along with the character, or with the chair that they sit on.
        resident.mindDialog.LocalScale = new(resident.Object.Scale.X < 0 ? -1 : 1, 1);
        var size = picture.Bounds.Size;
        resident.mindIcon.picture = picture;
        resident.mindIcon.Object.LocalScale = new(MathF.Min(1, ThoughtSize / MathF.Max(size.X, size.Y)));
        resident.mindIcon.Object.LocalPosition = new(-picture.Bounds.Center * resident.mindIcon.Object.LocalScale, 0);
    }

    private Picture? GetThoughtPicture()
    {
        var icons = resident.MindIcons;
        if (resident.Ailments.IsSickStatus || resident.Ailments.IsPoisonedStatus)
        {
            return PictureOf(resident.Ailments.IsSickStatus ? icons.SickStatus : icons.PoisonedStatus);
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
