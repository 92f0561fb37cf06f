namespace Verdane.Engine.Rendering;

/// <summary>Everything there is to draw. The engine only keeps this description; a window draws it.</summary>
public sealed class RenderWorld : EngineSystem
{
    private readonly List<Camera> cameras = [];

    internal RenderWorld()
    {
        Current = this;
        Display.Reset();
    }

    public static RenderWorld Current { get; private set; } = null!;

    /// <summary>Null when headless.</summary>
    public IRenderDevice? Device { get; set; }

    public RenderStats Stats { get; set; }

    /// <summary>Whether the picture being drawn is to be kept, so that it must not lack what is still being made.</summary>
    public bool IsStill { get; set; }

    internal Atmosphere Atmosphere { get; set; } = new();

    internal ScreenFilter Filter { get; } = new();

    internal VisualList Visuals { get; } = new();

    internal List<TerrainVisual> Terrains { get; } = [];

    internal List<BurntPatch> BurntPatches { get; } = [];

    internal List<Light> Lights { get; } = [];

    internal List<Outline> Outlines { get; } = [];

    /// <summary>The last frame in which any camera looked for what to draw.</summary>
    internal int LastLookFrame { get; set; } = -2;

    /// <summary>The emitters that are emitting or still have particles.</summary>
    internal List<ParticleEmitter> Emitters { get; } = [];

    internal List<Shelter> Shelters { get; } = [];

    internal List<ClearView> ClearViews { get; } = [];

    public override void BeforeDraw()
    {
        // A dying particle may wake another emitter.
        for (var i = 0; i < Emitters.Count; i++)
            Emitters[i].Advance();

        Emitters.RemoveAll(static emitter => emitter.FallAsleepIfIdle());
    }

    /// <summary>Fills a list with the enabled cameras in the order they draw.</summary>
    public void ListCameras(List<Camera> ordered)
    {
        ordered.Clear();
        foreach (var camera in cameras)
        {
            var place = ordered.Count;
            while (place > 0 && ordered[place - 1].Order > camera.Order)
                place--;

            ordered.Insert(place, camera);
        }
    }

    internal void Add(Camera camera) => cameras.Add(camera);

    internal void Remove(Camera camera) => cameras.Remove(camera);

    internal Camera? FindMainCamera()
    {
        Camera? first = null;
        foreach (var camera in cameras)
        {
            if (camera.Object.Tag == Camera.MainTag)
                return camera;

            first ??= camera.Target is null ? camera : null;
        }

        return first;
    }
}
