namespace Verdane.Game.VrPlayer;

/// <summary>Stands a canvas upright before the player, where a hand can point at it, and leaves it there.</summary>
public sealed class HandheldGUIPositionController : GUIPositionController
{
    internal float distance = 0.7f;
    internal float metresPerUnit = 0.001f;
    internal LayerMask obstacles;

    public override void Place(Vector3 targetPosition, Quaternion? rotation = null) => Place(null);

    public override void Place(Transform? targetPosition)
    {
        if (Camera.Main is not { } eyes)
            return;
        var way = ClearSpot.Find(eyes.Transform, distance, obstacles, out var share);
        Transform.Pose = new Pose(eyes.Transform.Position + way, way.Yaw);
        Transform.LocalScale = new Vector3(metresPerUnit * share);
    }
}
