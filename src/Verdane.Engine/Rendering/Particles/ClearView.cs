namespace Verdane.Engine.Rendering;

/// <summary>
/// A surface that is read from close by, along +Z. Solid particles, such as smoke and flames, would hide it like any wall, so they are drawn
/// no larger than the view of it leaves them room.
/// </summary>
public sealed class ClearView : Component
{
    /// <summary>In the object's own space.</summary>
    public Vector2 Size { get; set; }

    /// <summary>How far a point is behind the surface or beside the view of it, whichever is more. Zero for one that is before it.</summary>
    internal float RoomAt(Vector3 point, Vector3 eye)
    {
        var (place, from) = (Transform.ToLocalPoint(point), Transform.ToLocalPoint(eye));
        if (from.Z >= 0)
            return float.PositiveInfinity;

        // The view narrows towards the eye.
        var share = 1 - place.Z / from.Z;
        var beside = Vector2.Abs(place.XY - from.XY * (1 - share)) - Size / 2 * share;
        return MathF.Max(0, MathF.Max(place.Z, MathF.Max(beside.X, beside.Y))) * Transform.WorldScale.X;
    }

    protected override void OnEnable() => RenderWorld.Current.ClearViews.Add(this);

    protected override void OnDisable() => RenderWorld.Current.ClearViews.Remove(this);
}
