using System.Diagnostics;

namespace Verdane.Scenarios.Stress;

/// <summary>The heaviest ordinary scene: a room of players and a horde in the town at night. The first player measures it.</summary>
public static class TownFight
{
    private const int Zombies = 96;
    private const int Hardiness = 90_000;
    private const float WarmUpSeconds = 20;

    /// <summary>Early enough in the night that it is still dark when five minutes have passed.</summary>
    private const float Nightfall = 22.5f;

    private static Vector3 Square => Places.Town.Center;

    public static async Task Play(PlayedGame game)
    {
        await game.MeetInRoom(players: 1);
        await game.TeleportTo(Square + Quaternion.FromYaw(game.Peer * 45) * Vector3.Forward * 4);
        await game.DrawPistol(rounds: 100_000);
        _ = game.Player.StartRoutine(KeepFighting(game.Player.Health));
        if (game.Peer == 0)
            await Measure(game);
        while (!game.HasHeard(Figures.Topic))
            await game.Seconds(1);
    }

    private static IEnumerator<Wait> KeepFighting(Health health)
    {
        while (true)
        {
            if (health.Hp < Hardiness / 2)
                health.Hp = health.MaxHp = Hardiness;

            Inputs.Keyboard.Press(Key.K);
            yield return Wait.Seconds(0.3f);
            Inputs.Keyboard.Release(Key.K);
            yield return Wait.Frame;
        }
    }

    private static async Task Measure(PlayedGame game)
    {
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == game.PlayerCount, timeout: game.Setup.Patience);
        GameManager.Instance.WorldCycle.CurrentTime = Nightfall;
        EnemySpawnersController.Instance.DisableAllSpawners();
        _ = game.Player.StartRoutine(KeepHordeUp(game.Player.Runner));
        Display.Quality = QualityLevel.High;
        game.Host.Drawing += new DryDrawing(game.Window!.Renderer).Draw;
        await game.Seconds(WarmUpSeconds);

        var costs = new List<FrameCost>((int)(game.Setup.PlaySeconds * 120));
        var collections = GC.CollectionCount(2);
        game.FrameEnded += costs.Add;
        await game.Seconds(game.Setup.PlaySeconds);
        game.FrameEnded -= costs.Add;
        collections = GC.CollectionCount(2) - collections;

        Assert.True(
            GameManager.Instance.WorldCycle is { HasAuthority: true, IsNight: true }
            && NetworkPool.Instance.PlayerControllers.Count == game.PlayerCount,
            "The figures are void: the room did not stay whole, in the dark and with this player as its master.");

        // One frame is drawn in full, so that the driver's share of the memory counts too.
        game.Window.Draw();
        game.Screenshot("town-fight");
        await game.Frames(2);
        game.Report(
            ("frame_ms", Percentile(costs, 50, cost => cost.Milliseconds)),
            ("frame_p99_ms", Percentile(costs, 99, cost => cost.Milliseconds)),
            ("alloc_bytes_per_frame", costs.Average(cost => cost.AllocatedBytes)),
            ("gen2_collections", collections),
            ("draw_calls", costs.Max(cost => cost.DrawCalls)),
            ("memory_mb", Process.GetCurrentProcess().WorkingSet64 >> 20),
            ("zombies_fighting", CountFighting()));
    }

    private static double Percentile(List<FrameCost> costs, int percent, Func<FrameCost, double> figure) =>
        costs.Select(figure).Order().ElementAt(costs.Count * percent / 100);

    private static IEnumerator<Wait> KeepHordeUp(NetRunner runner)
    {
        while (true)
        {
            var spot = Square + Quaternion.FromYaw(Rng.Range(0f, 360)) * Vector3.Forward * 16;
            if (CountFighting() < Zombies && WalkWorld.TryNearest(spot, radius: 6, out var ground))
            {
                new EnemySpawnRecord(Level: 10, Square, ground, Radius: 100) { AggroOnSight = true }
                    .Spawn(runner, EnemyTemplates.Basic.Get<Enemy>())
                    .aggroController.AggroWithEvents(Rng.Pick(NetworkPool.Instance.PlayerControllers).AggroTarget);
            }

            yield return Wait.Seconds(0.05f);
        }
    }

    private static int CountFighting() =>
        ZombieManager.Instance.Enemies.Count(static enemy => enemy.IsAlive && enemy.Require<Enemy>().IsAggroed);
}
