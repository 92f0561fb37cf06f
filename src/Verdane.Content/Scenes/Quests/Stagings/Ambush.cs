namespace Verdane.Content.Scenes;

/// <summary>Waves that keep coming while a player on the step is there, so nobody else can use them up.</summary>
public sealed record Ambush(QuestSite Place, params (Template Enemy, int Count)[] Wave) : Staging(Place)
{
    private const float Reach = 24;
    private const float Spread = 9;

    /// <summary>Where they come from, if not out of the ground all around.</summary>
    public QuestSite? Lair { get; init; }

    /// <summary>Whether the dead wait until somebody stands in their midst, and rise on all sides.</summary>
    public bool IsTrap { get; init; }

    /// <summary>Whether nobody but the waves comes while it lasts.</summary>
    public bool IsStand { get; init; }

    protected override float MarkRadius => Spread;

    internal override void Link(StagedStep staged)
    {
        if (!IsStand)
            return;

        var areas = staged.Scene.FindAll<RandomEnemySpawner>()
            .Where(area => Vector3.Distance(area.centerSpawnPoint, Place.Position) < Reach + area.radius);
        var steps = staged.Quest.QuestSteps.Select(entry => entry.Step).ToList();
        staged.Scene.Child($"{staged.Step.AssetName} ground").Add(new StandGround
        {
            questSteps = steps.GetRange(steps.IndexOf(staged.Step) - 1, 2),
            areas = [.. areas],
        });
    }

    internal override void Build(SceneObject root, StagedStep staged)
    {
        root.OnLayer(LayerType.CollideOnlyWithPlayer).RunByMaster();
        root.Add(new SphereCollider { Radius = Reach, IsTrigger = true });
        var spawner = root.Add(new EnemySpawner
        {
            radius = Reach,
            spawnPoints = Lair is null ? Place.Spots(8, Spread, seed: staged.Step.Id) : [Lair.Position],
        });

        var hasBoss = Wave.Any(part => EnemyTemplates.KindOf(part.Enemy).Unit == UnitType.Boss);
        List<SpawnCondition> requestConditions = [root.Add(new KillsAreMissingCondition { enemySpawner = spawner, questStep = staged.Step })];

        // A boss does not come back to whoever still has its trophy lying there.
        if (hasBoss)
            requestConditions.Add(root.Add(new ItemIsSpawnedCondition { enemySpawner = spawner, itemToCheck = GameItems.MutantGland }));
        var waves = root.Add(new KillQuestSpawner
        {
            questStep = staged.Step,
            spawner = spawner,
            spawnConditions = IsTrap ? [root.Add(new PlayerIsNearCondition { distance = Spread })] : [],
            requestConditions = requestConditions,
            countsAsWell = LooksAlike,
            aggroOnSight = true,
            spawnInterval = 4,
        });
        root.AddRegional(new ChinaReleaseKillQuestEnemySpawnerChanger
        {
            spawnsToChange = [new(waves, Spawns(without: EnemyTemplates.Crawler), Spawns())],
        });

        if (hasBoss)
        {
            var lair = root.Child("Lair").Tagged(GameTags.ZombieBoss);
            lair.Add(new BossSpawnMapAgent { quest = staged.Quest, agent = lair.Add(new MapAgent { Enabled = false }) });
        }

        List<KillQuestZombieSpawn> Spawns(Template? without = null) =>
            [.. Wave.Select(part => new KillQuestZombieSpawn(
                (part.Enemy == without ? EnemyTemplates.Basic : part.Enemy).Get<Enemy>(),
                Math.Max(1, Scalar.Round(part.Count * FrontEnd.Current.WaveSize)),
                staged.Level))];
    }

    /// <summary>Any fighter may have come with a mixed wave. Of a single kind, whoever bears no name is like the others.</summary>
    private bool LooksAlike(EnemyStats fallen) => Wave.Length > 1
        ? !fallen.IsAnimal
        : EnemyTemplates.KindOf(Wave[0].Enemy) is { IsNamed: false } kind
            && (fallen.nameKey, fallen.basicEnemyType) == (kind.NameKey, kind.Variety);
}
