namespace Verdane.Game.TopDown;

/// <summary>Hangs the panels in the world, parallel to the top-down camera.</summary>
public sealed class UnitInfoViewManagerTD : UnitInfoViewManager
{
    protected override Vector3 ConvertWorldPositionToUiPosition(Vector3 worldPos) => worldPos;

    protected override Quaternion GetRotationOfUi(Vector3 worldPos) => MainCam.Transform.Rotation;
}
