namespace Verdane.Development;

/// <summary>Raises and lowers the level of all enemies, and of those to come.</summary>
public sealed class DevSceneTools : Component
{
    internal int enemyLevel = 1;

    public void IncreaseEnemyLevel(int levelsToAdd)
    {
        enemyLevel = Math.Max(1, enemyLevel + levelsToAdd);
        Stage.FindAll<RandomEnemySpawner>().ForEach(area => area.minLevel = enemyLevel);
        var enemies = Stage.FindAll<EnemyStats>();
        enemies.ForEach(enemy => enemy.DifficultyLevel = enemyLevel);
        DevReport.Say($"Enemies are level {enemyLevel}: {enemies.Count} here, and all who come.");
    }
}
