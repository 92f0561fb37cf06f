namespace Verdane.Headset;

/// <summary>The board on which menus open. While one is open, the mouse is a cursor, and the right hand points where that is seen.</summary>
internal static class Panel
{
    public static bool IsOpen => UiBoard.Current is { IsShowing: true };

    /// <summary>Turns a controller at some place, in the space of the devices, for its beam to end under the cursor.</summary>
    public static Pose PointFrom(Vector3 place)
    {
        var from = PlaySpace.ToWorld(place);
        return new Pose(place, PlaySpace.FromWorld(new Pose(from, Quaternion.Look(Cursor() - from))).Rotation);
    }

    private static Vector3 Cursor()
    {
        if (Camera.Main is not { } camera || UiBoard.Current is not { } board)
            return Vector3.Zero;

        var ray = camera.RayThrough(Inputs.Mouse.Position);
        return ray.At(board.Meets(ray, out _, out var distance) ? distance : Vector3.Distance(camera.Transform.Position, board.Transform.Position));
    }
}
