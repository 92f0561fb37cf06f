namespace Verdane.Engine.UI;

/// <summary>
/// Stands in the world in place of the window: while it is live, the canvases that ask for it are drawn on it. They still count in the
/// window's pixels, so nothing on them need know. It is read looking along +Z.
/// </summary>
public sealed class UiBoard : Component
{
    private static readonly List<UiBoard> Live = [];

    /// <summary>The one that is used: that of the highest order, and of those the one enabled last.</summary>
    public static UiBoard? Current => Live.Count > 0 ? Live[^1] : null;

    public int Order { get; init; }

    /// <summary>Canvases of a lower order are not shown while this is the board in use.</summary>
    public int LeastOrder { get; set; }

    /// <summary>
    /// In metres, of a board for a window of the shape of <see cref="UiCanvas.DesignSize"/>. It has the window's shape, and is wider or higher
    /// for that, so texts are as large in any.
    /// </summary>
    public float Height { get; set; } = 0.9f;

    /// <summary>In metres.</summary>
    public Vector2 Size => Display.Size * MetresPerPixel;

    /// <summary>Is not hidden by what stands in front of it.</summary>
    public bool ShowsThroughWalls { get; set; }

    /// <summary>Whether anything is on it.</summary>
    public bool IsShowing
    {
        get
        {
            foreach (var canvas in UiSystem.Current.Canvases)
            {
                if (canvas.Board == this && Shows(canvas) && !canvas.Quads.Quads.IsEmpty)
                    return true;
            }

            return false;
        }
    }

    /// <summary>From the window's pixels to the world.</summary>
    public Matrix4x4 ToWorld =>
        Matrix4x4.CreateTranslation(new Vector3(-Display.Size / 2, 0)) * Matrix4x4.CreateScale(MetresPerPixel) * Transform.Matrix;

    private float MetresPerPixel =>
        Height / UiCanvas.DesignSize.Y * MathF.Max(UiCanvas.DesignSize.X / Display.Width, UiCanvas.DesignSize.Y / Display.Height);

    public Vector3 PointAt(Vector2 pixel) => Vector3.Transform(new Vector3(pixel, 0), ToWorld);

    /// <summary>Where a ray meets the board, from the front; false when it misses.</summary>
    public bool Meets(Ray ray, out Vector2 pixel, out float distance)
    {
        var facing = Vector3.Dot(ray.Direction, Transform.Forward);
        distance = Vector3.Dot(Transform.Position - ray.Origin, Transform.Forward) / facing;
        var place = Transform.ToLocalPoint(ray.At(distance)) / MetresPerPixel;
        pixel = new Vector2(place.X, place.Y) + Display.Size / 2;
        return facing > 0 && distance >= 0 && pixel is { X: >= 0, Y: >= 0 } && pixel.X <= Display.Width && pixel.Y <= Display.Height;
    }

    /// <summary>Whether a canvas that is on it can be seen.</summary>
    public bool Shows(UiCanvas canvas) => canvas.Order >= LeastOrder;

    internal static void Reset() => Live.Clear();

    protected override void OnEnable() => Live.Insert(Live.FindLastIndex(other => other.Order <= Order) + 1, this);

    protected override void OnDisable() => Live.Remove(this);
}
