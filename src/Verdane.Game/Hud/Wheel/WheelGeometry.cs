namespace Verdane.Game.Hud;

/// <summary>Where a point of the screen lies on a wheel.</summary>
internal static class WheelGeometry
{
    /// <summary>Gives the distance from the hub in the canvas's units, so that a band holds at any size of the window.</summary>
    public static float Measure(Transform hub, Vector2 pixel, out float degreesClockwise)
    {
        var offset = new Vector3(pixel - hub.Position.XY, 0);
        degreesClockwise = Vector3.SignedAngle(hub.Up, offset, Vector3.Back);
        return offset.Length() / hub.WorldScale.X;
    }
}
