using System.Diagnostics;

namespace Verdane.Scenarios.Stress;

/// <summary>The heaviest ordinary scene: a room of players and a horde in the town at night. The first player measures it.</summary>
public static class TownFight
{
    private const int Zombies = 96;
    private const float WarmUpSeconds = 20;
    private const float Midnight = 0.5f;

    private static Vector3 Square => Places.Town.Center;

    public static async Task Play(PlayedGame game)
    {
        await game.MeetInRoom(players: 1);
        await game.TeleportTo(Square + Quaternion.FromYaw(game.Peer * 45) * Vector3.Forward * 4);
        await game.DrawPistol(rounds: 100_000);
        game.Host.Drawing += () => game.Player.Health.MaxHp = game.Player.Health.Hp = 1_000_000;
        _ = KeepFiring(game);
        await (game.Peer == 0 ? Measure(game) : game.Until(() => game.HasHeard(Figures.Topic), timeout: game.Setup.Patience));
    }

    private static async Task KeepFiring(PlayedGame game)
    {
        while (true)
            await game.Hold(Key.K, seconds: 0.3f);
    }

    private static async Task Measure(PlayedGame game)
    {
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == game.PlayerCount, timeout: game.Setup.Patience);
        GameManager.Instance.WorldCycle.CurrentTime = Midnight;
        EnemySpawnersController.Instance.DisableAllSpawners();
        _ = KeepHordeUp(game);
        Display.Quality = QualityLevel.High;
        game.Host.Drawing += new DryDrawing(game.Window!.Renderer).Draw;
        await game.Seconds(WarmUpSeconds);

        var costs = new List<FrameCost>((int)(game.Setup.PlaySeconds * 120));
        var collections = GC.CollectionCount(2);
        game.FrameEnded += costs.Add;
        await game.Seconds(game.Setup.PlaySeconds);
        game.FrameEnded -= costs.Add;
        collections = GC.CollectionCount(2) - collections;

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
            ("zombies_fighting", ZombieManager.Instance.Enemies.Count(enemy => enemy.IsAlive && enemy.Require<Enemy>().IsAggroed)));
    }

    private static double Percentile(List<FrameCost> costs, int percent, Func<FrameCost, double> figure) =>
        costs.Select(figure).Order().ElementAt(costs.Count * percent / 100);

    private static async Task KeepHordeUp(PlayedGame game)
    {
        for (; ; await game.Frames())
        {
            if (ZombieManager.Instance.Enemies.Count(static enemy => enemy.IsAlive) >= Zombies)
                await game.Seconds(0.25f);
            else if (WalkWorld.TryNearest(
                Square + Quaternion.FromYaw(Rng.Range(0f, 360)) * Vector3.Forward * 16,
                radius: 6,
                out var ground))
                new EnemySpawnRecord(Level: 10, Square, ground, Radius: 100) { AggroOnSight = true }
                    .Spawn(game.Player.Runner, EnemyTemplates.Basic.Get<Enemy>());
        }
    }
}
