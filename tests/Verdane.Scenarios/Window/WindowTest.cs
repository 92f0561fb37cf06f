/*
 * Gives each window test a fresh host, window and shore, and takes them down again afterwards. A
 * test changes the scene, calls Look to run frames and take a picture, and then asks for colours
 * at points of the world. Those points go through the camera as it stands at that moment, so Look
 * has to be called again after the camera or the scene has changed.
 */
using Verdane.Desktop;

namespace Verdane.Scenarios;

/// <summary>A real window on the test shore. A logged error or an OpenGL error fails the test.</summary>
[Collection(nameof(WindowTest))]
[Trait("Needs", "Display")]
public abstract class WindowTest : IDisposable
{
    private readonly string dataFolder = Directory.CreateTempSubdirectory("verdane-window").FullName;
    /// <summary>
    /// Field initializers run before the constructor's body, so the recorder exists before the host
    /// and the window start.
    /// </summary>
    private readonly LogRecorder log = new();
    private Texture picture = Texture.White;

    protected WindowTest()
    {
        Host = new EngineHost(new HostOptions(dataFolder) { VirtualClock = true, Seed = 1 });
        Window = new GameWindow("Verdane test", 960, 540);
        Shore = new TestShore();
    }

    protected EngineHost Host { get; }

    protected GameWindow Window { get; }

    private protected TestShore Shore { get; }

    public void Dispose()
    {
        // The error has to be read while the OpenGL context still lives. It is asserted last, so
        // that a failing test still closes its window and deletes its folder.
        var error = Window.Renderer.Device.Gl.GetError();
        Host.Dispose();
        Window.Dispose();
        log.Dispose();
        Directory.Delete(dataFolder, recursive: true);
        Assert.Equal(Silk.NET.OpenGL.GLEnum.NoError, error);
        Assert.Empty(log.Take(LogLevel.Error));
    }

    protected static float Brightness(Color color) => (color.R + color.G + color.B) / 3;

    protected static bool IsRed(Color color) => color.R > color.G * 2 && color.R > color.B * 2 && color.R > 0.3f;

    protected static bool AreAlike(Color a, Color b) => Vector4.Distance(a.Vector, b.Vector) < 0.06f;

    /// <summary>Runs some frames and takes the picture that <see cref="SeenAt"/> reads.</summary>
    protected Texture Look(int frames = 1)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            Window.PumpEvents();
            // A step is a thirtieth of a second of game time, so three frames make a tenth,
            // however long they really take.
            Host.Step(1 / 30f);
        }

        return picture = Window.Capture();
    }

    protected Color SeenAt(Vector3 worldPoint) => SeenAt(worldPoint, 0, 0);

    /// <summary>How many pixels within a square around a point pass a test.</summary>
    protected int CountAround(Vector3 worldPoint, int reach, Func<Color, bool> test)
    {
        // A reach of 2 gives the offsets -2 to 2, and so 25 pixels.
        var offsets = Enumerable.Range(-reach, reach * 2 + 1).ToArray();
        return offsets.Sum(x => offsets.Count(y => test(SeenAt(worldPoint, x, y))));
    }

    private Color SeenAt(Vector3 worldPoint, int right, int down)
    {
        var pixel = Shore.Camera.ToScreen(worldPoint);
        // The camera counts Y from the bottom and the picture its rows from the top: at a height
        // of 540, a Y of 100 is row 439.
        return picture[(int)pixel.X + right, picture.Height - 1 - (int)pixel.Y + down];
    }
}
