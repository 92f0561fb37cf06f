namespace Verdane.Headset;

/// <summary>Where a hand rests, in metres to the right, up and forward of the eyes, mirrored for the left hand.</summary>
internal sealed class Stances(SimulatedHand hand)
{
    private const float AwayFromBoard = 60;
    private const float RoomToPoint = 0.25f;
    private const float Handful = 0.1f;
    private const float LowestUnderPanel = 0.35f;
    private const float FurthestIn = 0.3f;
    private const float DrawingPace = 1.5f;
    private const float SwingReach = 0.13f;
    private const float FullDuck = 0.5f;
    private const float SecondsToTurnAway = 0.1f;
    private const float SecondsToClear = 0.25f;
    private const float FurthestWrist = 60;

    /// <summary>In degrees a second.</summary>
    private const float WristPace = 240;

    private static readonly Vector3 Empty = new(0.20f, -0.24f, 0.42f);
    private static readonly Vector3 BySide = new(0.26f, -0.84f, 0.08f);
    private static readonly Vector3 OnKnee = new(0.20f, -0.45f, 0.36f);
    private static readonly Vector3 Carrying = new(0.17f, -0.16f, 0.42f);

    // What hangs from its handle would hide what is before the player.
    private static readonly Vector3 CarryingLow = new(0.26f, -0.29f, 0.4f);
    private static readonly Vector3 BladeReady = new(0.25f, -0.21f, 0.44f);

    /// <summary>As far as it gives way to a wall or a car beside the player, on which it would be caught.</summary>
    private static readonly Vector3 BladeClear = new(-0.12f, -0.24f, 0.4f);
    private static readonly Vector3 TorchRaised = new(0.36f, -0.38f, 0.46f);
    private static readonly Vector3 TorchAside = new(0.5f, -0.45f, 0.4f);
    private static readonly Vector3 TorchOffered = new(0.16f, -0.5f, 0.4f);
    private static readonly Vector3 PistolReady = new(0.17f, -0.25f, 0.4f);
    private static readonly Vector3 LongGunReady = new(0.12f, -0.20f, 0.30f);
    private static readonly Vector3 PistolLowered = new(0.17f, -0.29f, 0.42f);
    private static readonly Vector3 LongGunLowered = new(0.16f, -0.33f, 0.3f);
    private static readonly Vector3 PistolOffered = new(0.10f, -0.10f, 0.42f);

    // The arm that shuts its cylinder reaches over it, and would hide everything.
    private static readonly Vector3 RevolverOffered = new(0.12f, -0.23f, 0.42f);
    private static readonly Vector3 LongGunOffered = new(0.14f, -0.23f, 0.37f);
    private static readonly Vector3 AtPanel = new(0.18f, -0.34f, 0.36f);

    // Whatever the pointing hand holds is below the view there, and hides nothing of the board.
    private static readonly Vector3 FromHip = new(0.34f, -0.75f, 0.1f);

    // Thumbs lean in and the fingers point a little up, as hands do that hang before the body.
    private static readonly Quaternion Relaxed = Quaternion.FromEuler(-12, -14, 18);

    // Beside a board it points at nothing, or its beam would lie across what the other hand is to press.
    private static readonly Quaternion Lowered = Quaternion.FromEuler(60, -14, 18);

    // Across the body, and not at anybody's feet. No further off the line of sight than a gun may be that is to use something.
    private static readonly Quaternion MuzzleDown = Quaternion.FromEuler(42, -22, 0);

    // The stock of a long gun would come up before the view.
    private static readonly Quaternion MuzzleAside = Quaternion.FromEuler(8, -38, 0);

    // A long tool in a hand that points would stand before the board.
    private static readonly Quaternion ToolAside = Quaternion.FromEuler(0, 0, -90);

    private readonly GunHold gun = new(hand);
    private readonly BowHold bow = new(hand);

    private float drawnIn;
    private float turnedAway;
    private float bladeCleared;

    /// <summary>How an empty hand is turned, as seen from the chest.</summary>
    private Quaternion wrist = hand.Mirrored(Relaxed);

    public Stance Wanted
    {
        get
        {
            if (Panel.IsOpen && hand.IsMain)
                return Stance.Pointing;
            if (hand.Held is not { } held)
                return hand.IsIdle || IsOtherTakingAim ? Stance.Hanging : Stance.Empty;
            if (Gear.IsGun(held))
                return hand.IsOffering ? Stance.GunOffered : hand.IsAiming ? Stance.GunAimed : hand.IsAtEase ? Stance.GunLowered : Stance.GunReady;
            if (Gear.IsBlade(held))
                return Stance.BladeReady;
            if (Gear.IsBow(held))
                return hand.IsDrawing ? Stance.BowRaised : Stance.Bow;
            if (Gear.IsTorch(held))
                return hand.IsOffering ? Stance.TorchOffered : Stance.TorchRaised;
            if (RodHold.IsRod(held))
                return Stance.RodReady;
            return held.IsFixture ? Stance.Holding : Stance.Carrying;
        }
    }

    /// <summary>Whether the hand has put up its gun for want of room, which leaves nothing to steady.</summary>
    public bool HasGunUp => gun.IsUpright && Gear.IsGun(hand.Held);

    /// <summary>A pistol takes one hand, and what the other pointed at would be ringed right before its sights.</summary>
    private bool IsOtherTakingAim => hand.Other is { IsAiming: true, Held: var gun } && Gear.IsGun(gun) && !Gear.IsLongGun(gun);

    /// <summary>How fast the hand takes up a stance; null leaves it to the distance.</summary>
    public float? SecondsInto(Stance stance) => stance switch
    {
        Stance.GunAimed or Stance.GunReady => 0.25f,
        Stance.GunLowered => 0.6f,

        // A click on a board that has just opened must not find the hand on its way there.
        Stance.Pointing => 0.3f,
        _ => null,
    };

    /// <summary>
    /// Draws an empty hand in before a wall or an open door, which it would push, and turns it to what it would take. Keeps a blade clear of
    /// what is beside the player, and turns a long gun away whose button is needed.
    /// </summary>
    public void Update(float elapsed)
    {
        var isWall = MathF.Abs(hand.Sight.Normal.Y) < 0.5f;
        var room = Vector3.Distance(hand.Head.LineOfSight.Origin, hand.Sight.Point) - Pointing.RoomForFingers;
        drawnIn = Scalar.Approach(drawnIn, isWall ? Scalar.Clamp(Empty.Z - room, 0, FurthestIn) : 0, elapsed * DrawingPace);
        turnedAway = Scalar.Approach(turnedAway, hand.IsPressing ? 1 : 0, elapsed / SecondsToTurnAway);
        bladeCleared = Scalar.Approach(bladeCleared, Wanted == Stance.BladeReady ? FindRoomForBlade() : 0, elapsed / SecondsToClear);
        wrist = Quaternion.Approach(wrist, TurnToThing(), elapsed * WristPace);
    }

    /// <summary>In the space of the devices.</summary>
    public Pose Find() => Wanted switch
    {
        Stance.Pointing => Point(),
        Stance.Carrying when Panel.IsOpen => new Pose(PlaceOf(BeforePanel + Vector3.Down * HeightAboveFist), hand.Carry.Turn),
        Stance.Carrying => new Pose(PlaceOf(IsHanging ? CarryingLow : Carrying), hand.Carry.Turn),
        Stance.Holding => hand.Hold.Find(),
        Stance.BladeReady => HoldBlade(bladeCleared),
        Stance.TorchRaised when Panel.IsOpen => HoldTorch(TorchAside, -30, AwayFromBoard),
        Stance.TorchRaised => HoldTorch(TorchRaised, -8),
        Stance.TorchOffered => HoldTorch(TorchOffered, 12),
        Stance.Bow or Stance.BowRaised => bow.Find(),
        Stance.RodReady => hand.Rod.Find(),
        Stance.GunReady => gun.Aim(PlaceOf(gun.IsLong ? LongGunReady : PistolReady)),
        Stance.GunLowered => hand.Head.Chest * new Pose(
            hand.Mirrored(gun.IsLong ? LongGunLowered : PistolLowered),
            hand.Mirrored(gun.IsLong ? MuzzleAside : MuzzleDown) * gun.ToBarrel),
        Stance.GunOffered when gun.IsLong => Offer(LongGunOffered, Quaternion.FromEuler(-22, Scalar.Mix(-38, -60, turnedAway), -25)),
        Stance.GunOffered => Offer(Gear.IsRevolver(hand.Held) ? RevolverOffered : PistolOffered, Quaternion.FromEuler(-25, -60, -35)),
        Stance.GunAimed => gun.Aim(hand.Head.Eyes * gun.BeforeTheEye),
        Stance.Hanging => Hang(),
        _ when Panel.IsOpen => hand.Head.Chest * new Pose(hand.Mirrored(BeforePanel), hand.Mirrored(Lowered)),
        _ => hand.Head.Chest * new Pose(AtRest, wrist),
    };

    /// <summary>A board that stands close, for want of room, is pointed at from closer still.</summary>
    private static Vector3 BeforePanel => AtPanel with { Z = MathF.Min(AtPanel.Z, Panel.Distance - RoomToPoint) };

    /// <summary>By how much more than a handful the thing sticks out on top, and would stand before the board.</summary>
    private float HeightAboveFist =>
        Scalar.Clamp(hand.Held!.ModelBounds.Max.Y - hand.Grabber!.Transform.Position.Y - Handful, 0, LowestUnderPanel);

    private Vector3 AtRest => hand.Mirrored(Empty + Vector3.Back * drawnIn);

    private bool IsHanging => hand.Held is { } held && Gear.Hangs(held, hand.PlaceOnHeld);

    /// <summary>The name of what a hand points at hangs over it, and must not hang over a neighbour of what the hand would take.</summary>
    private Quaternion TurnToThing()
    {
        var relaxed = hand.Mirrored(Relaxed);
        if (Wanted != Stance.Empty || Panel.IsOpen || hand.FindOffered() is not { } thing)
            return relaxed;
        var way = hand.Head.Chest.Inverted * PlaySpace.FromWorld(thing.Transform.Position) - AtRest;
        return Quaternion.Approach(relaxed, Quaternion.Between(relaxed * Vector3.Forward, way) * relaxed, FurthestWrist);
    }

    /// <summary>Fingers down and thumb ahead, swinging with the legs; whoever is down on their heels rests it on a knee.</summary>
    private Pose Hang()
    {
        var duck = Scalar.Clamp01(-hand.Head.Bent.Y / FullDuck);
        var swing = Vector3.Forward * (hand.Head.ArmSwing * SwingReach * (hand.IsLeft ? -1 : 1));
        var turn = Quaternion.FromEuler(Scalar.Mix(72, 10, duck), -8, 0);
        return hand.Head.Trunk * new Pose(hand.Mirrored(Vector3.Mix(BySide + swing, OnKnee, duck)), hand.Mirrored(turn));
    }

    /// <summary>Where it points at the pixel of its cursor on a panel.</summary>
    public Pose Point()
    {
        var pose = Panel.PointFrom(PlaceOf(hand.Held is null ? BeforePanel : FromHip), hand.Cursor);
        return hand.Held is { } held && RodHold.IsRod(held) ? pose with { Rotation = pose.Rotation * hand.Mirrored(ToolAside) } : pose;
    }

    private Pose HoldTorch(Vector3 place, float lean, float turn = 0) =>
        hand.Head.Trunk * new Pose(hand.Mirrored(place), hand.Mirrored(Quaternion.FromEuler(12, turn, lean)));

    private Pose Offer(Vector3 place, Quaternion turn) => new(PlaceOf(place), hand.Head.Eyes.Rotation * hand.Mirrored(turn));

    private Pose HoldBlade(float cleared) =>
        new(PlaceOf(Vector3.Mix(BladeReady, BladeClear, cleared)), hand.Head.Eyes.Rotation * Quaternion.FromEuler(28, 0, 4));

    /// <summary>How far the hand has to give way for its blade to be clear, from 0 to 1. Where there is no room at all it stays.</summary>
    private float FindRoomForBlade()
    {
        for (var cleared = 0f; cleared <= 1; cleared += 0.25f)
        {
            if (HasRoomFor(HoldBlade(cleared)))
                return cleared;
        }

        return 0;
    }

    /// <summary>Whether no wall or the like is where the hand would hold its blade.</summary>
    private bool HasRoomFor(Pose fist)
    {
        var (eyes, place) = (hand.Head.LineOfSight.Origin, PlaySpace.ToWorld(fist));
        var tip = place.Position + place.Rotation * Vector3.UnitY * Swinging.LengthOf(hand);
        return !Sight.IsWallBetween(eyes, place.Position) && !Sight.IsWallBetween(eyes, tip) && !Sight.IsWallBetween(place.Position, tip);
    }

    private Vector3 PlaceOf(Vector3 offset) => hand.Head.Eyes * hand.Mirrored(offset);
}
