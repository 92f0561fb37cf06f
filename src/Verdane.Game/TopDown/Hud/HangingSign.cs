namespace Verdane.Game.TopDown;

/// <summary>Hangs what is written above a thing before it instead where the HUD or the edge of the picture would hide it.</summary>
public sealed class HangingSign : Component
{
    /// <summary>The share of the picture's height up to which the writing fits in.</summary>
    private const float HighestPlace = 0.95f;

    /// <summary>How far the writing reaches from its middle, in the units of the HUD.</summary>
    internal Vector2 room;

    /// <summary>From the middle of the thing to the ground before it, on the side of the camera.</summary>
    internal float distance;

    private Vector3 above;

    protected override void OnCreate() => above = Transform.LocalPosition;

    protected override void OnLateFrame()
    {
        if (Camera.Main is not { } camera || Transform.Parent is not { } thing)
            return;
        var place = thing.Pose * above;
        if (camera.ToViewport(place).Y > HighestPlace || HUDManager.Current?.HidesName(place, room) == true)
            place = thing.Position + (camera.Transform.Position - thing.Position).Flat.Normalized * distance;
        Transform.Pose = new Pose(place, camera.Transform.Rotation);
    }
}
