using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Distant scenery, which moves more slowly than the rest when the screen scrolls.</summary>
public sealed class Parallax : EnvironmentObject
{
    /// <summary>1 scrolls with the world, 0 keeps its place on the screen.</summary>
    public float parallaxSpeedX = 1;
    public float parallaxSpeedY = 1;

    private Vector3 startPosition;
    private Camera? camera;

    protected override void OnObjectAwake()
    {
        startPosition = Position;
        camera = GameManager.GetMainCamera();
        WhileListening(GameEvent.UpdateScreenPosition, UpdateParallax);
    }

    protected override void OnObjectEnable() => UpdateParallax();

    private void UpdateParallax()
    {
        if (camera.Exists())
        {
            var at = camera.Position;
            Position = startPosition + new Vector3(at.X * (1 - parallaxSpeedX), at.Y * (1 - parallaxSpeedY), 0);
        }
    }
}
