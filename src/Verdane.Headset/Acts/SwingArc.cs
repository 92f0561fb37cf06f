namespace Verdane.Headset;

/// <summary>The way of a hand that swings: from one side, through what the player looks at, to the other.</summary>
internal sealed class SwingArc
{
    public const float ArmLength = 0.58f;

    /// <summary>How far below the eyes a blow still reaches. What is lower is struck with bent knees.</summary>
    public const float Overhead = 0.65f;

    private const float BentArm = 0.4f;

    /// <summary>How far a hand reaches if the player strikes while they back away, and leans towards the target.</summary>
    private const float StretchedArm = 0.9f;

    /// <summary>How far back the arm goes, in degrees.</summary>
    private const float ArmTurn = 75;

    /// <summary>The share of its way that a blow goes on behind the target, where one still sees the hand.</summary>
    private const float FollowThrough = 0.45f;

    /// <summary>
    /// The share of its way that a blow goes on behind the target if it ends on the hand's own side, where the view ends sooner.
    /// </summary>
    private const float FollowThroughOutwards = 0.25f;

    /// <summary>How far the fist stays off what is struck, since only the blade does any harm.</summary>
    private const float Clearance = 0.18f;

    /// <summary>Nearer than this a blade touches early on its way. To be fast enough by then, it comes from further back.</summary>
    private const float CloseQuarters = 0.8f;

    private const float CloseWindUp = 1.5f;

    private static readonly Vector3 Shoulder = new(0.1f, -0.2f, 0);

    private readonly SimulatedHand hand;
    private readonly float bladeTurn;
    private readonly float armTurn;
    private readonly float followThrough;
    private readonly int side;
    private readonly bool isBeside;
    private readonly bool isBelowFist;

    /// <param name="hand">The hand that holds the weapon.</param>
    /// <param name="bladeTurn">How far back the blade goes, in degrees.</param>
    public SwingArc(SimulatedHand hand, float bladeTurn)
    {
        (this.hand, this.bladeTurn) = (hand, bladeTurn);

        // It comes from where the hand is already, or the blade would touch on its way to the other side.
        side = (hand.Head.Trunk.Inverted * hand.Pose.Position).X < 0 ? -1 : 1;
        followThrough = side < 0 == hand.IsLeft ? FollowThrough : FollowThroughOutwards;
        isBelowFist = hand.Held is { } held && Stabbing.IsBelowFist(held, hand);

        Target = hand.Sight.FindStruck();
        isBeside = !hand.Sight.IsOnTarget && Target is not null;
        armTurn = ArmTurn;
        if (Target is not { } target)
            return;
        var eyes = hand.Head.LineOfSight.Origin;
        Drop = MathF.Max(0, eyes.Y - hand.Head.Bent.Y - target.Y - Overhead);
        armTurn *= 1 + CloseWindUp * MathF.Max(0, CloseQuarters - Vector3.Distance(target, eyes));
    }

    /// <summary>Who or what is struck, if it is more than the air.</summary>
    public Vector3? Target { get; private set; }

    /// <summary>How far the player goes down for it.</summary>
    public float Drop { get; }

    /// <summary>The share of its way back that the hand goes.</summary>
    public float WindUp { get; set; } = 1;

    /// <summary>From 0, drawn back, to pi at the end.</summary>
    public float Phase { get; set; }

    /// <summary>Keeps up with somebody beside the middle of the view, who does not stand still for the blow.</summary>
    public void FollowTarget()
    {
        if (isBeside)
            Target = hand.Sight.FindStruck() ?? Target;
    }

    public Pose Now()
    {
        var way = WindUp * MathF.Cos(Phase);
        var share = side * (way > 0 ? way : followThrough * MathF.Tanh(way / followThrough));
        var eyes = hand.Head.Eyes;
        var shoulder = eyes * hand.Mirrored(Shoulder);

        // Whoever goes down to a target looks past it.
        var aim = Drop > 0 || isBeside ? Target!.Value : hand.Sight.AimPoint;
        var distance = Vector3.Distance(Target ?? hand.Sight.Point, hand.Head.LineOfSight.Origin);
        var reach = Scalar.Clamp(distance - Clearance, BentArm, Swinging.IsLeaving(hand, aim) ? StretchedArm : ArmLength);
        var towards = (PlaySpace.FromWorld(aim) - shoulder).Normalized;
        var up = eyes.Rotation * Vector3.UnitY;
        var edge = Quaternion.AroundAxis(up, bladeTurn * share) * towards;
        var forearm = Vector3.Cross(up, edge);
        var turn = isBelowFist
            ? Quaternion.Look(hand.IsLeft ? forearm : -forearm, -edge)
            : Quaternion.Look(forearm * -side, edge);
        return new Pose(shoulder + Quaternion.AroundAxis(up, armTurn * share) * towards * reach, turn);
    }
}
