/*
 * Measures drawing a fixed field of props in a real window: the calls and triangles of a frame,
 * its time, the part spent on submission and the memory it allocates. The field and the camera are
 * set up once and warmed up before the first figure is taken. The camera then moves high above the
 * field, so that culling is measured with the props in view. The figures read from RenderStats
 * describe the latest draw, so a draw has to come before each reading.
 */
using Verdane.Desktop;

namespace Verdane.Bench;

/// <summary>What it costs to draw 20,000 scattered props of 20 kinds with shadows, seen from the game's height. Needs a display.</summary>
internal sealed class DrawingBenchmark : IBenchmark
{
    private const int Props = 20_000;
    private const int Kinds = 20;
    private const float FieldSize = 300;

    public string Name => "engine";

    public void Run()
    {
        using var host = Measure.NewHost();
        using var window = new GameWindow("Verdane benchmark");
        // Waiting for the display would otherwise set the frame time, whatever the drawing costs.
        Display.VerticalSync = false;
        window.PumpEvents();
        ScatterProps();
        new SceneObject("Sun").Turned(yaw: -60, pitch: 45).Add(new SunLight());
        var camera = new SceneObject("Camera").At(0, 14, -8).Turned(yaw: 0, pitch: 55).Add(new Camera());

        Measure.WarmUp(window.Draw, seconds: 2);
        Measure.Report("draw_calls", RenderStats.Last.DrawCalls);
        Measure.Report("triangles", RenderStats.Last.Triangles);
        Measure.Report("frame_ms", Measure.MedianMs(window.Draw, runs: 40));
        Measure.Report("submit_ms", SubmitMs(window));
        Measure.Report("draw_alloc_bytes_per_frame", Measure.BytesPerRun(window.Draw, runs: 20));

        // The camera moves after the ordinary figures are taken, and one draw brings the
        // statistics up to date with the new view.
        camera.Object.At(0, 250, -150);
        window.Draw();
        Measure.Report("draw_calls_all_in_view", RenderStats.Last.DrawCalls);
        var view = new CameraView();
        Measure.WarmUp(Cull);
        Measure.Report("cull_ms_all_in_view", Measure.MedianMs(Cull));

        void Cull() => view.Look(camera, QualityProfile.Of(Display.Quality));
    }

    /// <summary>
    /// A software driver fills pixels on the calling thread's time, which is not submission. With rasterising switched off
    /// it still runs the vertex shaders there, so on such a driver this figure is an upper bound.
    /// </summary>
    private static double SubmitMs(GameWindow window)
    {
        var device = window.Renderer.Device;
        // OpenGL then drops primitives before they are rasterised. The setting stays on the
        // device, so it has to be switched off again below, or later draws would leave no pixels.
        device.Set(Silk.NET.OpenGL.EnableCap.RasterizerDiscard, true);
        var times = new float[200];
        for (var run = 0; run < times.Length; run++)
        {
            window.Draw();
            times[run] = RenderStats.Last.SubmitMilliseconds;
        }

        device.Set(Silk.NET.OpenGL.EnableCap.RasterizerDiscard, false);
        // The median keeps a few slow frames from mattering; of 200 sorted times this takes the
        // one at index 100, the upper of the middle two.
        return times.Order().ElementAt(times.Length / 2);
    }

    private static void ScatterProps()
    {
        // The fixed seed gives the same field on each run, so figures can be compared.
        var random = new RandomStream(1);
        // The kinds have 5 to 24 sides, 290 together. With 1,000 props of each, the field holds
        // 290,000 triangles before culling and shadows.
        var kinds = Enumerable.Range(0, Kinds).Select(kind => new PropKind(Spire(sides: 5 + kind), new Material())).ToArray();
        var field = new SceneObject("Props").Add(new PropField());
        for (var i = 0; i < Props; i++)
        {
            var place = new Vector3(random.Value() - 0.5f, 0, random.Value() - 0.5f) * FieldSize;
            field.Add(kinds[i % Kinds], place, Quaternion.FromYaw(random.Range(0f, 360f)), new Vector3(random.Range(0.5f, 1.5f)));
        }

        // The terrain extends from its corner, so it is moved back by half its size to lie centred
        // under the props.
        new SceneObject("Ground").At(-FieldSize / 2, 0, -FieldSize / 2)
            .Add(new TerrainVisual(2, 2, FieldSize, new float[4], [Color.Gray, Color.Gray, Color.Gray, Color.Gray]));
    }

    private static Mesh Spire(int sides)
    {
        // Each side gets three corners of its own, so no normals are shared between faces and the
        // edges stay sharp. Five sides give 15 corners, and the indices simply count through them.
        var corners = Enumerable.Range(0, sides).SelectMany(side => new[] { Rim(side), Rim(side + 1), Vector3.UnitY * 2 }).ToArray();
        return new Mesh { Positions = corners, Indices = [.. Enumerable.Range(0, corners.Length)] }.WithComputedNormals();

        Vector3 Rim(int side) => Quaternion.FromYaw(side * 360f / sides) * Vector3.UnitZ / 2;
    }
}
