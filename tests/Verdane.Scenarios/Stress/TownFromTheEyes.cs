using Verdane.Game.Pellam;

namespace Verdane.Scenarios.Stress;

/// <summary>One player in a headset, in the middle of the town and of a few dozen zombies, who looks and shoots all round.</summary>
public static class TownFromTheEyes
{
    private const int Zombies = 24;
    private const float WarmUpSeconds = 15;
    private const float SprintSeconds = 3;

    // A look round the square takes half a minute.
    private const float LookSpeed = 12;

    public static async Task Play(PlayedGame game)
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        EnemySpawnersController.Instance.DisableAllSpawners();
        var lag = await Sprint(game);

        await game.TeleportTo(TownHorde.Square);
        BackpackController.Instance.AddItem(GameItems.PistolAmmo, 100_000, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
        await game.TakeInHand(GameItems.Pistol);
        _ = game.Player.StartRoutine(KeepFighting(game.Player.Health));
        _ = game.Player.StartRoutine(TownHorde.KeepUp(game.Player.Runner, Zombies));
        _ = game.LookAt(() => Camera.Main!.Transform.Position + Quaternion.FromYaw(Time.Now * LookSpeed) * Vector3.Forward);
        game.DrawDry();
        await game.Seconds(WarmUpSeconds);
        var costs = await game.RecordFrames(game.Setup.PlaySeconds);
        game.Screenshot("vr-town-fight");
        await game.Frames(2);
        game.Report([.. FrameRecord.FiguresOf(costs), ("hand_lag_cm", lag), ("zombies_fighting", TownHorde.Fighting)]);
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
        Assert.InRange(Vector3.Distance(start, game.Position), 7, 12);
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
            Inputs.Mouse.Left.Write(false);
            Inputs.Keyboard.Release(Key.R);
            yield return Wait.Seconds(0.1f);
        }
    }
}
