using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A dialog's window, styled as a theatre: a golden frame, a curtain rod with a valance, and a rosette with an icon.</summary>
public sealed class UiWindow : Component
{
    private const float DropTime = 0.25f;
    private const float Flutter = 0.35f;
    private const float Overhang = 40;

    [Main] public Vector2 size = new(860, 500);

    [Required] public Frame frame = null!;
    [Required] public Strip valance = null!;
    [Required] public Frame rod = null!;
    [Required] public Animator rosette = null!;

    /// <summary>Closes the dialog.</summary>
    [Required] public TouchItem closeUiItem = null!;

    /// <summary>Plays the opening animation: the valance flutters, then the rosette hops.</summary>
    public void PlayOpening()
    {
        Stage.Tweens.Kill(Object.Id, complete: true);
        Stage.Tweens.PunchScale(valance.Object, new(0, Flutter), DropTime * 2, Object.Id).After(DropTime * 0.6f);
        Stage.Tweens.Delay(DropTime, Object.Id, () => rosette.Play("hop"));
    }

    protected override void OnAwake()
    {
        float top = size.Y / 2;
        frame.size = size;
        valance.times = (int)((size.X + Overhang) / valance.step);
        valance.Object.LocalPosition = new(valance.times * valance.step / -2, top + 6, 0);
        rod.size = new(size.X + 2 * Overhang, 0);
        rod.Object.LocalPosition = new(0, top + 4, 0);
        rosette.Object.LocalPosition = new(0, top - 2, 0);
        closeUiItem.Object.LocalPosition = new(size.X / 2 - 4, top + 2, 0);
    }
}
