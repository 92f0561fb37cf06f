using System.Runtime.InteropServices;

namespace Verdane.Engine.Scenes;

/// <summary>The scenes of the running host: loading, unloading and searching them.</summary>
public sealed class Stage
{
    private readonly Dictionary<string, SceneDefinition> definitions = [];
    private readonly List<Scene> scenes = [];
    private readonly Queue<SceneLoad> loads = new();
    private Scene active = new("Empty");

    internal Stage()
    {
        Current = this;
        Built = null;
        Loaded = null;
        Unloaded = null;
        ActiveSceneChanged = null;
        scenes.Add(active);
        active.Wake();
        Kept.Wake();
    }

    /// <summary>The scene's objects are all there and none has woken.</summary>
    public static event Action<Scene>? Built;

    /// <summary>After the scene's create and enable hooks, before its start hooks.</summary>
    public static event Action<Scene, SceneLoadMode>? Loaded;

    public static event Action<Scene>? Unloaded;

    /// <summary>The previous scene and the new one.</summary>
    public static event Action<Scene, Scene>? ActiveSceneChanged;

    /// <summary>Where new root objects go.</summary>
    public static Scene ActiveScene
    {
        get => Current.active;
        set
        {
            var previous = Current.active;
            Current.active = value;
            if (previous != value)
                ActiveSceneChanged?.Invoke(previous, value);
        }
    }

    /// <summary>The scenes held, loaded or still loading.</summary>
    public static ReadOnlySpan<Scene> Scenes => CollectionsMarshal.AsSpan(Current.scenes);

    internal static Stage Current { get => field ?? throw new InvalidOperationException("No engine host is running."); private set; }

    internal HookDispatcher Dispatcher { get; } = new();

    internal DestructionQueue Destructions { get; } = new();

    internal Scene Kept { get; } = new("Kept");

    public static void Define(SceneDefinition definition) => Current.definitions[definition.Name] = definition;

    /// <summary>The held scene of that name, loaded or still loading.</summary>
    public static Scene? FindScene(string name) => Current.scenes.Find(scene => scene.Name == name);

    /// <summary>Loads inside the call. A single load destroys the caller too, unless it is kept across scenes.</summary>
    public static Scene LoadNow(string name, SceneLoadMode mode = SceneLoadMode.Single)
    {
        var definition = Current.DefinitionOf(name);
        definition.Prepare?.Invoke(static _ => { });
        var scene = new Scene(name);
        Current.scenes.Add(scene);
        foreach (var step in definition.Steps(scene))
            Current.BuildInto(scene, step);
        Current.Activate(definition, scene, mode);
        return scene;
    }

    /// <summary>Loads across frames. Loads finish in the order they were asked for.</summary>
    public static SceneLoad Load(string name, SceneLoadMode mode = SceneLoadMode.Single)
    {
        var load = new SceneLoad(Current.DefinitionOf(name), mode);
        Current.scenes.Add(load.Scene);
        Current.loads.Enqueue(load);
        return load;
    }

    /// <summary>
    /// Unloads on the next frame, or once a scene that is still loading is there. Null for the only scene and for one that is unloading.
    /// </summary>
    public static Operation? Unload(Scene scene)
    {
        if (scene.IsLeaving || !Current.scenes.Exists(held => held != scene && held.IsLoaded))
            return null;
        scene.IsLeaving = true;
        return Scheduler.Current.Start(null, Current.UnloadNextFrame(scene));
    }

    public static T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (var root in Current.AllRoots())
        {
            if ((includeInactive || root.IsActiveInHierarchy) && root.GetInChildren<T>(includeInactive) is { } match)
                return match;
        }

        return null;
    }

    public static List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var results = new List<T>();
        foreach (var root in Current.AllRoots())
        {
            if (includeInactive || root.IsActiveInHierarchy)
                root.GetAllInChildren(results, includeInactive);
        }

        return results;
    }

    internal void AdvanceLoads()
    {
        if (!loads.TryPeek(out var load) || !load.Advance())
            return;
        loads.Dequeue();
        Activate(load.Definition, load.Scene, load.Mode);
        load.Finish();
    }

    /// <summary>Whatever the step makes without naming a scene belongs to this one.</summary>
    internal void BuildInto(Scene scene, Action step)
    {
        var previous = active;
        active = scene;
        try
        {
            step();
        }
        finally
        {
            active = previous;
        }
    }

    internal void DestroyEverything()
    {
        foreach (var scene in scenes.ToArray())
            scene.DestroyObjects();
        Kept.DestroyObjects();
    }

    private SceneDefinition DefinitionOf(string name) =>
        definitions.GetValueOrDefault(name) ?? throw new ArgumentException($"This build has no scene named '{name}'.", nameof(name));

    private IEnumerable<SceneObject> AllRoots() =>
        scenes.Append(Kept).Where(static scene => scene.IsAwake).SelectMany(static scene => scene.RootList);

    private void Activate(SceneDefinition definition, Scene scene, SceneLoadMode mode)
    {
        if (mode == SceneLoadMode.Single)
        {
            foreach (var old in scenes.FindAll(static held => held.IsAwake))
                Drop(old);
        }

        var previous = active;
        BuildInto(scene, () => definition.Build(scene));
        if (mode == SceneLoadMode.Single)
            active = scene;

        Built?.Invoke(scene);
        scene.Wake();
        if (mode == SceneLoadMode.Single)
            ActiveSceneChanged?.Invoke(previous, scene);
        Loaded?.Invoke(scene, mode);
    }

    private IEnumerator<Wait> UnloadNextFrame(Scene scene)
    {
        while (loads.Any(load => load.Scene == scene))
            yield return Wait.Frame;
        yield return Wait.Frame;
        if (!scenes.Contains(scene))
            yield break;
        if (active == scene)
            ActiveScene = scenes.Find(static held => held.IsLoaded) ?? Kept;
        Drop(scene);
    }

    private void Drop(Scene scene)
    {
        scene.DestroyObjects();
        scenes.Remove(scene);
        Unloaded?.Invoke(scene);
    }
}
