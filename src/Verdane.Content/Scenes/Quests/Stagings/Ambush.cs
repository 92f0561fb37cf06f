namespace Verdane.Content.Scenes;

/// <summary>Waves that keep coming while a player on the step is there, so nobody else can use them up.</summary>
public sealed record Ambush(QuestSite Place, params (Foe Foe, int Count)[] Wave) : Staging(Place)
{
    private const float Reach = 24;
    private const float Spread = 9;

    protected override float MarkRadius => Spread;

    internal override void Build(SceneObject root, StagedStep staged)
    {
        root.OnLayer(LayerType.CollideOnlyWithPlayer).RunByMaster();
        root.Add(new SphereCollider { Radius = Reach, IsTrigger = true });
        var spawner = root.Add(new EnemySpawner { radius = Reach, spawnPoints = Place.Spots(8, Spread, seed: staged.Step.Id) });

        // A boss does not come back while its trophy still lies there.
        var hasBoss = Wave.Any(part => part.Foe is Foe.Boss or Foe.Prisoner);
        var waves = root.Add(new KillQuestSpawner
        {
            questStep = staged.Step,
            spawner = spawner,
            spawnConditions = hasBoss
                ? [root.Add(new ItemIsSpawnedCondition { enemySpawner = spawner, itemToCheck = GameItems.MutantGland })]
                : [],
            aggroOnSight = true,
            spawnInterval = 4,
        });
        root.AddRegional(new ChinaReleaseKillQuestEnemySpawnerChanger
        {
            spawnsToChange = [new(waves, Spawns(foe => foe == Foe.Crawler ? Foe.Basic : foe), Spawns(foe => foe))],
        });

        if (hasBoss)
        {
            var lair = root.Child("Lair").Tagged(GameTags.ZombieBoss);
            lair.Add(new BossSpawnMapAgent { quest = staged.Quest, agent = lair.Add(new MapAgent { Enabled = false }) });
        }

        List<KillQuestZombieSpawn> Spawns(Func<Foe, Foe> cast) =>
            [.. Wave.Select(part => new KillQuestZombieSpawn(TemplateOf(cast(part.Foe)).Get<Enemy>(), part.Count, staged.Level))];
    }

    private static Template TemplateOf(Foe foe) => foe switch
    {
        Foe.Sprinter => EnemyTemplates.Sprinter,
        Foe.Crawler => EnemyTemplates.Crawler,
        Foe.Armored => EnemyTemplates.Armored,
        Foe.Spitter => EnemyTemplates.Spitter,
        Foe.Colossus => EnemyTemplates.Colossus,
        Foe.Boss => EnemyTemplates.Boss,
        Foe.Prisoner => EnemyTemplates.Prisoner,
        Foe.Raider => EnemyTemplates.Raider,
        Foe.Bear => EnemyTemplates.Bear,
        _ => EnemyTemplates.Basic,
    };
}
