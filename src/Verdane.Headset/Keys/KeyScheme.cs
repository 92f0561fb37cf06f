namespace Verdane.Headset;

/// <summary>What each key and mouse button has the player do.</summary>
internal sealed class KeyScheme(SimulatedHeadset headset)
{
    private const float DegreesPerPixel = 0.1f;
    private const float AimingShare = 0.8f;
    private const float DuckDepth = 0.6f;

    // Short of the rim, where the stick would have the player run.
    private const float WalkingStick = 0.9f;

    /// <summary>How many frames the player still walks after the stick was let go.</summary>
    private const float FramesToStop = 2;

    private const float MetresPerPixel = 0.0012f;
    private const float PushSpeed = 0.5f;
    private const float DegreesPerNotch = 15;

    /// <summary>How long the hand takes to point at the equipment wheel, in seconds. Before that, it could choose whatever it hung over.</summary>
    private const float ShortestLook = 0.5f;

    private readonly GunKeys gunKeys = new(headset);
    private readonly Stumbling stumbling = new(headset.Head);
    private bool leftWaits;
    private bool rightWaits;
    private bool clickWaits;
    private float wheelWantedUntil;

    public MovedGear Moved { get; } = new();

    private SimulatedHand WalkingHand => UserGameSettings.Settings.isRightControllerMovement ? headset.Right : headset.Left;

    private SimulatedHand WatchHand =>
        UserGameSettings.Settings.isWatchInDominantHand == UserGameSettings.Settings.isRightHandDominant ? headset.Right : headset.Left;

    private SimulatedHand TeleportingHand =>
        PlaySpace.Player?.Inputs.TeleportHandSide == PLMHandSide.Right ? headset.Right : headset.Left;

    /// <summary>The free hand of a player who hangs from the other.</summary>
    private SimulatedHand? Climber =>
        headset.Left.Held is { IsClimbable: true } && headset.Right.Held is null ? headset.Right
        : headset.Right.Held is { IsClimbable: true } && headset.Left.Held is null ? headset.Left : null;

    private SimulatedHand? HandOnHandle => headset.Right.IsOnHandle ? headset.Right : headset.Left.IsOnHandle ? headset.Left : null;

    private static Vector2 Way => new(Axis(Key.A, Key.D), Axis(Key.S, Key.W));

    private static KeyboardDevice Keyboard => Inputs.Keyboard;

    private static MouseDevice Mouse => Inputs.Mouse;

    public void Read(float elapsed)
    {
        // Before the player stands in a world, whatever asks something lies on the window itself.
        var atPanel = Panel.IsOpen || !PlaySpace.IsEntered;

        // What opens does so where the player looks.
        if (atPanel && Mouse.IsCaptured)
            Mouse.MoveTo(Display.Size / 2);
        Mouse.IsCaptured = !atPanel;
        if (atPanel)
            PointAtPanel();

        if (Inputs.Text.IsTyping)
        {
            WalkingHand.StickWish = Vector2.Zero;
            return;
        }

        headset.Left.MenuWish = Keyboard.IsDown(Key.Escape) || Keyboard.WentDown(Key.Escape);
        if (Keyboard.WentDown(Key.Tab))
            wheelWantedUntil = Time.SteadyNow + ShortestLook;
        headset.Main.SecondaryWish = Keyboard.IsDown(Key.Tab) || Time.SteadyNow < wheelWantedUntil;
        headset.Main.Other.StickClickWish = Keyboard.IsDown(Key.V);
        headset.Head.Duck = Keyboard.IsDown(Key.LeftCtrl) ? DuckDepth : 0;
        Walk(elapsed);
        if (atPanel)
        {
            if (PlaySpace.IsVisiting && Keyboard.WentDown(Key.T))
                WalkingHand.Other.Do(Teleporting.AimBeam(WalkingHand.Other, () => Keyboard.IsDown(Key.T), () => Way));
            return;
        }

        UseHands(elapsed);
    }

    private void PointAtPanel()
    {
        leftWaits = rightWaits = clickWaits = false;
        headset.Head.Face(Panel.Surface);

        // In a slow frame a whole click can pass.
        headset.Main.TriggerWish = Mouse.Left.IsDown || Mouse.Left.WentDown ? 1 : 0;

        // A hand that holds something stays closed.
        if (headset.Main.Held is null)
            headset.Main.GripWish = Mouse.Right.IsDown ? 1 : 0;
    }

    private void UseHands(float elapsed)
    {
        if (HandOnHandle is { } onHandle)
        {
            onHandle.Hold.Drag(new Vector3(Mouse.Delta * MetresPerPixel, Axis(Key.S, Key.W) * PushSpeed * elapsed));
            onHandle.Hold.Twist(Mouse.Wheel.Y * DegreesPerNotch);
        }
        else
        {
            Look();
        }

        Use(headset.Main);
        TakeOrPut(headset.Left, Key.Q, ref leftWaits);
        TakeOrPut(headset.Right, Key.E, ref rightWaits);
        if (Keyboard.WentDown(Key.G))
            Throw();
        gunKeys.Read();
        if (Keyboard.WentDown(Key.F))
            UseThing(headset.Main, () => Keyboard.IsDown(Key.F));
        if (Keyboard.WentDown(Key.T))
            TeleportingHand.Do(Teleporting.Aim(TeleportingHand, () => Keyboard.IsDown(Key.T)));
        UseBody(Keyboard.IsDown(Key.Q) ? headset.Left : Keyboard.IsDown(Key.E) ? headset.Right : headset.Main);

        if (Keyboard.WentDown(Key.Digit0))
            WatchHand.Do(Watching.Look(WatchHand, () => Keyboard.IsDown(Key.Digit0)));
    }

    private void Walk(float elapsed)
    {
        if (Keyboard.IsDown(Key.W) && Climber is { IsBusy: false } free)
            free.Climb(() => Keyboard.IsDown(Key.W));

        // Pulled back, it aims a teleport.
        var turning = WalkingHand.Other.StickWish;
        WalkingHand.Other.StickWish = new Vector2(Axis(Key.Left, Key.Right), Keyboard.IsDown(Key.C) ? 1 : MathF.Min(turning.Y, 0));

        // The same keys push and pull a handle, and say where to look after a teleport.
        if (HandOnHandle is not null || (PlaySpace.IsVisiting && Keyboard.IsDown(Key.T)))
        {
            WalkingHand.StickWish = Vector2.Zero;
            return;
        }

        var stick = headset.Head.Steering = Way;
        var reach = Keyboard.Shift ? 1 : WalkingStick;
        if (stick == Vector2.Zero && (headset.Left.StepsTo ?? headset.Right.StepsTo) is { } goal)
        {
            // The stick does not move who has chosen to teleport.
            var way = (headset.Head.Trunk.Inverted * PlaySpace.FromWorld(goal)).Flat;
            if (PlaySpace.Player is { MovementEnabled: false })
                headset.Head.Step(way.Normalized, elapsed);
            else
                (stick, reach) = (new Vector2(way.X, way.Z), MathF.Min(reach, StickFor(way.Length())));
        }

        if (stick != Vector2.Zero && headset.Head.WantedPace == 0 && PlaySpace.Player is { MovementEnabled: false, Teleporter.Enabled: true })
            WalkingHand.Other.Refusal = Refusal.WalkingIsOff;
        if (stumbling.Notices(Way, elapsed))
            WalkingHand.Other.Refusal = Refusal.LowObstacle;
        WalkingHand.StickWish = stick == Vector2.Zero ? stick : stick.Normalized * reach;
        headset.Head.WantedPace = WalkingHand.StickWish.Length();
    }

    /// <summary>How far to push the stick to go no further than this. In slow frames a whole step passes before it can be let go.</summary>
    private static float StickFor(float distance) => PlaySpace.Player is { } player && Time.Delta > 0
        ? distance / (player.MoveSpeed * player.Pace * Time.Delta * FramesToStop)
        : 1;

    private static float Axis(Key back, Key forth) => (Keyboard.IsDown(forth) ? 1 : 0) - (Keyboard.IsDown(back) ? 1 : 0);

    private void Look()
    {
        if (Mouse.Delta != Vector2.Zero)
            headset.Head.Turn(Mouse.Delta * (DegreesPerPixel * SimulatedHead.ViewShare * (headset.Main.IsAiming ? AimingShare : 1)));
    }

    private void Use(SimulatedHand hand)
    {
        hand.IsAiming = Mouse.Right.IsDown;
        hand = Tooling.HandFor(hand);

        // A click that comes too early waits for the hand.
        var (isClicked, isHeldUp) = (Mouse.Left.WentDown || clickWaits, IsHeldUp(hand));
        clickWaits = isClicked && isHeldUp;
        if (isHeldUp)
        {
            // What it shot at is out of reach until it is free.
            if (!hand.IsBusy)
                hand.TriggerWish = 0;
            return;
        }

        if (Tooling.WhatFor(hand) is not null)
        {
            // A finger that stayed on the trigger after a click at something else could press nothing.
            if (!hand.IsBusy)
                hand.TriggerWish = 0;
            if (isClicked)
                Tooling.Use(hand, () => Mouse.Left.IsDown);
        }
        else if (Gear.IsBlade(hand.Held))
        {
            if (isClicked && headset.Sight.IsSoft && Stabbing.Suits(hand))
                hand.Do(Stabbing.Stab(hand, () => Mouse.Left.IsDown));
            else if (isClicked || Mouse.Left.IsDown)
                hand.Swing();
        }
        else if (Wielding.Suits(hand))
        {
            if (isClicked && !hand.IsBusy)
                hand.Do(Wielding.Use(hand, () => Mouse.Left.IsDown));
        }
        else if (!hand.IsBusy)
        {
            hand.TriggerWish = gunKeys.PullsTrigger(hand) ? 1 : 0;
        }
    }

    /// <summary>Whether it is still on its way with food, caught on something, or not ready for the next blow.</summary>
    private static bool IsHeldUp(SimulatedHand hand) =>
        hand.IsComingFree
        || (hand.IsBusy && Gear.IsFood(hand.Wanted))
        || (Gear.IsBlade(hand.Held) && (hand.IsBusy || Time.SteadyNow < hand.NextBlow));

    private static void UseThing(SimulatedHand hand, Func<bool> goesOn)
    {
        if (!Pouring.IsBesideTank(hand.Other))
            hand.Do(Using.Use(hand, goesOn));
        else if (!hand.Other.IsBusy)
            hand.Other.Do(Pouring.Pour(hand.Other, Pouring.CanIn(hand.Other)!, goesOn));
    }

    private void UseBody(SimulatedHand hand)
    {
        for (var number = 0; number <= BodyPlaces.Holsters; number++)
        {
            if (!Keyboard.WentDown(Key.Digit1 + number))
                continue;

            leftWaits = rightWaits = false;
            if (number < BodyPlaces.Holsters)
                hand.UseHolster(Moved.Follow(hand, number));
            else
                Stash(hand, isNamed: Keyboard.IsDown(Key.Q) || Keyboard.IsDown(Key.E));
        }
    }

    /// <summary>
    /// A hand that holds something waits until its key is let go, as that may first be held for a number, which says where the thing goes.
    /// </summary>
    private void TakeOrPut(SimulatedHand hand, Key key, ref bool waits)
    {
        if (Keyboard.WentDown(key))
        {
            waits = hand.Held is not null;
            if (!waits)
                TakeOrPut(hand);
        }

        if (!waits || Keyboard.IsDown(key))
            return;
        waits = false;
        TakeOrPut(hand);
    }

    /// <summary>
    /// What was found goes before what the player brought. Whoever has nothing in hand that stays in the backpack means the weapon.
    /// </summary>
    private static void Stash(SimulatedHand hand, bool isNamed)
    {
        var (held, load) = (hand.Held, hand.Other.Held);
        var isOtherMeant = held is null
            || (!isNamed && !Gear.IsLoot(held) && (Gear.IsLoot(load) || (!Gear.GoesInBackpack(held) && Gear.GoesInBackpack(load))));
        var stashing = isOtherMeant ? hand.Other : hand;
        if (Gear.GoesInBackpack(stashing.Held))
            stashing.Stash();
        else
            HangUp(stashing);
    }

    private static void HangUp(SimulatedHand hand)
    {
        if (BodyPlaces.FindNumberOf(hand.Held) is { } number)
            hand.UseHolster(number - 1);
        else if (Gear.GoesInBackpack(hand.Held))
            hand.Stash();
        else if (hand.Held is not null)
            hand.Refusal = hand.CanLetGo ? Refusal.WrongPlace : Refusal.StaysInHand;
    }

    private void TakeOrPut(SimulatedHand hand)
    {
        if (hand.Held is { } held && headset.Sight.FindSocketFor(held) is { } socket)
            hand.PutInto(socket);
        else if (hand.CanLetGo)
            hand.PutDown();
        else if (hand.Held is not null)
            HangUp(hand);
        else if (headset.Sight.Holder is not null)
            hand.Refusal = Refusal.HeldByFriend;
        else if (headset.Sight is { IsOnBag: true } or { IsOnUsable: true, Thing: null })
            UseThing(headset.Main, () => false);
        else if (Skewering.FoodOn(hand.Other) is { } food && (headset.Sight.Thing ?? food) == food)
            hand.Do(Skewering.TakeOff(hand, food));
        else if (FindMeantFor(hand) is { } thing)
            hand.Take(thing);

        // A door or a chest that is outlined is meant also by who looks just past it.
        else if (PlaySpace.Player?.Get<PlayerInteracter>() is { Offer.Target: DistanceInteractController })
            UseThing(headset.Main, () => false);
        else
            hand.Refusal = headset.Sight.IsOnHoldForOthers() ? Refusal.CannotClimb
                : headset.Sight.IsShortOfUsable ? Refusal.OutOfReach
                : headset.Sight.FindHolderNearby() is not null ? Refusal.HeldByFriend
                : Refusal.NothingToTake;
    }

    private PLMGrabbable? FindMeantFor(SimulatedHand hand) =>
        headset.Sight.Thing ?? hand.LootInView ?? Caught(hand.Other) ?? headset.Sight.FindNearby() ?? Taking.FindPassed(hand.Other)
            ?? Nocked(hand.Other) ?? Named();

    /// <summary>The fish for which the other hand has the rod.</summary>
    private static PLMGrabbable? Caught(SimulatedHand angler) => Fishing.RodIn(angler) is { IsFishing: false } ? Fishing.FindCatch() : null;

    /// <summary>The arrow on the string of a bow, by its front.</summary>
    private static PLMGrabbable? Nocked(SimulatedHand from) => from.Held?.Get<PLMPhysicsBow>()?.Arrow.OrNull()?.ForwardGrabbable;

    /// <summary>What the hands point at from where they rest, over which its name hangs. Of two, the one that the player looks at more.</summary>
    private PLMGrabbable? Named()
    {
        var (left, right) = (Meant(headset.Left), Meant(headset.Right));
        return left is null || right is null ? left ?? right : headset.Sight.IsCloserTo(left, right) ? left : right;

        PLMGrabbable? Meant(SimulatedHand hand) => hand.PointedAt is { } thing && headset.Sight.IsMeant(thing) ? thing : null;
    }

    private void Throw()
    {
        // Whoever has something else in the other hand does not mean the weapon.
        var (main, other) = (headset.Main, headset.Main.Other);
        var isMeant = main.CanLetGo && (!Gear.IsWeapon(main.Held!) || other.Held is not { } load || Gear.IsWeapon(load));
        var hand = isMeant || other.IsHelping || !other.CanLetGo ? main : other;
        if (hand.CanLetGo)
            hand.Throw(headset.Sight.Point);
        else if (hand.Held is not null)
            hand.Refusal = Refusal.StaysInHand;
    }
}
