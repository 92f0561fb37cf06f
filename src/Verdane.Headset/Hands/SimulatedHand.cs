using System.Collections;

namespace Verdane.Headset;

/// <summary>One controller and the hand that holds it. It does one thing at a time, and rests in between.</summary>
public sealed class SimulatedHand
{
    private const float SecondsToIdleness = 3;
    private const float SecondsToEase = 5;
    private const float BladeReturn = 0.45f;

    /// <summary>Further than this from its controller, the game's hand is caught on something.</summary>
    private const float Caught = 0.1f;

    /// <summary>How far the game's hands lag behind their controllers, both together, in seconds.</summary>
    private const float SecondsBehind = 0.045f;

    // Low along the edge of the view.
    private static readonly Vector3 BladeDetour = new(0, -0.05f, 0.06f);

    private readonly ArmMotion arm;
    private readonly Stances stances;
    private readonly Acts acts;
    private Pose previous = Pose.Identity;
    private Stance stance;
    private bool wasGunAside;
    private float idleFor;
    private float atEaseFor;
    private Vector3 velocity;

    internal SimulatedHand(SimulatedHead head, Sight sight, bool isLeft)
    {
        (Head, Sight, IsLeft) = (head, sight, isLeft);
        arm = new ArmMotion(head, isLeft);
        stances = new Stances(this);
        acts = new Acts(() => Rest(wasBusy: true));
        Hold = new Holding(this);
        Rod = new RodHold(this);
        Carry = new CarryHold(this);
        Rest(wasBusy: false);
    }

    public bool IsLeft { get; }

    internal PLMHandSide Side => IsLeft ? PLMHandSide.Left : PLMHandSide.Right;

    public bool IsMain => IsLeft != UserGameSettings.Settings.isRightHandDominant;

    /// <summary>Whether it is in the middle of something.</summary>
    public bool IsBusy => acts.AreRunning;

    /// <summary>Why the last thing that it was asked for came to nothing, or null.</summary>
    public Refusal? Refusal { get; private set; }

    /// <summary>What the game's hand holds.</summary>
    public PLMGrabbable? Held => Grabber?.GrabbedTarget.OrNull();

    /// <summary>Whether it can lay down or throw what it holds. The player's own weapons and tools can only be put away.</summary>
    internal bool CanLetGo => Held is { } held && held.Object.Get<ItemBehavior>()?.ItemData.Has(ItemAttribute.Droppable) != false;

    internal int RefusalCount { get; private set; }

    internal SimulatedHead Head { get; }

    internal Sight Sight { get; }

    /// <summary>Roughly where the forearm comes from, in the world. Coming from the eyes it would hide what the hand does.</summary>
    internal Vector3 Elbow => PlaySpace.ToWorld(Head.Trunk * Mirrored(new Vector3(0.26f, -0.5f, 0)));

    internal SimulatedHand Other { get; set; } = null!;

    internal Holding Hold { get; }

    internal RodHold Rod { get; }

    internal CarryHold Carry { get; }

    internal Fingers Fingers { get; } = new();

    internal XrHand Device => IsLeft ? XrSession.LeftHand : XrSession.RightHand;

    /// <summary>Where the hand is in the space of its controller, which is reported so that the game's hand ends up where the arm has it.</summary>
    private Pose InController
    {
        get
        {
            var offsets = PLMInputManager.Current?.ControllerOffsets;
            var fist = offsets?.GetDeviceOffset(Side)?.Pose ?? Pose.Identity;
            return IsLeft ? fist.Mirrored : fist;
        }
    }

    /// <summary>The game's hand, once the player has one.</summary>
    internal PLMHandGrabber? Grabber => (IsLeft ? PlaySpace.Player?.LeftHand : PlaySpace.Player?.RightHand).OrNull();

    /// <summary>The pixel that it points at while a panel is open.</summary>
    internal Vector2 Cursor { get; set; }

    /// <summary>What it points at from where it is, over which the name hangs.</summary>
    internal PLMGrabbable? PointedAt => Grabber?.ForceGrabber.OrNull()?.HoverTarget.OrNull();

    /// <summary>What the hand points at, if it is loot before the player, who can read its name.</summary>
    internal PLMGrabbable? LootInView => PointedAt is { } thing && Gear.IsLoot(thing) && Sight.IsMeant(thing) ? thing : null;

    /// <summary>What the player means who looks at a thing, at what a hand points at, or just beside something.</summary>
    internal PLMGrabbable? FindMeant() => Sight.Thing ?? LootInView ?? Other.LootInView ?? Sight.FindNearby();

    /// <summary>What the hand would take from afar, and so has to point at for the player to read its name.</summary>
    internal PLMGrabbable? FindOffered()
    {
        var thing = Sight.Thing ?? (PointedAt is { } named && Sight.IsMeant(named) ? named : Sight.FindNearby());
        return thing is not null && Fetching.CanComeFromAfar(thing) ? thing : null;
    }

    /// <summary>Where the hand belongs on what it holds, in the space of that.</summary>
    internal Pose PlaceOnHeld => Grabber!.PoseLocal * Grabber.ModelPose.Inverted;

    /// <summary>In the space of the devices.</summary>
    internal Pose Pose => arm.Now;

    /// <summary>Whether it has had nothing to do for a while, and nothing to take or to point at here.</summary>
    internal bool IsIdle => idleFor > SecondsToIdleness;

    internal bool IsOnHandle => !IsBusy && stance == Stance.Holding;

    /// <summary>Whether the game fetches its hand back from what that was caught on.</summary>
    internal bool IsComingFree => Grabber?.Get<PLMJointHand>() is { IsReturningToController: true };

    internal bool HasArrived => arm.HasArrived;

    internal bool HasGunUp => stances.HasGunUp;

    /// <summary>Whether it has long had nothing to shoot at.</summary>
    internal bool IsAtEase => atEaseFor > SecondsToEase;

    /// <summary>From when its gun is lowered, turned aside to be loaded or just drawn, until it points ahead.</summary>
    internal bool IsGunAside => IsAside(stance) || (wasGunAside && !HasArrived);

    /// <summary>Whether a gun is held up to the eye.</summary>
    internal bool IsAiming { get; set; }

    /// <summary>The gun that is held up to the eye, once the eye can look along it.</summary>
    internal PLMGrabbable? Sighted => stance == Stance.GunAimed && HasArrived && !HasGunUp ? Held : null;

    /// <summary>What this hand cannot quite reach, and the player steps towards.</summary>
    internal Vector3? StepsTo { get; set; }

    /// <summary>From when its weapon does any harm again. Until then a blow would be wasted.</summary>
    internal float NextBlow { get; set; }

    /// <summary>What it reaches for.</summary>
    internal PLMGrabbable? Wanted { get; set; }

    /// <summary>Whether it is on, or on its way to, what the other hand holds. That goes along with a body that leans, and gets no closer.</summary>
    internal bool IsHelping => (Wanted.OrNull() ?? Held) is { } part && Other.Held is { } whole && part.Object.IsInside(whole.Object);

    /// <summary>Whether the other hand reloads the gun in this one, or lights the torch.</summary>
    internal bool IsOffering { get; private set; }

    /// <summary>Whether it is about to press the button of its gun, which has to point well away from whatever the same button would use.</summary>
    internal bool IsPressing { get; set; }

    /// <summary>Until when it holds up its bow for the other hand.</summary>
    internal float RaisesBowUntil { get; set; }

    /// <summary>Whether the other hand draws the bow in this one, or has just loosed it.</summary>
    internal bool IsDrawing => Time.SteadyNow < RaisesBowUntil;

    private bool IsWanted => IsBusy || Held is not null || Fingers.Trigger > 0 || Sight.Thing is not null || Sight.IsOnUsable || Panel.IsOpen
        || Other.IsAiming || Gear.IsLongGun(Other.Held) || (LootInView ?? Other.LootInView) is not null;

    /// <summary>Reaches for a thing and takes it.</summary>
    public void Take(PLMGrabbable thing) => Do(Taking.Take(this, thing));

    /// <summary>Puts what it holds where the player looks.</summary>
    public void PutDown() => Do(PuttingDown.PutDown(this));

    public void Throw(Vector3 target) => Do(Throwing.Throw(this, target));

    /// <summary>Swings the blade or club that it holds through what the player looks at.</summary>
    public void Swing()
    {
        if (Held is not { } held)
            return;
        Do(Gear.IsLong(held) ? Swinging.Swing(this, bladeTurn: 115, pace: 12) : Swinging.Swing(this, bladeTurn: 105, pace: 11));
    }

    /// <summary>Steadies what the other hand holds by its second grip.</summary>
    public void Support(Func<bool> goesOn) => Do(Supporting.Support(this, goesOn));

    /// <summary>Puts what it holds into a holster, by the number of its equipment slot, or draws what is there.</summary>
    public void UseHolster(int number) => Do(Stowing.Use(this, BodyPlaces.Find(number)));

    /// <summary>Lets what it holds drop into the backpack.</summary>
    public void Stash() => Do(Stowing.Stash(this));

    /// <summary>Climbs on from the hold that the other hand has, for as long as it is told to.</summary>
    public void Climb(Func<bool> goesOn) => Do(Climbing.Climb(this, goesOn));

    /// <summary>Fits what it holds into a socket.</summary>
    public void PutInto(PLMSocket socket) => Do(Fitting.PutInto(this, socket));

    /// <summary>Reloads the gun in the other hand: the next movement, and those after it for as long as it is told to go on.</summary>
    public void Reload(Func<bool> goesOn) => Do(Reloading.Reload(this, goesOn));

    /// <summary>Tells the player why it does not do what it was asked for. Null is for what went well after all.</summary>
    internal void Refuse(Refusal? reason)
    {
        Refusal = reason;
        RefusalCount += reason is null ? 0 : 1;
    }

    internal void ClearRefusal() => Refusal = null;

    /// <summary>Has it hold out its gun or torch to the other hand, until the result is disposed of.</summary>
    internal IDisposable Offer()
    {
        IsOffering = true;
        return new Offering(this);
    }

    /// <summary>Drops whatever it was doing, and does this.</summary>
    internal void Do(IEnumerator act)
    {
        Stop();
        (Refusal, Wanted) = (null, null);
        acts.Begin(act);
    }

    internal void Stop()
    {
        if (!IsBusy)
            return;
        acts.BreakOff();
        (Fingers.Trigger, Fingers.Primary, StepsTo) = (0, false, null);
        Rest(wasBusy: true);
    }

    /// <summary>Sets out for a pose in the space of the devices.</summary>
    internal void Go(Func<Pose> goal, float? within = null, bool inSight = false) => arm.Go(goal, within, inSight);

    /// <summary>Follows a goal that is itself on the move, in the space of the devices.</summary>
    /// <param name="paceOfFrame">How much of a frame's way lies behind it after a share of that frame.</param>
    internal void Follow(Func<Pose> goal, Func<float, float> paceOfFrame) => arm.Go(goal, within: 0, paceOfFrame: paceOfFrame);

    /// <summary>Moves to a pose in the space of the devices, and waits until the hand is there.</summary>
    internal IEnumerator Move(Func<Pose> goal, float? within = null, bool inSight = false)
    {
        Go(goal, within, inSight);
        while (!HasArrived)
            yield return null;
    }

    /// <summary>Moves to a pose of the world, and waits until the hand is there.</summary>
    internal IEnumerator Reach(Func<Pose> worldPose, float? within = null, bool inSight = false) =>
        Move(() => PlaySpace.FromWorld(worldPose()), within, inSight);

    /// <summary>
    /// Where the hand is now, for a player who walks on, turns and ducks: it goes along with what the other hand holds if it is at work on
    /// that, and otherwise with the trunk.
    /// </summary>
    /// <param name="shift">How far from there it is to be, in the space of the devices. Asked in every frame.</param>
    internal Func<Pose> Keep(Func<Vector3>? shift = null)
    {
        var isHelping = IsHelping;
        var place = Frame().Inverted * Pose;
        return () =>
        {
            var pose = Frame() * place;
            return shift is null ? pose : pose with { Position = pose.Position + shift() };
        };

        Pose Frame() => isHelping ? Other.Pose : Head.Trunk;
    }

    /// <summary>Where to send this hand for it to meet a place on what the other one holds, which moves on meanwhile.</summary>
    internal Pose Meet(Pose worldPose)
    {
        var pose = PlaySpace.FromWorld(worldPose);
        return pose with { Position = pose.Position + Other.velocity * SecondsBehind };
    }

    /// <summary>What is right for the right hand, mirrored if this is the left one.</summary>
    internal Vector3 Mirrored(Vector3 offset) => IsLeft ? offset with { X = -offset.X } : offset;

    internal Quaternion Mirrored(Quaternion turn) => IsLeft ? turn.Mirrored : turn;

    /// <inheritdoc cref="Stances.Point"/>
    internal Pose PointAtCursor() => stances.Point();

    /// <summary>Whether the hand has less than this left of its way.</summary>
    internal bool IsWithin(float distance) => arm.Remaining <= distance;

    /// <summary>Whether the game's hand can follow where this one goes.</summary>
    internal bool IsFree => Grabber is { } grabber
        && Vector3.Distance(grabber.Transform.Position, PlaySpace.ToWorld(arm.Now.Position)) <= Caught;

    /// <inheritdoc cref="ArmMotion.PaceOfFrame"/>
    internal float PaceOfFrame(float time) => arm.PaceOfFrame(time);

    internal bool Reaches(Vector3 worldPoint) => arm.Reaches(PlaySpace.FromWorld(worldPoint));

    /// <summary>Has it bring up its gun.</summary>
    internal void Rouse() => atEaseFor = 0;

    internal void Update(float elapsed)
    {
        acts.Advance();
        stances.Update(elapsed);
        idleFor = IsWanted ? 0 : idleFor + elapsed;
        atEaseFor = IsBusy || Other.IsBusy || IsAiming || !Gear.IsGun(Held) || Danger.IsNear(Sight) ? 0 : atEaseFor + elapsed;
        if (!IsBusy && stances.Wanted != stance)
            Rest(wasBusy: false);

        var before = arm.Now.Position;
        arm.Update(elapsed, leans: !IsHelping);
        velocity = elapsed > 0 ? (arm.Now.Position - before) / elapsed : Vector3.Zero;
        Device.Report(ref previous, arm.Now * InController.Inverted, elapsed);
        Fingers.Press(Device, isPointing: stance == Stance.Pointing, isHolding: Held is not null, elapsed);
    }

    private static bool IsAside(Stance stance) => stance is Stance.GunOffered or Stance.GunLowered;

    private static bool IsUp(Stance stance) => stance is Stance.GunReady or Stance.GunAimed;

    private void Rest(bool wasBusy)
    {
        if (Held is null || !wasBusy)
            Carry.Receive();
        if (Held is null)
            Hold.LetGo();
        Wanted = null;
        var wasUp = !wasBusy && !IsGunAside && IsUp(stance);
        stance = stances.Wanted;
        wasGunAside = !wasUp && IsUp(stance);

        // A blade on its straight way back across the body would pass right before the eyes.
        var isAcross = (Head.Trunk.Inverted * Pose.Position).X < 0 != IsLeft;
        var isReturning = stance == Stance.BladeReady && isAcross;
        arm.Go(stances.Find, isReturning ? BladeReturn : stances.SecondsInto(stance), via: isReturning ? BladeDetour : default);
    }

    private sealed class Offering(SimulatedHand hand) : IDisposable
    {
        public void Dispose() => hand.IsOffering = false;
    }
}
