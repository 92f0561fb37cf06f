namespace Verdane.Game.VrPlayer;

/// <summary>Stands a canvas upright before the player, where a hand can point at it, and has it carried along from there.</summary>
public sealed class HandheldGUIPositionController : GUIPositionController
{
    [Wired] internal FollowLocalPlayerSpaceGUIPositionController carrier;
    internal float distance = 0.7f;
    internal float width = 0.6f;
    internal float metresPerUnit = 0.001f;
    internal LayerMask obstacles;

    public override void Place(Vector3 targetPosition, Quaternion? rotation = null) => Place(null);

    public override void Place(Transform? targetPosition)
    {
        if (Camera.Main is not { } eyes)
            return;
        var (from, gaze) = (eyes.Transform.Position, eyes.Transform.Forward);
        var way = ClearSpot.Find(from, gaze, distance, new Vector2(width), obstacles, out var share);
        Transform.LocalScale = new Vector3(metresPerUnit * share);
        carrier.Place(from + way, Quaternion.FromYaw(way.Yaw));
    }
}
