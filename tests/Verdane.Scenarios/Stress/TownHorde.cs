namespace Verdane.Scenarios;

/// <summary>Zombies that come at the players in the town's square, and are replaced as they fall.</summary>
internal static class TownHorde
{
    public static Vector3 Square => Places.Town.Center;

    public static int Fighting => ZombieManager.Instance.Enemies.Count(static enemy => enemy.IsAlive && enemy.Require<Enemy>().IsAggroed);

    public static IEnumerator<Wait> KeepUp(NetRunner runner, int count)
    {
        while (true)
        {
            var spot = Square + Quaternion.FromYaw(Rng.Range(0f, 360)) * Vector3.Forward * 16;
            if (Fighting < count && WalkWorld.TryNearest(spot, radius: 6, out var ground))
            {
                new EnemySpawnRecord(Level: 10, Square, ground, Radius: 100) { AggroOnSight = true }
                    .Spawn(runner, EnemyTemplates.Basic.Get<Enemy>())
                    .aggroController.AggroWithEvents(Rng.Pick(NetworkPool.Instance.PlayerControllers).AggroTarget);
            }

            yield return Wait.Seconds(0.05f);
        }
    }

    /// <summary>Has friends meet in a room, and stand in a ring about the square until all are there.</summary>
    public static async Task AwaitWithFriends(PlayedGame game, float distance)
    {
        await game.MeetInRoom(players: 1);
        EnemySteps.Quieten();
        await game.TeleportTo(Square + Quaternion.FromYaw(360f / game.PlayerCount * game.Peer) * Vector3.Forward * distance);
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == game.PlayerCount, game.Setup.Patience);
    }

    /// <summary>Has a player survive it.</summary>
    public static void Harden(Health health)
    {
        const int hardiness = 90_000;
        if (health.Hp < hardiness / 2)
            health.Hp = health.MaxHp = hardiness;
    }
}
