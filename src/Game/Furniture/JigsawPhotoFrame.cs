using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A photo frame with a missing jigsaw piece. While a piece hangs in it, the photo is shown and the frame shakes.</summary>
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
