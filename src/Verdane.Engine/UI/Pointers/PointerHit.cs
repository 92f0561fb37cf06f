namespace Verdane.Engine.UI;

/// <summary>What a pointer is on. The point is in the world; on a screen canvas that is in pixels.</summary>
public readonly record struct PointerHit(SceneObject? Object, Vector3 Point, float Distance = 0, bool IsUi = true)
{
    /// <summary>For a beam on the <see cref="UiBoard"/>: the pixel that the board shows there.</summary>
    public Vector2? BoardPixel { get; init; }
}
