/*
 * Packs one view's matrices, sun, weather, shadow, lamps and burns into rows of four floats and
 * uploads them in one write. The shaders find each value by position alone, so Write must add rows
 * in the block's order. Its helpers add the same number of rows whatever they are given, since one
 * row too few would shift all that follow. A new field therefore goes into Write and the shader's
 * block at the same place.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>Fills the uniform block that <c>view.glsl</c> declares, field by field in its order.</summary>
internal sealed class ViewBlock(GL gl)
{
    public const uint Binding = 0;

    /// <summary>
    /// Unused slots are filled too: 16 lights of three rows take 48 rows, and 4 burns take 4.
    /// </summary>
    private const int MostLights = 16;
    private const int MostBurns = 4;

    /// <summary>A light that is weaker than this is fading, and so are its disc and its halo in the sky.</summary>
    private const float FullDisc = 0.2f;

    /// <summary>The shaders' clock starts again after an hour, before single precision makes waves stutter.</summary>
    private const float ClockPeriod = 3600;

    private readonly GpuBuffer buffer = new(gl, BufferTargetARB.UniformBuffer);
    private readonly List<Vector4> rows = [];

    /// <summary>The shaders take a colour's square as its amount of light: close to sRGB, and far cheaper.</summary>
    public static Vector3 Linear(Color color) => Rgb(color) * Rgb(color);

    public static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);

    public void Write(CameraView view)
    {
        var air = view.Atmosphere;
        rows.Clear();
        Add(view.WorldToClip);
        Add(view.Shadow.WorldToClip);
        rows.Add(new Vector4(view.Position, Time.Now % ClockPeriod));
        // One row serves two cases: the focus with the opening's radius, or the eye with the leaf
        // clearance negated, so that 0.5 arrives as -0.5.
        rows.Add(new Vector4(view.Focus ?? view.Position, view.Focus is null ? -view.Camera.LeafClearance : view.Opening.Radius));
        var obstacles = view.Opening.Obstacles;
        rows.Add(new Vector4(obstacles.Center.XZ, obstacles.HalfSize.X, obstacles.HalfSize.Z));
        var sun = view.Lights.Sun;
        // An intensity of 0.1 gives half a disc, and 0.2 or more a full one. Without a sun, the
        // row points straight up with a strength of 0.
        rows.Add(new Vector4(sun is null ? Vector3.UnitY : -sun.Transform.Forward, Scalar.Clamp01((sun?.Intensity ?? 0) / FullDisc)));
        Add(sun, sun?.Direction, air.Exposure * air.Sunlight);
        Add(view.Lights.Fill, view.Lights.Fill?.Transform.Forward, air.Exposure * air.Sunlight);
        var ambient = MathF.Max(0, air.AmbientIntensity) * air.Exposure;
        rows.Add(new Vector4(Linear(air.AmbientSky) * ambient, air.Wetness));
        // The count is capped like the loop below, so that the shader does not read past the last
        // burn slot.
        rows.Add(new Vector4(Linear(air.AmbientGround) * ambient, Math.Min(view.Burns.Count, MostBurns)));
        rows.Add(new Vector4(Vector3.Lerp(Rgb(air.DayZenith), Rgb(air.NightZenith), air.Night), air.Night));
        rows.Add(new Vector4(Rgb(air.FogColor), 0));
        rows.Add(FogShape(air));
        rows.Add(new Vector4(air.Wind, air.CloudCover, view.Lights.Points.Count));
        var texel = 1f / view.Quality.ShadowMapSize;
        // The second value is a texel's width in the world: a radius of 32 on a map of 2048 gives
        // 64 / 2048 = 0.03125. The last one is 1 for an active shadow, and the row is all zeros
        // otherwise.
        rows.Add(view.Shadow.IsActive
            ? new Vector4(texel, texel * view.Shadow.Radius * 2, 1 / view.Shadow.Depth, 1)
            : default);
        rows.Add(new Vector4(LampPoolPass.CenterFor(view.Focus ?? default), 1 / LampPoolPass.Side, 0));
        for (var i = 0; i < MostLights; i++)
            AddPointLight(view, i);

        for (var i = 0; i < MostBurns; i++)
            rows.Add(i < view.Burns.Count ? new Vector4(view.Burns[i].Transform.Position, view.Burns[i].Radius) : default);

        // The span looks straight into the list's storage, so no row may be added until the write
        // is done.
        buffer.Write<Vector4>(CollectionsMarshal.AsSpan(rows));
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, Binding, buffer.Handle);
    }

    /// <summary>
    /// Each falloff fills its own components and leaves the others 0. Linear fog from 20 to 120
    /// gives (20, 0.01, 0, 0), and the floor guards against an end at or before the start.
    /// </summary>
    private static Vector4 FogShape(Atmosphere air) => air switch
    {
        { HasFog: false } => default,
        { FogFalloff: FogFalloff.Exponential } => new Vector4(0, 0, air.FogDensity, 0),
        { FogFalloff: FogFalloff.ExponentialSquared } => new Vector4(0, 0, 0, air.FogDensity * air.FogDensity),
        _ => new Vector4(air.FogStart, 1 / MathF.Max(air.FogEnd - air.FogStart, 0.01f), 0, 0),
    };

    private void Add(in Matrix4x4 matrix) => rows.AddRange(matrix.X, matrix.Y, matrix.Z, matrix.W);

    private void Add(Light? light, Vector3? direction, float exposure)
    {
        // A missing light still takes its two rows, with an upward direction and black as its
        // colour.
        rows.Add(new Vector4(-direction ?? Vector3.UnitY, 0));
        rows.Add(light is null ? default : new Vector4(Linear(light.Color) * light.Intensity * exposure, 0));
    }

    private void AddPointLight(CameraView view, int index)
    {
        if (index >= view.Lights.Points.Count)
        {
            rows.AddRange(Vector4.Zero, Vector4.Zero, Vector4.Zero);
            return;
        }

        // The beam is a plane equation over the direction to the light, which gives 0 at the cone's rim and 1 well inside it.
        var (light, strength) = view.Lights.Points[index];
        var rim = MathF.Cos(float.DegreesToRadians(light.ConeAngle / 2));
        // For a cone of 60 degrees the rim is cos 30 = 0.866 and the sharpness about 12.4. The
        // plane then gives 0 at the rim, 1 at a cosine of about 0.946 and 1.67 on the axis.
        var sharpness = 1 / MathF.Max((1 - rim) * 0.6f, 1e-4f);
        rows.Add(new Vector4(view.Lights.PlaceOf(light, view), 1 / MathF.Max(light.Range * light.Range, 1e-4f)));
        rows.Add(new Vector4(Linear(light.Color) * light.Intensity * strength * view.Atmosphere.Exposure, 0));
        // A full circle has no rim, so a plane that gives 1 in every direction takes its place.
        rows.Add(light.ConeAngle >= 360 ? Vector4.UnitW : new Vector4(-light.Transform.Forward, -rim) * sharpness);
    }
}
