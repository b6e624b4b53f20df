using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A lift that moves one floor with each tap on its switch, and changes direction at the ends.</summary>
public sealed class PuzzleTower : Tower
{
    [Required] public TouchItem switchUiItem = null!;
    [Required] public Sprite switchSprite = null!;
    public TowerState staterTowerState;
    public SwitchState staterSwitchState;

    private SwitchState direction;

    public enum TowerState
    {
        RoofFloor,
        TerraceFloor,
        SecretFloor,
    }

    /// <summary>Whether the lift moves to the next floor in the list (Down) or to the previous one (Up).</summary>
    public enum SwitchState
    {
        Down,
        Up,
    }

    protected override void OnObjectAwake()
    {
        StandAt((int)staterTowerState);
        direction = staterSwitchState;
        ShowSwitch();
        WhileEnabled(switchUiItem.Clicked, Switch);
    }

    private void Switch()
    {
        if (IsMoving)
        {
            return;
        }
        int last = towerFloors.Count - 1;
        int next = direction == SwitchState.Up ? Math.Abs(Floor - 1) : Floor == last ? last - 1 : Floor + 1;
        direction = next == 0 ? SwitchState.Down : next == last ? SwitchState.Up : direction;
        MoveTo(next, wait: 0);
        ShowSwitch();
    }

    private void ShowSwitch() => switchSprite.ShowPicture(towerFloors[Floor].switchImage.Name);
}
