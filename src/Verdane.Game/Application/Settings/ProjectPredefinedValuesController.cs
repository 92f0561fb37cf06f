/*
 * Hands out the wired ProjectPredefinedData itself, so callers share one instance, and asks the
 * singleton base to keep it across scene loads.
 */
namespace Verdane.Game.Application;

/// <summary>Keeps the game-wide constants within everybody's reach.</summary>
public sealed class ProjectPredefinedValuesController : SceneSingleton<ProjectPredefinedValuesController>, IAutoFindSingleton
{
    [Wired] internal ProjectPredefinedData projectSettingsData;

    public ProjectPredefinedData Data => projectSettingsData;

    protected override bool DontDestroySingletonOnLoad => true;
}
