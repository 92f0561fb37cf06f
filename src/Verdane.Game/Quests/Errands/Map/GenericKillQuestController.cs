namespace Verdane.Game.Quests;

/// <summary>Makes the enemies of some areas count as quest targets.</summary>
public sealed class GenericKillQuestController : GenericQuestOnMapController
{
    /// <summary>Seconds for what else the quest asks for at a place that has been cleared.</summary>
    private const float PeaceAfterHunt = 240;

    public static List<RandomEnemySpawner> TargetSpawners { get; } = [];

    public override GenericQuestOnMapType GenericQuestType => GenericQuestOnMapType.KillEnemies;

    public static bool ContainsSpawner(NetComponent? spawner) => spawner is RandomEnemySpawner area && TargetSpawners.Contains(area);

    /// <summary>The area that an enemy counts for: its own, or else one into which it has strayed, if such as it live there.</summary>
    public static RandomEnemySpawner? GroundOf(Enemy enemy) =>
        TargetSpawners.Find(area => area == enemy.SpawnerOrigin)
        ?? TargetSpawners.Find(area => area.unitTypes.Contains(enemy.EnemyStats.EnemyType)
            && Vector3.Distance(area.centerSpawnPoint, enemy.Transform.Position) < area.playerEnterColliderRadius);

    public override void ActivateQuestStep(StoryQuestStep storyQuestStep, List<RandomEnemySpawner> randomEnemySpawners)
    {
        Deactivate();
        TargetSpawners.AddRange(randomEnemySpawners);
        MarkEnemies(isQuest: true);
    }

    public override void Deactivate()
    {
        MarkEnemies(isQuest: false);
        TargetSpawners.ForEach(area => area.wishes.LeaveInPeace(PeaceAfterHunt));
        TargetSpawners.Clear();
    }

    protected override void OnDestroy() => TargetSpawners.Clear();

    private static void MarkEnemies(bool isQuest)
    {
        foreach (var enemy in TargetSpawners.SelectMany(spawner => spawner.SpawnedZombies))
        {
            if (enemy.Exists() && enemy.GetInChildren<ShowEnemyInfo>() is { } anchor)
                UnitInfoViewManager.Current?.UpdateEnemyInfo(anchor.Transform, isQuest);
        }
    }
}
