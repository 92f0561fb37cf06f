namespace Verdane.Headset;

/// <summary>
/// The way of a hand that swings: from one side, through what the player looks at, to the other; or from above, where a wall or a car leaves
/// no room beside the player.
/// </summary>
internal sealed class SwingArc
{
    public const float ArmLength = 0.58f;

    /// <summary>How far below the eyes a blow still reaches. What is lower is struck with bent knees.</summary>
    public const float DownwardReach = 0.65f;

    private const float BentArm = 0.4f;

    /// <summary>The phase in which it meets the target.</summary>
    public const float Middle = MathF.PI / 2;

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

    /// <summary>A blow from above comes down beside the face, which the arm would hide, or else where there is room for it.</summary>
    private static readonly Vector3[] RaisedShoulders = [new(0.24f, -0.16f, 0.04f), new(0, -0.16f, 0.04f), new(-0.2f, -0.16f, 0.04f)];

    /// <summary>Where room is looked for: on the way back, and for a blow from above, on all its way.</summary>
    private static readonly float[] WayBack = [0, 0.9f, 1.2f];
    private static readonly float[] WholeWay = [0, 0.9f, Middle, 2.2f];

    private readonly SimulatedHand hand;
    private readonly float bladeTurn;
    private readonly float armTurn;
    private readonly float followThrough;
    private readonly int side;
    private readonly bool isFromAbove;
    private readonly Vector3 shoulder = Shoulder;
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
        if (Target is { } target)
        {
            var eyes = hand.Head.LineOfSight.Origin;
            Drop = MathF.Max(0, eyes.Y - hand.Head.Bent.Y - target.Y - DownwardReach);
            armTurn *= 1 + CloseWindUp * MathF.Max(0, CloseQuarters - Vector3.Distance(target, eyes));
        }

        if (HasRoom(WayBack))
            return;
        var beside = (side, followThrough, armTurn);
        (isFromAbove, side, followThrough, armTurn) = (true, 1, FollowThrough, ArmTurn);
        foreach (var raised in RaisedShoulders)
        {
            shoulder = raised;
            if (HasRoom(WholeWay))
                return;
        }

        (isFromAbove, shoulder, (side, followThrough, armTurn)) = (false, Shoulder, beside);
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
        var from = eyes * hand.Mirrored(shoulder);

        // Whoever goes down to a target looks past it.
        var aim = Drop > 0 || isBeside ? Target!.Value : hand.Sight.AimPoint;
        var distance = Vector3.Distance(Target ?? hand.Sight.Point, hand.Head.LineOfSight.Origin);
        var reach = Scalar.Clamp(distance - Clearance, BentArm, Swinging.IsLeaving(hand, aim) ? StretchedArm : ArmLength);
        var towards = (PlaySpace.FromWorld(aim) - from).Normalized;
        var (up, right) = (eyes.Rotation * Vector3.UnitY, eyes.Rotation * Vector3.Right);
        var axis = isFromAbove ? -right : up;
        var edge = Quaternion.AroundAxis(axis, bladeTurn * share) * towards;
        var across = isFromAbove ? right : Vector3.Cross(up, edge);
        var turn = isBelowFist
            ? Quaternion.Look(hand.IsLeft ? across : -across, -edge)
            : Quaternion.Look(Vector3.Cross(axis, edge) * -side, edge);
        return new Pose(from + Quaternion.AroundAxis(axis, armTurn * share) * towards * reach, turn);
    }

    /// <summary>Whether nothing solid is in the way of the weapon at these phases.</summary>
    private bool HasRoom(float[] phases)
    {
        var (eyes, length) = (hand.Head.LineOfSight.Origin, Swinging.LengthOf(hand));
        var isFree = true;
        foreach (var phase in phases)
        {
            Phase = phase;
            var fist = PlaySpace.ToWorld(Now());
            var tip = fist.Position + fist.Rotation * Vector3.UnitY * (isBelowFist ? -length : length);
            isFree &= !Sight.IsWallBetween(eyes, fist.Position) && !Sight.IsWallBetween(fist.Position, tip);
        }

        Phase = 0;
        return isFree;
    }
}
