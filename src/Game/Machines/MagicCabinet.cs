using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A stage that shows a different scene for each key on its hook. Without a key, it is empty.</summary>
public sealed class MagicCabinet : FixedObject
{
    private const float CurtainTime = 1;

    [Required] public Animator animator = null!;
    [Required] public HangSpot hangSpot = null!;

    /// <summary>The scenes by the number of their key. The first one is shown without a key.</summary>
    [Required] public List<SceneObject?> cabinetObjects = [];

    /// <summary>Both open and close the curtain.</summary>
    [Required] public TouchItem curtainButtonUiItem = null!;
    [Required] public TouchItem curtainStringUiItem = null!;

    [Required] public SceneObject curtainObject = null!;
    public Sound? curtainMoveShotSound;
    public ParticleEffect? putJigsawKeyEffect;
    public Sound? putJigsawKeyShotSound;

    /// <summary>The positions of the closed and the open curtain.</summary>
    public Vector3 curtainShowPosition;
    public Vector3 curtainHidePosition;
    public bool analyticsEvent;

    /// <summary>Whether the curtain is open at the start.</summary>
    public bool starterCurtainState;

    /// <summary>The spots in the scenes.</summary>
    public CoveredParts behind = new();

    private readonly TimedAct moving = new();
    private bool isCurtainOpen;

    /// <summary>The key whose scene is shown. Null while the curtain closes to change the scene.</summary>
    private int? keyId = 0;

    private Item? Key => hangSpot.ChildObjects is [Item first, ..] ? first : null;

    protected override void OnObjectAwake()
    {
        animator.keepsStateWhenHidden = true;
        Choice.ShowOnly(cabinetObjects, 0);
        SetCurtainOpen(starterCurtainState);
        curtainObject.LocalPosition = isCurtainOpen ? curtainHidePosition : curtainShowPosition;
        hangSpot.OnOrganizeChildComplete.Add(OnKeyPlaced);
        hangSpot.OnRemoveChild.Add((_, _) => RefreshCabinet());
        WhileEnabled(curtainButtonUiItem.Clicked, ToggleCurtain);
        WhileEnabled(curtainStringUiItem.Clicked, () =>
        {
            animator.Play("pull-curtain-string");
            ToggleCurtain();
        });
    }

    private void OnKeyPlaced(DraggableObject key, bool playAnimate)
    {
        if (playAnimate)
        {
            PlayEffect(putJigsawKeyEffect, loop: false);
            PlayShotSound(putJigsawKeyShotSound);
        }
        RefreshCabinet();
    }

    /// <summary>Shows the scene of the key on the hook. An open curtain closes first, and this runs again when it has stopped.</summary>
    private void RefreshCabinet()
    {
        int key = (Key as Item_JigsawKey)?.KeyId ?? 0;
        if (moving.IsBusy || key == keyId)
        {
            return;
        }
        if (isCurtainOpen)
        {
            keyId = null; // so that the curtain opens again even if the same key is back by then
            MoveCurtain(open: false);
            return;
        }
        keyId = key;
        int scene = key > 0 && key < cabinetObjects.Count ? key : 0;
        Choice.ShowOnly(cabinetObjects, scene);
        if (scene != 0)
        {
            MoveCurtain(open: true);
        }
        if (key > 0 && analyticsEvent && GetAreaParent() is { } area)
        {
            Statistics.Count("World_UseMagicCabinet", ("Area", area.AreaId), ("JigsawKey", Key!.data.ToItemData().GetItemName()));
        }
    }

    private void ToggleCurtain() => MoveCurtain(!isCurtainOpen);

    private void MoveCurtain(bool open)
    {
        if (moving.Begin(this, CurtainTime, RefreshCabinet))
        {
            SetCurtainOpen(open);
            PlayShotSound(curtainMoveShotSound);
            Stage.Tweens.MoveLocal(curtainObject, open ? curtainHidePosition : curtainShowPosition, CurtainTime, DelayedCall);
        }
    }

    private void SetCurtainOpen(bool open)
    {
        isCurtainOpen = open;
        if (open)
        {
            behind.Uncover();
        }
        else
        {
            behind.Cover();
        }
    }
}
