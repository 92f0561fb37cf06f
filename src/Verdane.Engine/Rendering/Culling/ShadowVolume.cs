namespace Verdane.Engine.Rendering;

/// <summary>The box, lined up with the sunlight, that the shadow map covers: the nearer part of the view, down to the ground.</summary>
public sealed class ShadowVolume
{
    /// <summary>How far towards the sun things still cast into the view.</summary>
    private const float CasterReach = 60;

    private Frustum frustum;
    private Vector3 direction;
    private float floor;

    public bool IsActive { get; private set; }

    public Matrix4x4 WorldToClip { get; private set; }

    /// <summary>Half the box's width or height, whichever is greater, in metres.</summary>
    public float Radius { get; private set; }

    /// <summary>The box's length along the light, in metres.</summary>
    public float Depth { get; private set; }

    internal void Fit(CameraView view, float lowestGround)
    {
        IsActive = view.Lights.Sun is { Intensity: > 0 };
        if (!IsActive)
            return;

        // A sun that turned a little in every frame would make the edges of all shadows crawl, so it moves in small steps.
        var sunlight = view.Lights.Sun!.Direction;
        direction = Vector3.DistanceSquared(direction, sunlight) > 0.002f * 0.002f ? sunlight : direction;
        floor = lowestGround;

        var up = MathF.Abs(direction.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY;
        var toLight = Matrix4x4.CreateLookToLeftHanded(Vector3.Zero, direction, up);
        var (min, max) = MeasureView(view, toLight);

        // For the same reason the size changes in steps, and the box moves by whole texels. A low sun draws these out along the ground, so
        // the box is no taller than it must be.
        var half = (max - min) / 2;
        var (width, height) = (StepUp(half.X * 1.08f), StepUp(half.Y * 1.08f));
        Radius = MathF.Max(width, height);
        var texel = new Vector3(width, height, Radius) * 2 / view.Quality.ShadowMapSize;
        var center = Vector3.Round((min + max) / 2 / texel) * texel;
        Depth = max.Z - min.Z + 2 + CasterReach;
        center.Z = max.Z + 2 - Depth / 2;
        WorldToClip = toLight * Matrix4x4.CreateTranslation(-center) * Matrix4x4.CreateScale(1 / width, 1 / height, 2 / Depth);
        frustum = new Frustum(WorldToClip);
    }

    /// <summary>Whether the shadow of a box may fall both on the shadow map and into the view.</summary>
    internal bool Catches(in Bounds box, in Frustum view)
    {
        if (!IsActive || !frustum.Touches(box))
            return false;

        var length = direction.Y < -0.01f ? MathF.Min(Depth, (box.Max.Y - floor) / -direction.Y) : Depth;
        var cast = direction * MathF.Max(length, 0);
        return view.Touches(Bounds.Around(box.Center + cast / 2, box.Size + Vector3.Abs(cast)));
    }

    private static float StepUp(float radius) => MathF.Pow(1.15f, MathF.Ceiling(MathF.Log(MathF.Max(radius, 0.1f), 1.15f)));

    private (Vector3 Min, Vector3 Max) MeasureView(CameraView view, in Matrix4x4 toLight)
    {
        var camera = view.Camera;
        var reach = MathF.Min(camera.Far, view.ShadowDistance);
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var spot in (ReadOnlySpan<Vector2>)[Vector2.Zero, Vector2.UnitX, Vector2.UnitY, Vector2.One, Vector2.One / 2])
        {
            // In the corners of a wide view, this far away is less deep.
            var near = camera.FromViewport(new Vector3(spot, camera.Near));
            var far = near + (camera.FromViewport(new Vector3(spot, reach)) - near).Normalized * reach;
            if (far.Y < floor && near.Y > floor)
                far = Vector3.Lerp(near, far, (near.Y - floor) / (near.Y - far.Y));

            // Ground that lies between the camera and the far corners must be covered too, when those corners are in the air.
            var below = float.IsFinite(floor) ? far with { Y = MathF.Max(floor, far.Y - reach) } : far;
            foreach (var point in (ReadOnlySpan<Vector3>)[near, far, below])
            {
                min = Vector3.Min(min, Vector3.Transform(point, toLight));
                max = Vector3.Max(max, Vector3.Transform(point, toLight));
            }
        }

        return (min, max);
    }
}
