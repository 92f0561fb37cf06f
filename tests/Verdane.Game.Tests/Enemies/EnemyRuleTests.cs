namespace Verdane.Game.Tests.Enemies;

public class EnemyRuleTests : EngineTest
{
    [Theory]
    [InlineData(0, -1, HitImpactDirection.Back)]
    [InlineData(0, 1, HitImpactDirection.Forward)]
    [InlineData(-1, 0, HitImpactDirection.Left)]
    [InlineData(1, 0, HitImpactDirection.Right)]
    [InlineData(0, 0, HitImpactDirection.Back)]
    public void ABodyFallsTheWayTheShotTravels(float x, float z, HitImpactDirection fall) =>
        Assert.Equal(fall, EnemyGetHitAnimatorController.FallDirection(Vector3.Forward, new Vector3(x, 0, z)));

    [Theory]
    [InlineData(1000, 850, 0)]
    [InlineData(850, 500, 2)]
    public void ATargetCallsAWaveForEachShareLost(int before, int after, int waves) =>
        Assert.Equal(waves, DestroyTargetWithHordeController.WavesFor(before, after, 300));

    [Theory]
    [InlineData(1, 0, 5)]
    [InlineData(2, 0, 9)]
    [InlineData(5, 1, 14)]
    [InlineData(1, 0.5f, 7)]
    public void TheCapGrowsWithPlayersAndLevel(int players, float levelShare, int cap) =>
        Assert.Equal(cap, new EnemyCountSpawnConfiguration().CapFor(players, levelShare));

    [Fact]
    public void ACrowdMakesRoomForOthersOnceItIsLeftBehind()
    {
        var body = new SceneObject("Player").Inactive();
        var player = body.Add(new PlayerController { movementTransformRoot = body.Transform });
        var border = new Border();
        var area = new RandomEnemySpawner
        {
            playersDetector = new SceneObject("Area").Add(new PlayersDetector { playerEnterTrigger = border, playerExitTrigger = border }),
        };
        border.Cross(body.Add(new BoxCollider()));
        var registry = new SceneObject("Enemies").Add(new ZombieManager { maxZombiePerPlayer = 3 });
        for (var count = 0; count < 3; count++)
        {
            var pursuer = new SceneObject("Enemy").Inactive();
            var enemy = pursuer.Add(new Enemy { enemyStats = pursuer.Add(new EnemyStats()) });
            registry.AddZombie(enemy);
            registry.AddEnemyCount(enemy, player, 1);
        }

        Assert.Equal(0, registry.GetCurrentMaxSpawnCount(area));
        body.Transform.Position = Vector3.Forward * 80;
        Assert.Equal(1, registry.GetCurrentMaxSpawnCount(area));
    }

    [Fact]
    public void AHuntUsesEachOfItsPoints()
    {
        var hunt = new EnemySpawner { spawnPoints = [Vector3.Zero, Vector3.One] };
        Assert.Equivalent(hunt.spawnPoints, Enumerable.Range(0, 60).Select(_ => hunt.GetRandomSpawnPoint()).Distinct());
    }

    [Theory]
    [InlineData(0, 5)]
    [InlineData(2, 7)]
    public void ALobEndsOnItsTarget(float rise, float apex)
    {
        var velocity = ObliqueThrowMovementController.CalculateVelocity(Vector3.Zero, new Vector3(10, rise, 0), 0.5f, out var height);
        var seconds = 10 / velocity.X;
        Assert.Equal(apex, height, 0.001f);
        Assert.Equal(rise, velocity.Y * seconds + PhysicsWorld.Gravity.Y * seconds * seconds / 2, 0.001f);
    }

    [Fact]
    public void TheFirstLevelsAreSoftened()
    {
        var balance = new ScalableZombieStats
        {
            maxHp = 100,
            attackDamage = 10,
            loosenTheStartingLevels = true,
            loosenHpAtTheStartingLevels = true,
        };
        Assert.Equal(134, balance.GetHealth(1));
        Assert.Equal((int)(0.5 * balance.GetHealth(3) + 2.5), balance.GetZombieStatsDataByLevel(3).maxHp);
        Assert.Equal(5, balance.GetZombieStatsDataByLevel(0).attackDamage);
        Assert.Equal(balance.GetHealth(10), balance.GetZombieStatsDataByLevel(10).maxHp);
    }

    [Fact]
    public void TheFirstAttackOnATargetWaits()
    {
        var attack = new FodderEnemySwipeAttack();
        attack.SetCooldownOnFirstAttack();
        Assert.True(attack.IsOnAttackCooldown());
        for (var frame = 0; frame < 31; frame++)
            Host.Step(1 / 60f);

        Assert.False(attack.IsOnAttackCooldown());
    }

    [Theory]
    [InlineData(7, 2, new[] { 5, 9 })]
    [InlineData(100, 2, new[] { 9, 13 })]
    [InlineData(0, 2, new[] { 1, 5 })]
    [InlineData(7, 9, new[] { 1, 5, 9, 13 })]
    public void AreasAreChosenByLevel(int level, int count, int[] lowestLevels)
    {
        new SceneObject("Room").Add(new RoomSettingsController());
        var registry = new EnemySpawnersController
        {
            randomEnemySpawners = [.. new[] { 13, 1, 9, 5 }.Select(lowest => new RandomEnemySpawner { minLevel = lowest, levelRange = 5 })],
        };
        Assert.Equal(lowestLevels, registry.GetSpawnersInOptimalLevelRange(level, count).Select(area => area.MinLevel));
    }

    [Fact]
    public void NoHerdIsAskedForAHorde()
    {
        new SceneObject("Room").Add(new RoomSettingsController());
        RandomEnemySpawner herd = new() { minLevel = 5, levelRange = 3, unitTypes = [UnitType.Deer, UnitType.Boar] };
        RandomEnemySpawner infected = new() { minLevel = 7, levelRange = 3, unitTypes = [UnitType.BasicEnemy] };
        var registry = new EnemySpawnersController { randomEnemySpawners = [herd, infected] };
        Assert.Equal([infected], registry.SetSpawnersToOccupateByDailyQuests(maxLevel: 5, numberOfSpawners: 2));
    }

    [Fact]
    public void AskingForMoreThanThereIsGivesWhatThereIs()
    {
        var empty = new EnemySpawnersController();
        Assert.Null(empty.GetSpawnerInLevelRange(3));
        Assert.Null(empty.GetSpawnerToOccupateByDailyQuest());
        Assert.Equal(2, new RandomEnemySpawner { spawnPoints = [Vector3.Zero, Vector3.One] }.GetRandomSpawnPoints(5).Count);

        var three = new RandomInCircleSpawnPointGenerator { spawnPoints = [default, default, default] };
        Assert.Equal(3, new RandomSpawnPoints { spawnPointsContainer = three }.SetupSpawnPositions((5, 5)).Count);
    }

    [Theory]
    [InlineData(15, 6)]
    [InlineData(0, 100)]
    [InlineData(500, 1)]
    public void ANestAlwaysBurnsDown(int burningTime, int lossPerSecond) =>
        Assert.Equal(lossPerSecond, new EnemyNestController { burningTime = burningTime }.CalculateHealthDecrease());

    [Fact]
    public void ANestThatNobodyStandsByGoesOutAtOnce()
    {
        var nest = NestWithin(new Border());
        nest.StartBurn();
        Assert.False(nest.IsBurning);
    }

    [Fact]
    public void ANestThatWasPutAwayInFlamesIsWholeAndCanBeLitAgain()
    {
        var border = new Border();
        var nest = NestWithin(border);
        var player = new SceneObject("Player").Inactive();
        player.Add(new PlayerController());
        border.Cross(player.Add(new BoxCollider()));
        nest.StartBurn();
        nest.SetActive(false);
        nest.SetActive(true);
        Assert.Equal((false, nest.MaxHp), (nest.IsBurning, nest.Hp));
        nest.StartBurn();
        Assert.True(nest.IsBurning);
    }

    private static EnemyNestController NestWithin(Border border)
    {
        var site = new SceneObject("Nest");
        return site.Add(new EnemyNestController
        {
            visualObject = site.Child("Visual"),
            burningNestParticle = site.Child("Fire").Add(new ParticleEmitter(new ParticleStyle())),
            meshRenderer = site.Add(new MeshVisual()),
            enemySpawner = new RandomEnemySpawner
            {
                playersDetector = new SceneObject("Area").Add(new PlayersDetector { playerEnterTrigger = border, playerExitTrigger = border }),
            },
        });
    }

    private sealed class Border : TriggerEvents
    {
        public void Cross(Collider visitor) => OnTriggerEnter(visitor);
    }
}
