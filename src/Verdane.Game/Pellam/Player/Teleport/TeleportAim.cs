/*
 * Finds a teleport destination by tracing a curve from the hand and testing what it meets. A
 * subclass calls BeforeRaycast to clear the results of the last aim, then Raycast, which fills
 * LineRendererPoints, casts along the segments and straight down from their starts, and passes the
 * hits to CheckValidDestination. An accepted hit overwrites the one before, so the farthest along
 * the curve wins, and the outcome stays in the properties for drawing and moving. The drop limit
 * and the view to the hand are left to the caller, through CheckFallDistance and
 * CheckOriginLineOfSight.
 */
namespace Verdane.Game.Pellam;

/// <summary>Looks along a curve from the hand for a place where the player could stand.</summary>
public abstract class TeleportAim : TeleporterTraits
{
    private const float BezierControlShare = 0.7f;
    private const float RoomBelow = 0.01f;

    /// <summary>Keeps a curve that is aimed almost straight up from reaching without end.</summary>
    private const float LeastLevelShare = 0.05f;

    public CharacterCapsule CharacterController => Player.CharacterController;

    public PLMPlayerInputs PlayerInputs => Player.Inputs;

    public bool IsTeleportValid { get; protected set; }

    /// <summary>Whether the curve itself met the destination, rather than a line straight down from it.</summary>
    public bool IsRaycastValid { get; private set; }

    /// <summary>Where the drawn line ends.</summary>
    public Vector3 HitPosition { get; private set; }

    /// <summary>What the curve itself met.</summary>
    public Collider? HitCollider { get; private set; }

    /// <summary>The last ground found below the curve.</summary>
    public Collider? DownHitCollider { get; private set; }

    public Vector3 DownHitNormal { get; private set; } = Vector3.Up;

    public Vector3? LastDownwardPoint { get; private set; }

    /// <summary>The last such ground where one could stand.</summary>
    public Vector3 LastValidDownwardPoint { get; private set; }

    /// <summary>The points of the curve.</summary>
    public Vector3[] LineRendererPoints { get; private set; } = [];

    /// <summary>The last point from which the curve went on freely.</summary>
    public int LastIndex { get; private set; }

    /// <summary>The point from which the destination was found.</summary>
    public int LastValidIndex { get; private set; }

    public Vector3 LastPoint => LineRendererPoints[LastIndex];

    public Vector3 LastValidPoint => LineRendererPoints[LastValidIndex];

    public Vector3 TeleportDestination { get; protected set; }

    public Vector3 SurfaceNormal { get; private set; } = Vector3.Up;

    /// <summary>In degrees from level.</summary>
    public float SurfaceAngle => Vector3.Angle(Vector3.Up, SurfaceNormal);

    public bool IsSurfaceAngleValid { get; private set; }

    public bool IsDropDistanceValid { get; private set; }

    public bool IsJumpDistanceValid { get; private set; }

    public bool IsOriginInLineOfSight { get; private set; }

    public bool IsDestinationInLineOfSight { get; private set; }

    /// <summary>The destination would do, if it did not lie so deep.</summary>
    public bool IsOnlyDropDistanceInvalid { get; protected set; }

    public virtual PLMHandSide TeleportHand => PlayerInputs.TeleportHandSide;

    public Transform TeleportLineSource => TeleportHand == PLMHandSide.Right ? TeleportLineSourceRight : TeleportLineSourceLeft;

    public Vector3 Origin => TeleportLineSource.Position;

    public Vector3 Forward => TeleportLineSource.Forward;

    public Vector3 CapsuleBottom => Capsule is { } capsule
        ? capsule.Transform.Pose * capsule.Center + Vector3.Down * (capsule.Height / 2)
        : CharacterController.Transform.Position + CharacterController.Center + Vector3.Down * (CharacterController.Height / 2);

    /// <summary>
    /// LineSegments counts points, so 10 of them give nine segments. At least two are needed, as
    /// drawing writes to the slot after LastIndex. An override must call this before aiming.
    /// </summary>
    protected override void OnCreate() => LineRendererPoints = new Vector3[LineSegments];

    protected virtual void BeforeRaycast()
    {
        IsTeleportValid = IsRaycastValid = IsOnlyDropDistanceInvalid = false;
        LastIndex = LastValidIndex = 0;
        HitCollider = DownHitCollider = null;
        LastDownwardPoint = null;
    }

    /// <summary>Follows the curve until it meets something, and looks for ground below it on the way.</summary>
    protected virtual void Raycast()
    {
        var points = LineRendererPoints;
        CalculateCurve(points);
        HitPosition = points[^1];
        // The search goes on past accepted ground, and a refusal leaves that in place: with ground
        // last accepted below point 4 and a steep wall met between points 8 and 9, the destination
        // stays below point 4.
        for (var i = 0; i < points.Length - 1; i++)
        {
            if (ProjectForwardRay(points[i], points[i + 1], out var hit))
            {
                // The line stops short of the surface by CollisionBuffer, while the destination
                // keeps the true point of the hit.
                HitPosition = hit.Point - (points[i + 1] - points[i]).Normalized * CollisionBuffer;
                HitCollider = hit.Collider;
                IsRaycastValid = Accept(hit, i);
                return;
            }

            // Moves on only past a clear segment, so a hit between points 5 and 6 leaves it at 4.
            LastIndex = i;
            if (!ProjectDownwardRay(points[i], out var ground))
                continue;

            (DownHitCollider, LastDownwardPoint, DownHitNormal) = (ground.Collider, ground.Point, ground.Normal);
            if (Accept(ground, i))
                LastValidDownwardPoint = ground.Point;
        }
    }

    /// <summary>
    /// A hand pushed through a wall fails here, since the line runs from the camera to the hand.
    /// The mask is inverted because it names the layers to ignore.
    /// </summary>
    protected virtual bool CheckOriginLineOfSight() => IsOriginInLineOfSight =
        !RequireOriginLineOfSight || !Probe.CastLine(Camera.Position, Origin, out _, ~OriginIgnoreLayerMask, triggers: false);

    /// <summary>
    /// The first failure ends the chain, so the flags of the checks after it keep what an earlier
    /// hit has set. The drop limit is not among them: a destination that lies too deep is refused
    /// afterwards, not replaced by a nearer one.
    /// </summary>
    protected virtual bool CheckValidDestination(SceneObject ground, Vector3 destination, Vector3 normal) =>
        CheckDestinationAllowed(ground) && CheckCanReachDestination(destination) && CheckPlayerFits(destination)
        && CheckSurfaceAngle(normal) && CheckVerticalDistance(destination);

    protected virtual bool CheckDestinationAllowed(SceneObject ground) =>
        ground.Get<PLMInvalidTeleport>() is null && TeleportableLayers.Contains(ground.Layer);

    protected virtual bool CheckCanReachDestination(Vector3 destination) =>
        IsDestinationInLineOfSight = CheckDestinationLineOfSight(destination);

    /// <summary>Whether the player sees anything of the space above the destination.</summary>
    protected virtual bool CheckDestinationLineOfSight(Vector3 destination)
    {
        if (!RequireDestinationLineOfSight)
            return true;

        // Starts at the destination itself and stops below the full height: a DestinationHeight of
        // 2 in two intervals tests heights 0 and 1. One clear line is enough, and with no
        // intervals nothing passes.
        for (var i = 0; i < DestinationIntervals; i++)
        {
            var point = destination + Vector3.Up * (DestinationHeight * i / DestinationIntervals);
            if (!Probe.CastLine(Camera.Position, point, out _, ~DestinationIgnoreLayerMask, triggers: false))
                return true;
        }

        return false;
    }

    protected virtual bool CheckPlayerFits(Vector3 destination) => CheckCapsuleFits(destination);

    protected virtual bool CheckCapsuleFits(Vector3 destination)
    {
        GetCapsuleData(out var top, out var bottom, out var radius);
        return !Probe.AnyInCapsule(
            destination + bottom + Vector3.Up * RoomBelow, destination + top, radius, ~PlayerFitIgnoreLayerMask, triggers: false);
    }

    /// <summary>Where the body is round, from the feet, and how far. What reaches no higher than the knees does not count.</summary>
    protected virtual void GetCapsuleData(out Vector3 top, out Vector3 bottom, out float radius)
    {
        (var height, radius) = Capsule is { } capsule
            ? (capsule.Height, capsule.Radius)
            : (CharacterController.Height, CharacterController.Radius);
        // These are the centres of the round ends. With height 1.8 and radius 0.3 they lie at 1.5
        // and 0.6, so the capsule spans 0.3 to 1.8 and lower obstacles fit beneath.
        top = Vector3.Up * (height - radius);
        bottom = Vector3.Up * (height / 2 - radius);
    }

    protected virtual bool CheckSurfaceAngle(Vector3 normal) =>
        IsSurfaceAngleValid = Vector3.Angle(normal, Vector3.Up) <= MaxSurfaceAngle;

    /// <summary>
    /// The limit itself still passes: from a body whose bottom is at 5 to a destination at 2, the
    /// drop is 3, which a MaxDropDistance of 3 allows.
    /// </summary>
    protected virtual bool CheckFallDistance(Vector3 destination) =>
        IsDropDistanceValid = !CheckDropDistance || CapsuleBottom.Y - destination.Y <= MaxDropDistance;

    protected virtual bool CheckVerticalDistance(Vector3 destination) =>
        IsJumpDistanceValid = !CheckJumpDistance || destination.Y - CapsuleBottom.Y <= MaxJumpDistance;

    protected virtual LayerMask GetCollisionMask() => LayerMask;

    protected virtual bool ProjectForwardRay(Vector3 from, Vector3 to, out CastHit hit) =>
        Probe.CastLine(from, to, out hit, GetCollisionMask(), LayerMaskTriggerInteraction);

    /// <summary>
    /// Layers outside TeleportableLayers are met too unless DownRayIgnoreMask names them, so such
    /// ground hides what lies beneath it; CheckDestinationAllowed then refuses it.
    /// </summary>
    protected virtual bool ProjectDownwardRay(Vector3 from, out CastHit hit) =>
        Probe.CastRay(from, Vector3.Down, out hit, DownRayLength, ~DownRayIgnoreMask, triggers: false);

    /// <summary>Where the Bézier curve ends: as far ahead as the hand points, but never above it.</summary>
    protected virtual Vector3 GetHorizontalPoint(Vector3 direction)
    {
        // Aimed upwards, the ray is lengthened so that its level reach stays TeleportDistance: at
        // 60 degrees above level the dot product is 0.5 and the length doubles. Aimed level or
        // down, the product is 1 and the length is TeleportDistance itself.
        var level = Vector3.Angle(Vector3.Down, direction) > 90 ? direction.Flat.Normalized : direction;
        var length = TeleportDistance / MathF.Max(Vector3.Dot(direction, level), LeastLevelShare);
        var reach = Probe.CastRay(Origin, direction, out var hit, length, GetCollisionMask(), LayerMaskTriggerInteraction) ? hit.Distance : length;
        var end = Origin + direction * reach;
        return end with { Y = MathF.Min(end.Y, Origin.Y) };
    }

    protected virtual Vector3 GetTeleportDirection(out float angle)
    {
        // Measured from straight down, so 90 is level. Beyond MaxAngle, Down is turned by MaxAngle
        // towards Forward, which keeps the heading and lowers the pitch.
        angle = Vector3.Angle(Vector3.Down, Forward);
        if (angle <= MaxAngle)
            return Forward;

        angle = MaxAngle;
        return Quaternion.AroundAxis(Vector3.Cross(Vector3.Down, Forward), MaxAngle) * Vector3.Down;
    }

    protected virtual void CalculateCurve(Vector3[] curve)
    {
        if (CurveType == PLMTeleportCurve.Ballistic)
            GenerateBallisticCurve(curve);
        else
            GenerateBezierCurve(curve);
    }

    protected virtual void GenerateBallisticCurve(Vector3[] curve) =>
        TeleportCurve.Throw(curve, Origin, GetTeleportDirection(out _) * Speed, TimeStep);

    protected virtual void GenerateBezierCurve(Vector3[] curve)
    {
        var direction = GetTeleportDirection(out var angle);
        var end = GetHorizontalPoint(direction);
        var lift = BezierAngleOffsetCurve.Evaluate(angle / MaxAngle) * BezierAngleOffset;
        // An end 10 away puts the control point 7 along the aim, plus the lift. As the end is no
        // higher than the hand, an upward aim gives an arch.
        var control = Origin + direction * (Vector3.Distance(Origin, end) * BezierControlShare) + Vector3.Up * lift;
        GenerateBezierCurve(curve, Origin, control, end);
    }

    protected virtual void GenerateBezierCurve(Vector3[] curve, Vector3 start, Vector3 control, Vector3 end) =>
        TeleportCurve.Bend(curve, start, control, end);

    private bool Accept(in CastHit hit, int index)
    {
        // Destination, normal and index are written together or, on a refusal, not at all, so they
        // describe one and the same hit.
        if (!CheckValidDestination(hit.Collider.Object, hit.Point, hit.Normal))
            return false;

        (TeleportDestination, SurfaceNormal, LastValidIndex, IsTeleportValid) = (hit.Point, hit.Normal, index, true);
        return true;
    }
}
