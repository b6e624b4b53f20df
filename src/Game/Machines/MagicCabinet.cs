using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A stage whose curtain rises for another scene, depending on the key on its hook. Without a key there is nothing to be seen yet.</summary>
public sealed class MagicCabinet : FixedObject
{
    private const float CurtainTime = 1;

    [Required] public Animator animator = null!;
    [Required] public HangSpot hangSpot = null!;

    /// <summary>By the number of their key; the first is there without one.</summary>
    [Required] public List<SceneObject?> cabinetObjects = [];

    /// <summary>Both draw the curtain, and open it again.</summary>
    [Required] public TouchItem curtainButtonUiItem = null!;
    [Required] public TouchItem curtainStringUiItem = null!;

    [Required] public SceneObject curtainObject = null!;
    public Sound? curtainMoveShotSound;
    public ParticleEffect? putJigsawKeyEffect;
    public Sound? putJigsawKeyShotSound;

    /// <summary>Where the curtain is while it covers the stage, and while it is open.</summary>
    public Vector3 curtainShowPosition;
    public Vector3 curtainHidePosition;
    public bool analyticsEvent;

    /// <summary>It is open from the start.</summary>
    public bool starterCurtainState;

    private readonly TimedAct moving = new();
    private bool isCurtainOpen;
    private int keyId;

    private Item? Key => hangSpot.ChildObjects is [Item first, ..] ? first : null;

    protected override void OnObjectAwake()
    {
        animator.keepsStateWhenHidden = true;
        Choice.ShowOnly(cabinetObjects, 0);
        isCurtainOpen = starterCurtainState;
        curtainObject.LocalPosition = isCurtainOpen ? curtainHidePosition : curtainShowPosition;
        hangSpot.OnOrganizeChildComplete.Add(Receive);
        hangSpot.OnRemoveChild.Add((_, _) => RefreshCabinet());
        WhileEnabled(curtainButtonUiItem.Clicked, ToggleCurtain);
        WhileEnabled(curtainStringUiItem.Clicked, () =>
        {
            animator.Play("pull-curtain-string");
            ToggleCurtain();
        });
    }

    private void Receive(DraggableObject key, bool playAnimate)
    {
        if (playAnimate)
        {
            PlayEffect(putJigsawKeyEffect, loop: false);
            PlayShotSound(putJigsawKeyShotSound);
        }
        RefreshCabinet();
    }

    /// <summary>Scenes change behind a drawn curtain only. Whenever that has stopped, the cabinet looks at its hook again.</summary>
    private void RefreshCabinet()
    {
        int key = (Key as Item_JigsawKey)?.KeyId ?? 0;
        if (moving.IsBusy || key == keyId)
        {
            return;
        }
        if (isCurtainOpen)
        {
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
            isCurtainOpen = open;
            PlayShotSound(curtainMoveShotSound);
            Stage.Tweens.MoveLocal(curtainObject, open ? curtainHidePosition : curtainShowPosition, CurtainTime, DelayedCall);
        }
    }
}
