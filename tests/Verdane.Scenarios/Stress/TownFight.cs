using System.Diagnostics;

namespace Verdane.Scenarios;

/// <summary>The heaviest ordinary scene: a room of players and a horde in the town at night. The first player measures it.</summary>
public static class TownFight
{
    private const int Zombies = 96;
    private const float WarmUpSeconds = 20;

    /// <summary>Early enough in the night that it is still dark when five minutes have passed.</summary>
    private const float Nightfall = 22.5f;

    public static async Task Play(PlayedGame game)
    {
        FrameRecord.LeaveLastCore();
        await game.MeetInRoom(players: 1);
        await game.TeleportTo(TownHorde.Square + Quaternion.FromYaw(game.Peer * 45) * Vector3.Forward * 4);
        await game.DrawPistol(rounds: 100_000);
        _ = game.Player.StartRoutine(KeepFighting(game.Player.Health));
        if (game.Peer == 0)
            await Measure(game);
        while (!game.HasHeard(Figures.Topic))
            await game.Seconds(1);
    }

    internal static IEnumerator<Wait> KeepFighting(Health health)
    {
        while (true)
        {
            TownHorde.Harden(health);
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
        _ = game.Player.StartRoutine(TownHorde.KeepUp(game.Player.Runner, Zombies));
        game.DrawDry();
        await game.Seconds(WarmUpSeconds);

        var collections = GC.CollectionCount(2);
        var costs = await game.RecordFrames(game.Setup.PlaySeconds);
        collections = GC.CollectionCount(2) - collections;

        Assert.True(
            GameManager.Instance.WorldCycle is { HasAuthority: true, IsNight: true }
            && NetworkPool.Instance.PlayerControllers.Count == game.PlayerCount,
            "The figures are void: the room did not stay whole, in the dark and with this player as its master.");

        // One frame is drawn in full, so that the driver's share of the memory counts too.
        game.Window!.Draw();
        game.Screenshot("town-fight");
        await game.Frames(2);
        game.Report(
        [
            .. FrameRecord.FiguresOf(costs, game.Setup.PlaySeconds),
            ("gen2_collections", collections),
            ("memory_mb", Process.GetCurrentProcess().WorkingSet64 >> 20),
            ("zombies_fighting", TownHorde.Fighting),

            // The last, as it takes memory itself.
            ("memory_step_ns", MemoryPace.MedianStep()),
        ]);
    }
}
