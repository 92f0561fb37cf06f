/*
 * Measures what frames cost in a crowd seen from a headset, and how far a hand trails its
 * controller. Everyone enters the room, takes a place in the square and starts two things that go
 * on alongside: one shoots, the other turns the head. The first player has sprinted for the lag
 * before that, and now calls up the zombies, records and reports. The others play on until they
 * hear the figures.
 */
using Verdane.Game.Pellam;

namespace Verdane.Scenarios;

/// <summary>
/// A room of players in headsets, in the middle of the town and of its zombies. They look and shoot all round; the first measures it.
/// </summary>
public static class TownFromTheEyes
{
    private const int Zombies = 48;
    private const float SprintSeconds = 3;

    // A look round the square takes half a minute, and the first is not measured.
    private const float LookSpeed = 12;
    private const float WarmUpSeconds = 32;

    public static async Task Play(PlayedGame game)
    {
        FrameRecord.LeaveLastCore();
        await game.MeetInRoom(players: 1);
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        EnemySpawnersController.Instance.DisableAllSpawners();
        // Measured on open ground, before the gun is in hand and the horde is called. The zero of
        // the other players goes nowhere, as Measure runs just for peer 0.
        var lag = game.Peer == 0 ? await Sprint(game) : 0;

        // Peers 0 to 3 stand at 0, 90, 180 and 270 degrees, three units from the middle.
        await game.TeleportTo(TownHorde.Square + Quaternion.FromYaw(game.Peer * 90) * Vector3.Forward * 3);
        BackpackController.Instance.AddItem(GameItems.PistolAmmo, 100_000, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
        await game.TakeInHand(GameItems.Pistol);
        _ = game.Player.StartRoutine(KeepFighting(game.Player.Health));
        _ = game.LookAt(() => Camera.Main!.Transform.Position + Quaternion.FromYaw(Time.Now * LookSpeed) * Vector3.Forward);
        if (game.Peer == 0)
            await Measure(game, lag);
        // The others must stay until then, because Measure voids its figures if the number of
        // players is no longer right.
        while (!game.HasHeard(Figures.Topic))
            await game.Seconds(1);
    }

    private static async Task Measure(PlayedGame game, double lag)
    {
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == game.PlayerCount, timeout: game.Setup.Patience);
        _ = game.Player.StartRoutine(TownHorde.KeepUp(game.Player.Runner, Zombies));
        game.DrawDry();
        await game.Seconds(WarmUpSeconds);
        var costs = await game.RecordFrames(game.Setup.PlaySeconds);
        Assert.True(NetworkPool.Instance.PlayerControllers.Count == game.PlayerCount, "The figures are void: somebody left the room.");
        game.Screenshot("vr-town-fight");
        await game.Frames(2);
        game.Report(
        [
            .. FrameRecord.FiguresOf(costs, game.Setup.PlaySeconds),
            ("hand_lag_cm", lag),
            ("zombies_fighting", TownHorde.Fighting),
            ("memory_step_ns", MemoryPace.MedianStep()),
        ]);
    }

    /// <summary>How far a hand is behind its controller, in centimetres.</summary>
    private static async Task<double> Sprint(PlayedGame game)
    {
        await game.TeleportToOpenGround();
        await game.Seconds(1);
        var start = game.Position;
        var hand = PLMManager.Instance.PlayerController!.RightHand!;
        var lags = new List<float>();
        game.FrameEnded += Note;
        await game.Hold([Key.W, Key.LeftShift], Elapsed(SprintSeconds), timeout: SprintSeconds + 1);
        game.FrameEnded -= Note;
        // Over three seconds this asks for 1.3 to 4 units a second, so a player who got stuck on
        // the way fails.
        Assert.InRange(Vector3.Distance(start, game.Position), 4, 12);
        // The 95th percentile keeps a few odd frames from deciding the figure. A lag of 0.03
        // becomes 3.
        return FrameRecord.Percentile(lags, 95, static lag => lag * 100);

        void Note(FrameCost cost) => lags.Add(Vector3.Distance(hand.Transform.Position, hand.TrackedController!.Position));
    }

    private static Func<bool> Elapsed(float seconds)
    {
        var end = Time.UnscaledNow + seconds;
        return () => Time.UnscaledNow >= end;
    }

    private static IEnumerator<Wait> KeepFighting(Health health)
    {
        while (true)
        {
            TownHorde.Harden(health);

            // A gun that is ready needs nothing.
            Inputs.Keyboard.Press(Key.R);
            Inputs.Mouse.Left.Write(true);
            yield return Wait.Seconds(0.3f);
            // Let go for 0.1 of every 0.4 seconds, so that each turn is a new pull of the trigger.
            Inputs.Mouse.Left.Write(false);
            Inputs.Keyboard.Release(Key.R);
            yield return Wait.Seconds(0.1f);
        }
    }
}
