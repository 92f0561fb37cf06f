using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>What each key and mouse button has the player do.</summary>
internal sealed class KeyScheme(SimulatedHeadset headset)
{
    private const float DegreesPerPixel = 0.1f;
    private const float AimingShare = 0.8f;
    private const float DuckDepth = 0.6f;
    private const float MetresPerPixel = 0.0012f;
    private const float PushSpeed = 0.5f;
    private const float DegreesPerNotch = 15;

    /// <summary>How long the hand takes to point at the equipment wheel, in seconds. Before that, it could choose whatever it hung over.</summary>
    private const float ShortestLook = 0.5f;

    /// <summary>How long a hand closes at least on what it takes out of the backpack.</summary>
    private const float SecondsToTake = 0.2f;

    private readonly WalkKeys walkKeys = new(headset);
    private readonly HandKeys handKeys = new(headset);
    private readonly GunKeys gunKeys = new(headset);
    private bool clickWaits;
    private float wheelWantedUntil;
    private bool isTaking;
    private float takesUntil;

    public MovedGear Moved => handKeys.Moved;

    /// <summary>Whether the player does without the dot, the ring and the names of the keys.</summary>
    public bool HidesSigns { get; private set; }

    private SimulatedHand WatchHand =>
        UserGameSettings.Settings.isWatchInDominantHand == UserGameSettings.Settings.isRightHandDominant ? headset.Right : headset.Left;

    private SimulatedHand TeleportingHand =>
        PlaySpace.Player?.Inputs.TeleportHandSide == PLMHandSide.Right ? headset.Right : headset.Left;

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
            walkKeys.Hand.Fingers.Stick = Vector2.Zero;
            return;
        }

        HidesSigns ^= Keyboard.WentDown(Key.H);
        headset.Left.Fingers.Menu = Keyboard.IsDown(Key.Escape) || Keyboard.WentDown(Key.Escape);
        if (Keyboard.WentDown(Key.Tab))
            wheelWantedUntil = Time.SteadyNow + ShortestLook;
        headset.Main.Fingers.Secondary = Keyboard.IsDown(Key.Tab) || Time.SteadyNow < wheelWantedUntil;
        headset.Main.Other.Fingers.StickClick = Keyboard.IsDown(Key.V);
        headset.Head.Duck = Keyboard.IsDown(Key.LeftCtrl) ? DuckDepth : 0;
        walkKeys.Read(elapsed);
        if (atPanel)
        {
            if (PlaySpace.IsVisiting && Keyboard.WentDown(Key.T))
                walkKeys.Hand.Other.Do(Teleporting.AimBeam(walkKeys.Hand.Other, () => Keyboard.IsDown(Key.T), () => WalkKeys.Way));
            return;
        }

        UseHands(elapsed);
    }

    private void PointAtPanel()
    {
        handKeys.Forget();
        clickWaits = false;

        // Whoever opens a page on their way to something stays there to read, and wants the hand for that.
        foreach (var hand in (ReadOnlySpan<SimulatedHand>)[headset.Left, headset.Right])
        {
            if (hand.StepsTo is not null)
                hand.Stop();
        }

        headset.Head.Face(Panel.Surface, Panel.FurthestAside);

        // The mouse may be on its way to the next button before the finger has done with this one.
        if (Mouse.Left.IsDown || !(headset.Main.Fingers.ArePulling || Panel.IsPressedBy(headset.Main.Side)))
            headset.Main.Cursor = Mouse.Position;

        // In a slow frame a whole click can pass.
        headset.Main.Fingers.Trigger = Mouse.Left.IsDown || Mouse.Left.WentDown ? 1 : 0;

        Squeeze(headset.Main);
    }

    /// <summary>
    /// A hand that holds something stays closed. Only for something else in the backpack it opens, and closes again. It closes all the way,
    /// however short the click and however slow the frames are.
    /// </summary>
    private void Squeeze(SimulatedHand hand)
    {
        if (Mouse.Right.WentDown && VRGripItemEquip.FindCell(hand.Side) is { } cell)
        {
            if (Picking.Suits(hand.Other, cell))
            {
                hand.Other.Do(Picking.Pick(hand.Other));
                return;
            }

            (isTaking, takesUntil) = (true, Time.SteadyNow + SecondsToTake);
            if (hand.Held is not null)
            {
                hand.Fingers.Open();
                return;
            }
        }

        if (hand.Held is null || isTaking)
            hand.Fingers.Grip = Mouse.Right.IsDown || isTaking ? 1 : 0;
        isTaking &= Time.SteadyNow < takesUntil || !hand.Fingers.AreClosed;
    }

    private void UseHands(float elapsed)
    {
        isTaking = false;
        if (headset.HandOnHandle is { } onHandle)
        {
            onHandle.Hold.Drag(new Vector3(Mouse.Delta * MetresPerPixel, WalkKeys.Way.Y * PushSpeed * elapsed));
            onHandle.Hold.Twist(Mouse.Wheel.Y * DegreesPerNotch);
        }
        else
        {
            Look();
        }

        Use(headset.Main);
        handKeys.TakeOrPut();
        gunKeys.Read();
        handKeys.UseOrStow();
        if (Keyboard.WentDown(Key.T))
            TeleportingHand.Do(Teleporting.Aim(TeleportingHand, () => Keyboard.IsDown(Key.T)));
        if (Keyboard.WentDown(Key.Digit0))
            WatchHand.Do(Watching.Look(WatchHand, () => Keyboard.IsDown(Key.Digit0)));
    }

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

        // What it shot at is out of reach meanwhile, and a finger that stayed on the trigger could press nothing else.
        if (!hand.IsBusy && (isHeldUp || Tooling.WhatFor(hand) is not null))
            hand.Fingers.Trigger = 0;
        if (!isHeldUp)
            Click(hand, isClicked);
    }

    private void Click(SimulatedHand hand, bool isClicked)
    {
        if (Tooling.WhatFor(hand) is not null)
        {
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
            hand.Fingers.Trigger = gunKeys.PullsTrigger(hand) ? 1 : 0;
        }
    }

    /// <summary>Whether it is still on its way with food, caught on something, or not ready for the next blow.</summary>
    private static bool IsHeldUp(SimulatedHand hand) =>
        hand.IsComingFree
        || (hand.IsBusy && Gear.IsFood(hand.Wanted))
        || (Gear.IsBlade(hand.Held) && (hand.IsBusy || Time.SteadyNow < hand.NextBlow));
}
