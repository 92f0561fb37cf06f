namespace Verdane.Game.Foundation;

/// <summary>The groups of <see cref="UpdateManager"/>.</summary>
public enum UpdateTag
{
    None = 0,
    EnemySpawner = 1,
    EnemySpawnerEnabler = 2,
}
