namespace Verdane.Game.Enemies;

/// <summary>One kind of enemy in a quest's wave.</summary>
public sealed record KillQuestZombieSpawn(Enemy EnemyToSpawn, int SpawnCount, int Level);
