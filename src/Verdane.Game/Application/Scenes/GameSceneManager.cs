namespace Verdane.Game.Application;

/// <summary>Loads, activates and unloads the game scenes that lie on top of a map scene.</summary>
public sealed class GameSceneManager : SceneSingleton<GameSceneManager>, IAutoCreateSingleton
{
    internal List<SceneName> logicScenes = [];

    private readonly List<SceneName> loadedGameScenes = [];
    private Action<SceneName>? removePreviouseActiveScene;

    /// <summary>Raised before the scene is listed as loaded.</summary>
    public event Action<SceneName>? OnLoadedGameScene;

    public event Action<SceneName>? OnUnloadedGameScene;

    public event Action<SceneName>? OnActiveGameSceneChange;

    public static SceneName ActiveScene => SceneNamesConverter.GetSceneName(Stage.ActiveScene.Name);

    public static bool IsActiveSceneAPlayScene() => SceneNamesConverter.IsPlayScene(ActiveScene);

    /// <summary>Loaded or still loading.</summary>
    public static bool IsSceneAdded(SceneName scene) => Find(scene) is not null;

    public static void MoveObjectToScene(SceneObject root, SceneName scene) => root.MoveTo(Find(scene)!);

    /// <summary>Frees what the last scene has left, and gives the system back the memory that loading has used up.</summary>
    public static void ClearUnusedAssets() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

    public bool IsSceneLoaded(SceneName scene) => loadedGameScenes.Contains(scene) || logicScenes.Contains(scene);

    public IReadOnlyList<SceneName> GetLoadedScenes() => loadedGameScenes;

    public void MoveObjectToLogicScene(SceneObject root) => MoveObjectToScene(root, logicScenes[0]);

    /// <summary>
    /// Always loads on top; the single mode also activates the scene and drops the other game scenes. Null if it is already there.
    /// </summary>
    public Routine? LoadGameScene(SceneName newScene, SceneLoadMode mode)
    {
        if (IsSceneAdded(newScene))
            return null;
        var loading = StartRoutine(AnnounceLoad(newScene, Stage.Load(SceneNamesConverter.GetSceneName(newScene), SceneLoadMode.Additive)));
        if (mode == SceneLoadMode.Additive)
            return loading;

        ChangeActiveScene(newScene, true);
        foreach (var scene in loadedGameScenes.FindAll(scene => scene != newScene))
        {
            if (scene == ActiveScene)
                OnActiveGameSceneChange += removePreviouseActiveScene = _ => DelayUnlaodActiveScene(scene);
            else
                UnLoadGameScene(scene);
        }

        return loading;
    }

    /// <summary>A game scene that is still loading is activated at the next load event.</summary>
    public void ChangeActiveScene(SceneName scene, bool isGameScene)
    {
        if (IsSceneLoaded(scene) || !isGameScene)
            SetSceneActive(scene);
        else if (IsSceneAdded(scene))
            OnLoadedGameScene += DelayChangeActiveScene;
        else
            Log.Error($"Scene {scene} is not added to hierarchy.");
    }

    public void SetSceneActive(SceneName scene)
    {
        Stage.ActiveScene = Find(scene)!;
        OnActiveGameSceneChange?.Invoke(scene);
    }

    /// <summary>What others have made in the scene while it was the active one stays, on the map.</summary>
    public void UnLoadGameScene(SceneName scene)
    {
        if (scene == ActiveScene)
        {
            Log.Error("Do not unload active scene!");
        }
        else if (Find(scene) is { } held && Stage.Unload(held) is { } unload)
        {
            foreach (var root in held.LaterRoots.ToArray())
                root.MoveTo(Object.Scene!);
            StartRoutine(AnnounceUnload(scene, unload));
        }
    }

    public void DelayUnlaodActiveScene(SceneName sceneToRemove)
    {
        OnActiveGameSceneChange -= removePreviouseActiveScene;
        UnLoadGameScene(sceneToRemove);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        loadedGameScenes.Add(ActiveScene);
    }

    private static Scene? Find(SceneName scene) => Stage.FindScene(SceneNamesConverter.GetSceneName(scene));

    private void DelayChangeActiveScene(SceneName scene)
    {
        OnLoadedGameScene -= DelayChangeActiveScene;
        SetSceneActive(scene);
    }

    private IEnumerator<Wait> AnnounceLoad(SceneName scene, Operation load)
    {
        yield return load;
        OnLoadedGameScene?.Invoke(scene);
        loadedGameScenes.Add(scene);
    }

    private IEnumerator<Wait> AnnounceUnload(SceneName scene, Operation unload)
    {
        yield return unload;
        loadedGameScenes.Remove(scene);
        OnUnloadedGameScene?.Invoke(scene);

        // The player walks on meanwhile, so this must not hold up the frame.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }
}
