using Verdane.Desktop;

namespace Verdane.Gallery;

/// <summary>A fresh engine with a window, a camera and a sun, for one sheet to set up and photograph.</summary>
internal sealed class Studio : IDisposable
{
    private readonly string folder;
    private readonly string[] filters;
    private readonly GameWindow window;
    private readonly SunLight sun;

    public Studio(string folder, string[] filters)
    {
        this.folder = Directory.CreateDirectory(folder).FullName;
        this.filters = filters;
        Host = new EngineHost(new HostOptions(Path.Combine(Path.GetTempPath(), "verdane-gallery")) { VirtualClock = true, Seed = 1 });
        window = new GameWindow("Verdane gallery");
        Display.Quality = QualityLevel.High;
        Camera = new SceneObject("Camera").Add(new Camera());
        sun = new SceneObject("Sun").Add(new SunLight());
        SetNight(false);
    }

    public EngineHost Host { get; }

    public Camera Camera { get; }

    /// <summary>Whether the command line asks for the thing of this name. Without filters it asks for everything.</summary>
    public bool Wants(string name) => filters.Length == 0 || filters.Any(part => name.Contains(part, StringComparison.OrdinalIgnoreCase));

    public void SetNight(bool isNight)
    {
        sun.Object.Turned(isNight ? -35 : 40, pitch: 50);
        sun.Color = Color.Hex(isNight ? 0x9DB4F0u : 0xFFF1D6u);
        sun.Intensity = isNight ? 0.22f : 1;
        Atmosphere.Current = !isNight ? new Atmosphere() : new Atmosphere
        {
            Night = 1,
            AmbientSky = Color.Hex(0x34436B),
            AmbientGround = Color.Hex(0x1D2233),
            FogColor = Color.Hex(0x141D33),
        };
    }

    /// <summary>Runs a frame and takes a 1280 by 720 picture of it.</summary>
    public Texture Shoot(Vector3 from, Vector3 towards, float fieldOfView = 45)
    {
        Camera.FieldOfView = fieldOfView;
        Camera.Object.At(new Pose(from, Quaternion.Look(towards - from)));
        return Shoot();
    }

    /// <summary>Runs a frame and takes a picture of it from wherever the camera is.</summary>
    public Texture Shoot()
    {
        window.PumpEvents();
        Host.Step(1 / 60f);
        return window.Capture();
    }

    /// <summary>Writes pictures of one size side by side to "name.png", each shrunk by a whole factor.</summary>
    public void Save(string name, IReadOnlyList<Texture> pictures, int columns = 1, int shrink = 1)
    {
        if (pictures.Count == 0)
            return;

        var path = Path.Combine(folder, $"{name}.png");
        Png.Save(ContactSheet.Of(pictures, columns, shrink), path);
        Console.WriteLine(path);
    }

    public void Dispose()
    {
        window.Dispose();
        Host.Dispose();
    }
}
