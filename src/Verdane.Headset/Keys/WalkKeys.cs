namespace Verdane.Headset;

/// <summary>Has the player walk, turn and climb.</summary>
internal sealed class WalkKeys(SimulatedHeadset headset)
{
    // Short of the rim, where the stick would have the player run.
    private const float WalkingStick = 0.9f;

    /// <summary>How many frames the player still walks after the stick was let go.</summary>
    private const float FramesToStop = 2;

    private readonly Stumbling stumbling = new(headset.Head);

    /// <summary>To the right and ahead.</summary>
    public static Vector2 Way => new(Axis(Key.A, Key.D), Axis(Key.S, Key.W));

    /// <summary>The hand whose stick has the player walk.</summary>
    public SimulatedHand Hand => UserGameSettings.Settings.isRightControllerMovement ? headset.Right : headset.Left;

    /// <summary>The free hand of a player who hangs from the other.</summary>
    private SimulatedHand? Climber =>
        headset.Left.Held is { IsClimbable: true } && headset.Right.Held is null ? headset.Right
        : headset.Right.Held is { IsClimbable: true } && headset.Left.Held is null ? headset.Left : null;

    private static float FurthestStick => Keyboard.Shift ? 1 : WalkingStick;

    private static KeyboardDevice Keyboard => Inputs.Keyboard;

    public void Read(float elapsed)
    {
        if (Keyboard.IsDown(Key.W) && Climber is { IsBusy: false } free)
            free.Climb(() => Keyboard.IsDown(Key.W));

        // Pulled back, it aims a teleport.
        var turning = Hand.Other.Fingers.Stick;
        Hand.Other.Fingers.Stick = new Vector2(Axis(Key.Left, Key.Right), IsPushed(Key.C) ? 1 : MathF.Min(turning.Y, 0));

        // The same keys push and pull a handle, and say where to look after a teleport.
        if (headset.HandOnHandle is not null || (PlaySpace.IsVisiting && Keyboard.IsDown(Key.T)))
        {
            Hand.Fingers.Stick = Vector2.Zero;
            return;
        }

        headset.Head.Steering = Way;
        var stick = Way == Vector2.Zero ? FollowHand(elapsed) : Way.Normalized * FurthestStick;
        if (stick != Vector2.Zero && headset.Head.WantedPace == 0 && PlaySpace.Player is { MovementEnabled: false, Teleporter.Enabled: true })
            Hand.Other.Refuse(Refusal.WalkingIsOff);
        if (stumbling.Notices(Way, elapsed))
            Hand.Other.Refuse(Refusal.LowObstacle);
        Hand.Fingers.Stick = stick;
        headset.Head.WantedPace = stick.Length();
    }

    /// <summary>How far to push the stick to go no further than this. In slow frames a whole step passes before it can be let go.</summary>
    private static float StickFor(float distance) => PlaySpace.Player is { } player && Time.Delta > 0
        ? distance / (player.MoveSpeed * player.Pace * Time.Delta * FramesToStop)
        : 1;

    private static float Axis(Key back, Key forth) => (IsPushed(forth) ? 1 : 0) - (IsPushed(back) ? 1 : 0);

    /// <summary>In a slow frame a whole tap can pass.</summary>
    private static bool IsPushed(Key key) => Keyboard.IsDown(key) || Keyboard.WentDown(key);

    /// <summary>Where the stick is pushed for a hand that cannot quite reach something. It does not move who has chosen to teleport.</summary>
    private Vector2 FollowHand(float elapsed)
    {
        if ((headset.Left.StepsTo ?? headset.Right.StepsTo) is not { } goal)
            return Vector2.Zero;

        var way = (headset.Head.Trunk.Inverted * PlaySpace.FromWorld(goal)).Flat;
        if (PlaySpace.Player is not { MovementEnabled: false })
            return way.XZ.Normalized * MathF.Min(FurthestStick, StickFor(way.Length()));

        headset.Head.Step(way.Normalized, elapsed);
        return Vector2.Zero;
    }
}
