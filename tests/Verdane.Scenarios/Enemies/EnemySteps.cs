namespace Verdane.Scenarios;

/// <summary>Staging encounters with enemies.</summary>
public static class EnemySteps
{
    /// <summary>Open ground.</summary>
    public static Vector3 Arena => Places.Farm.Anchor(AnchorKind.AirDrop).Position;

    public static List<Enemy> EnemiesOf(NetComponent spawner) =>
        [.. ZombieManager.Instance.Enemies.Where(stats => stats.IsAlive).Select(stats => stats.Require<Enemy>())
            .Where(enemy => enemy.SpawnerOrigin == spawner)];

    public static Enemy Summon(Template template, Vector3 near, bool isAlert = true, int level = 1)
    {
        Assert.True(WalkWorld.TryNearest(near, 6, out var point));
        var record = new EnemySpawnRecord(level, point, point, 100) { AggroOnSight = isAlert, GroupAggroCall = true };
        return record.Spawn(RelayNetworkConnection.Runner!, template.Get<Enemy>());
    }

    /// <summary>Switches off every other area, so that nothing else joins in.</summary>
    public static void KeepOnly(RandomEnemySpawner? kept)
    {
        foreach (var area in Stage.FindAll<RandomEnemySpawner>(includeInactive: true))
        {
            if (area != kept)
                area.DespawnZombies();

            area.Object.SetActive(area == kept);
        }
    }

    /// <summary>A place well inside the area's border, yet far enough from its centre for packs to rise.</summary>
    public static Vector3 Approach(RandomEnemySpawner area)
    {
        var route = new Route();
        return Island.ClearSpots(area.centerSpawnPoint, area.playerEnterColliderRadius - 4, count: 40)
            .Where(spot => WalkWorld.FindRoute(area.centerSpawnPoint, spot, route) == RouteStatus.Complete
                && route.Length < area.playerEnterColliderRadius - 2)
            .MaxBy(spot => Vector3.Distance(spot, area.centerSpawnPoint));
    }

    /// <summary>
    /// Leaves an island on which two players can be compared. Loot is for whoever has won it, and the other does not see it.
    /// </summary>
    public static void Quieten()
    {
        KeepOnly(null);
        LootDrops.Zombie.dropChance = -1;
    }

    public static bool IsIn<T>(this Enemy enemy) where T : IState => enemy.Require<StateMachine>().CurrentState is T;

    extension(PlayedGame game)
    {
        public float DistanceTo(Component thing) => Vector3.Distance(game.Position, thing.Transform.Position);

        /// <summary>Arranges for a player who survives whatever a scenario throws at them.</summary>
        public async Task Toughen()
        {
            await game.Until(() => !game.Player.Health.IsImmortal);
            game.Player.Health.MaxHp = 1_000_000;
            game.Player.Health.Hp = 1_000_000;
        }

        public async Task EnterArena()
        {
            KeepOnly(null);
            await game.TeleportTo(Arena);
            await game.Toughen();
        }

        public void Strike(Health victim, float share, DamageType type = DamageType.Bullet) => victim.GiveDamage(new DamageInfo
        {
            damage = Scalar.Ceiling(share * victim.MaxHp),
            damageType = type,
            from = game.Player.Transform,
            byItemId = GameItems.Pistol.Id,
            direction = (victim.Transform.Position - game.Position).Normalized,
        });
    }
}
