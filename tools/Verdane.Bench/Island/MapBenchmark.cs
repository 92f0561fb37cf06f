/*
 * Times two loads of the island in processes of their own, then builds it here and draws it in a
 * window. The town is drawn at low quality for the frame rate. After that the camera visits a grid
 * of spots on land at high quality, and the highest counts are kept.
 */
using System.Diagnostics;
using System.Globalization;
using Verdane.Desktop;

namespace Verdane.Bench;

/// <summary>Loading the island, and drawing it from the game's camera. Needs a display.</summary>
internal sealed class MapBenchmark : IBenchmark
{
    private const float SurveyStep = 20;

    public string Name => "map";

    public void Run()
    {
        using var host = Measure.NewHost();
        // Both loads are given the same cache folder, so the second can use what the first left
        // there. Their order matters.
        Measure.Report("cold_load_s", LoadInNewProcess());
        Measure.Report("warm_load_s", LoadInNewProcess());

        using var window = new GameWindow("Verdane benchmark");
        Display.VerticalSync = false;
        window.PumpEvents();
        Island.Build(new SceneObject("Island"));
        new SceneObject("Sun").Turned(yaw: 40, pitch: 50).Add(new SunLight());
        var camera = new SceneObject("Camera").Turned(yaw: 0, pitch: 55).Add(new Camera { FieldOfView = 55 });
        // Rising 14 and stepping back 9.8 fits the camera's pitch, as 14 / 9.8 is about the
        // tangent of 55 degrees. The spot therefore lies in the middle of the view.
        void LookAt(Vector3 spot) => camera.Object.At(Island.OnGround(spot) + new Vector3(0, 14, -9.8f));

        Display.Quality = QualityLevel.Low;
        LookAt(Places.Town.Center + new Vector3(-15, 0, 2));
        Measure.WarmUp(window.Draw, seconds: 2);
        Measure.Report("software_fps", 1000 / Measure.MedianMs(window.Draw, runs: 60));
        Measure.Report("town_triangles", RenderStats.Last.Triangles);

        // Only the counters matter from here on, so the pictures may as well be small.
        Display.Quality = QualityLevel.High;
        Display.RenderScale = 0.25f;
        var (drawCalls, triangles) = (0, 0);
        // The two maxima are kept apart, so they may come from different spots.
        foreach (var spot in Survey())
        {
            LookAt(spot);
            window.Draw();
            (drawCalls, triangles) = (Math.Max(drawCalls, RenderStats.Last.DrawCalls), Math.Max(triangles, RenderStats.Last.Triangles));
        }

        Measure.Report("draw_calls", drawCalls);
        Measure.Report("most_triangles", triangles);
    }

    private static IEnumerable<Vector3> Survey()
    {
        // The area is flat, so its Y is the world's z. Spots at or below sea level are skipped.
        for (var z = Island.Area.Min.Y; z < Island.Area.Max.Y; z += SurveyStep)
        {
            for (var x = Island.Area.Min.X; x < Island.Area.Max.X; x += SurveyStep)
            {
                if (Island.OnGround(new Vector3(x, 0, z)) is { Y: > Island.SeaLevel } spot)
                    yield return spot;
            }
        }
    }

    /// <summary>A process keeps the island once it has made it, so each load needs a process of its own.</summary>
    private static double LoadInNewProcess()
    {
        var start = new ProcessStartInfo("dotnet", [typeof(MapBenchmark).Assembly.Location, MapLoadBenchmark.OwnName])
        {
            RedirectStandardOutput = true,
            Environment = { [MapLoadBenchmark.CacheVariable] = App.CacheFolder },
        };
        using var process = Process.Start(start)!;
        // Reading to the end waits until the child closes its output. The number is the last word
        // of its report, as in "load_s 2.345", and parsing allows for the line break after it.
        return double.Parse(process.StandardOutput.ReadToEnd().Split(' ')[^1], CultureInfo.InvariantCulture);
    }
}
