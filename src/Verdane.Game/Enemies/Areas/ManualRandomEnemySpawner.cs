namespace Verdane.Game.Enemies;

/// <summary>An area that something else switches on and off.</summary>
public sealed class ManualRandomEnemySpawner : RandomEnemySpawner;
