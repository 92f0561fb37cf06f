namespace Verdane.Game.Combat;

/// <summary>Wakes the objects of the current game mode.</summary>
public sealed class GameModeDependantObjectEnabler : Component
{
    [Wired] internal GameModeDependant<List<SceneObject>> gameModeObjectsToEnable;

    protected override void OnStart()
    {
        foreach (var wanted in gameModeObjectsToEnable.Value ?? [])
            wanted.OrNull()?.SetActive(true);
    }
}
