using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A photo with a missing piece: while one hangs there, the photo is to be seen, and can't keep still.</summary>
public sealed class JigsawPhotoFrame : Furniture
{
    [Required] public Animator animator = null!;
    [Required] public HangSpot hangSpot = null!;
    [Required] public SceneObject jigsawPhotoObject = null!;

    protected override void OnObjectAwake()
    {
        animator.keepsStateWhenHidden = true;
        RefreshPhoto();
        hangSpot.OnOrganizeChildComplete.Add((_, _) => RefreshPhoto());
        hangSpot.OnTouchChild.Add(_ => RefreshPhoto());
        hangSpot.OnRemoveChild.Add((_, _) => RefreshPhoto());
    }

    private void RefreshPhoto()
    {
        bool isWhole = hangSpot.ChildObjects is [{ IsTouching: false }, ..];
        animator.SetBool("isShake", isWhole);
        jigsawPhotoObject.SetActive(isWhole);
    }
}
