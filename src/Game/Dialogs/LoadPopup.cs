using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The curtain between two places. Each time somebody else passes by in its window.</summary>
public sealed class LoadPopup : Popup
{
    public List<SceneObject> loadingObjects = [];

    protected override void OnObjectAwake() => HidePictures();

    protected override void OnObjectEnable()
    {
        if (loadingObjects.Count > 0)
        {
            Stage.Random.Pick(loadingObjects).SetActive(true);
        }
    }

    protected override void OnObjectDisable() => HidePictures();

    private void HidePictures() => loadingObjects.ForEach(picture => picture.SetActive(false));
}
