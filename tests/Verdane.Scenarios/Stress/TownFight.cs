using System.Diagnostics;

namespace Verdane.Scenarios.Stress;

/// <summary>The heaviest ordinary scene: a room of players and a horde in the town at night. The first player measures it.</summary>
public static class TownFight
{
    public const string FiguresTopic = "figures";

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
        await (game.Peer == 0 ? Measure(game) : game.Until(() => game.HasHeard(FiguresTopic), timeout: game.Setup.Patience));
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

        // Each frame works out its draw list. Only the last is drawn, since a software driver would slow the room to a crawl.
        var view = new CameraView();
        game.Host.Drawing += () => view.Look(Camera.Main!, QualityProfile.Of(QualityLevel.High));
        await game.Seconds(WarmUpSeconds);

        var costs = new List<FrameCost>((int)(game.Setup.PlaySeconds * 120));
        var collections = GC.CollectionCount(2);
        game.FrameEnded += costs.Add;
        await game.Seconds(game.Setup.PlaySeconds);
        game.FrameEnded -= costs.Add;

        var times = costs.Select(cost => cost.Milliseconds).Order().ToList();
        List<(string Name, double Value)> figures =
        [
            ("frame_ms", times[times.Count / 2]),
            ("frame_p99_ms", times[times.Count * 99 / 100]),
            ("alloc_bytes_per_frame", costs.Average(cost => cost.AllocatedBytes)),
            ("gen2_collections", GC.CollectionCount(2) - collections),
            ("memory_mb", Process.GetCurrentProcess().WorkingSet64 >> 20),
        ];
        game.Window!.Draw();
        figures.Add(("draw_calls", RenderStats.Last.DrawCalls));
        game.Screenshot("town-fight");
        await game.Frames(2);
        game.Tell(
            FiguresTopic,
            string.Join('\n', figures.Select(figure => FormattableString.Invariant($"{figure.Name} {figure.Value:0.###}"))));
    }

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
