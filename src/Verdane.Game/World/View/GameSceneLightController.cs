/*
 * Registers its light object with LightManager from start to destruction, and leaves it to the
 * manager to switch it through SetLight.
 */
namespace Verdane.Game.World;

/// <summary>The light rig of one game scene.</summary>
public sealed class GameSceneLightController : Component
{
    [Wired] internal SceneObject environmentLight;

    public void SetLight(bool enable) => environmentLight.SetActive(enable);

    protected override void OnStart() => LightManager.Current?.AddGameSceneLights(this);

    protected override void OnDestroy() => LightManager.Current?.RemoveGameSceneLights(this);
}
