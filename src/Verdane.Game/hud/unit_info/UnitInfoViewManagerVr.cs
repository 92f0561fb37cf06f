namespace Verdane.Game.Hud;

/// <summary>Hangs the panels in the world, each turned to the player's eyes.</summary>
public sealed class UnitInfoViewManagerVr : UnitInfoViewManager
{
    protected override Vector3 ConvertWorldPositionToUiPosition(Vector3 worldPos) => worldPos;

    protected override Quaternion GetRotationOfUi(Vector3 worldPos) => Quaternion.Look(worldPos - MainCam.Transform.Position);
}
