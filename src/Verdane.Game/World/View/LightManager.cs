/*
 * Keeps a list of light rigs, each with the scene it belongs to, and lights those whose scene is
 * active. Rigs add and remove themselves, and both a new rig and a scene change go through
 * ActivateGameSceneLights. SetLight(false) turns them off, empties the camera's layer mask and
 * blackens the ambient light, and SetLight(true) restores what TakeDefaults noted before.
 */
namespace Verdane.Game.World;

/// <summary>Lights only the active game scene's rig, and can put the world in the dark behind a menu.</summary>
public sealed class LightManager : SceneSingleton<LightManager>
{
    private const float DisabledAmbientLightIntensity = -10;

    public readonly WiredEvent OnMenuLightsEnabled = new();
    public readonly WiredEvent OnMenuLightsDisabled = new();

    private Color defaultAmbientLightColor;
    private float defaultAmbientIntensity;
    private LayerMask defaultMainCameraCullingMask;
    private Camera? mainCamera;
    private bool isDark;

    private List<(SceneName Scene, GameSceneLightController Lights)> LightControllers { get; } = [];

    public void AddGameSceneLights(GameSceneLightController lights)
    {
        LightControllers.Add((SceneNamesConverter.GetSceneName(lights.Object.Scene?.Name ?? ""), lights));
        // Goes over all the rigs, so one that belongs to an inactive scene is switched off as soon
        // as it registers.
        ActivateGameSceneLights(GameSceneManager.ActiveScene);
    }

    public void RemoveGameSceneLights(GameSceneLightController lights) => LightControllers.RemoveAll(entry => entry.Lights == lights);

    public void ActivateGameSceneLights(SceneName scene) => LightControllers.ForEach(entry => entry.Lights.SetLight(entry.Scene == scene));

    public void DisableGameSceneLights() => LightControllers.ForEach(entry => entry.Lights.SetLight(false));

    public void SetLight(bool enable)
    {
        // Must come before isDark changes. A second SetLight(false) in a row would otherwise note
        // the empty mask, the -10 and the black as the light to come back to.
        if (!isDark)
            TakeDefaults();
        isDark = !enable;
        mainCamera?.Layers = enable ? defaultMainCameraCullingMask : LayerMask.None;
        Atmosphere.Current.AmbientIntensity = enable ? defaultAmbientIntensity : DisabledAmbientLightIntensity;
        Atmosphere.Current.AmbientSky = enable ? defaultAmbientLightColor : Color.Black;
        // Asks for the active scene again, as it may have changed during the darkness.
        if (enable)
            ActivateGameSceneLights(GameSceneManager.ActiveScene);
        else
            DisableGameSceneLights();

        (enable ? OnMenuLightsEnabled : OnMenuLightsDisabled).Raise();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        TakeDefaults();
    }

    protected override void OnStart() => GameSceneManager.Current?.OnActiveGameSceneChange += ActivateGameSceneLights;

    protected override void OnDestroy()
    {
        base.OnDestroy();
        GameSceneManager.Current?.OnActiveGameSceneChange -= ActivateGameSceneLights;

        // Who leaves from the menu takes no darkness along.
        if (isDark)
            Atmosphere.Current.AmbientIntensity = defaultAmbientIntensity;
    }

    /// <summary>Notes the light to come back to, which changes with the time of day and while the game loads. Each darkness begins with it.</summary>
    private void TakeDefaults()
    {
        mainCamera = Camera.Main;
        // Without a main camera the mask falls back to all layers.
        defaultMainCameraCullingMask = mainCamera?.Layers ?? LayerMask.All;
        defaultAmbientIntensity = Atmosphere.Current.AmbientIntensity;
        defaultAmbientLightColor = Atmosphere.Current.AmbientSky;
    }
}
