namespace Verdane.Game.VrPlayer;

/// <summary>Hangs the panels in the world, each turned to the player's eyes.</summary>
public sealed class UnitInfoViewManagerVr : UnitInfoViewManager
{
    protected override Vector3 ConvertWorldPositionToUiPosition(Vector3 worldPos) => OverHeads.KeepBeforeFighter(worldPos, MainCam);

    /// <summary>Any lower, it would hide the face of whom one talks to.</summary>
    protected override Vector3 PlaceName(Vector3 worldPos) => OverHeads.KeepInView(worldPos, MainCam);

    protected override Quaternion GetRotationOfUi(Vector3 worldPos) => Quaternion.Look(worldPos - MainCam.Transform.Position);

    /// <summary>Beside the player they would fill the view, so they look no larger there than where they stop growing.</summary>
    protected override float GetScaleOfUI(Vector3 worldPos) =>
        base.GetScaleOfUI(worldPos) * MathF.Min(1, Vector3.Distance(worldPos, MainCam.Transform.Position) / distanceForMaxScale);
}
