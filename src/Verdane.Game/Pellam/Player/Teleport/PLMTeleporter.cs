namespace Verdane.Game.Pellam;

/// <summary>Aims a curve from a hand at a place to stand, and moves the player there.</summary>
[RunOrder(RunOrderAttribute.Early + 50)]
public class PLMTeleporter : Component
{
    private const float LeastTurn = 1;
    private const float NearlyThere = 0.01f;
    private const float MarkerLooksAhead = 20;
    private const float BezierControlShare = 0.7f;
    private const float RoomBelow = 0.01f;

    /// <summary>Keeps a curve that is aimed almost straight up from reaching without end.</summary>
    private const float LeastLevelShare = 0.05f;

    private Quaternion previousRotation = Quaternion.Identity;
    private float sinceTurn = float.PositiveInfinity;

    /// <summary>Raised with the position of the feet.</summary>
    public TeleportPositionUpdate BeforeTeleport { get; } = new();

    /// <inheritdoc cref="BeforeTeleport"/>
    public TeleportPositionUpdate PositionUpdate { get; } = new();

    public WiredEvent AfterTeleport { get; } = new();

    [Wired] public Transform Camera { get; set; }

    [Wired] public Transform TeleportLineSourceLeft { get; set; }

    [Wired] public Transform TeleportLineSourceRight { get; set; }

    [Wired] public PLMHandGrabber LeftHand { get; set; }

    [Wired] public PLMHandGrabber RightHand { get; set; }

    [Wired] public PLMPlayerController Player { get; set; }

    public bool PlayerRotateCheck { get; set; } = true;

    public bool PlayerGroundedCheck { get; set; } = true;

    public bool PlayerClimbingCheck { get; set; } = true;

    /// <summary>How long after a turn nobody can begin to aim.</summary>
    public float RotationTeleportThreshold { get; set; } = 0.3f;

    public Color ValidColor { get; set; } = new(2 / 255f, 212 / 255f, 186 / 255f);

    public Color InvalidColor { get; set; } = new(221 / 255f, 37 / 255f, 37 / 255f);

    [Wired] public LineVisual LineRenderer { get; set; }

    /// <summary>Hangs from the end of the curve towards the ground.</summary>
    public LineVisual? DownRenderer { get; set; }

    public PLMTeleportMarkerBase? TeleportMarker { get; set; }

    public float DownLineMinLength { get; set; } = 0.2f;

    public float DownLineMaxLength { get; set; } = 0.2f;

    public bool DisableMarkerWhenInvalid { get; set; }

    public PLMTeleportCurve CurveType { get; set; }

    /// <summary>The steepest aim, in degrees from straight down.</summary>
    public float MaxAngle { get; set; } = 179;

    public int LineSegments { get; set; } = 20;

    /// <summary>How far before what it hits the curve ends.</summary>
    public float CollisionBuffer { get; set; } = 0.05f;

    /// <summary>What stops the curve.</summary>
    public LayerMask LayerMask { get; set; } = LayerMask.Of(0);

    /// <summary>Whether triggers stop it too.</summary>
    public bool LayerMaskTriggerInteraction { get; set; }

    /// <summary>The speed at which the ballistic curve leaves the hand, in metres a second.</summary>
    public float Speed { get; set; } = 7.5f;

    public float TimeStep { get; set; } = 0.01f;

    /// <summary>How much higher the Bézier curve bends, by the aim's share of <see cref="MaxAngle"/>.</summary>
    public Curve BezierAngleOffsetCurve { get; set; } = new();

    public float BezierAngleOffset { get; set; } = 0.3f;

    /// <summary>How far the Bézier curve reaches over level ground.</summary>
    public float TeleportDistance { get; set; } = 5;

    public float DownRayLength { get; set; } = 5;

    public LayerMask DownRayIgnoreMask { get; set; }

    /// <summary>Whether the player glides there instead of being put there.</summary>
    public bool Dash { get; set; }

    public float DashSpeed { get; set; } = 15;

    public bool RequireOriginLineOfSight { get; set; }

    public LayerMask OriginIgnoreLayerMask { get; set; }

    public bool RequireDestinationLineOfSight { get; set; }

    /// <summary>Up to how far above the ground the destination may be seen.</summary>
    public float DestinationHeight { get; set; } = 1;

    public int DestinationIntervals { get; set; } = 15;

    public LayerMask DestinationIgnoreLayerMask { get; set; }

    public bool CheckDropDistance { get; set; }

    public float MaxDropDistance { get; set; } = 3;

    public bool CheckJumpDistance { get; set; }

    public float MaxJumpDistance { get; set; } = 1.5f;

    public LayerMask PlayerFitIgnoreLayerMask { get; set; }

    public LayerMask TeleportableLayers { get; set; } = LayerMask.All;

    public float MaxSurfaceAngle { get; set; } = 45;

    /// <summary>Stands for the player's body where the character's own shape would not do.</summary>
    public CapsuleCollider? Capsule { get; set; }

    public CharacterCapsule CharacterController => Player.CharacterController;

    public PLMPlayerInputs PlayerInputs => Player.Inputs;

    public TeleportState TeleportState { get; private set; }

    public bool CanTeleport { get; private set; } = true;

    public bool IsTeleporting { get; private set; }

    public bool IsAiming { get; private set; }

    public bool PreviousAiming { get; private set; }

    public bool IsTeleportValid { get; protected set; }

    public bool IsTeleportPreviouslyValid { get; private set; }

    /// <summary>Whether the curve itself met the destination, rather than a line straight down from it.</summary>
    public bool IsRaycastValid { get; private set; }

    public virtual bool LeftHandPrevents { get; protected set; }

    public virtual bool RightHandPrevents { get; protected set; }

    public virtual bool HandPrevents => LeftHandPrevents || RightHandPrevents;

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

    public Vector3 TeleportDestination { get; private set; }

    public Vector3 SurfaceNormal { get; private set; } = Vector3.Up;

    /// <summary>In degrees from level.</summary>
    public float SurfaceAngle => Vector3.Angle(Vector3.Up, SurfaceNormal);

    public bool IsSurfaceAngleValid { get; private set; }

    public bool IsDropDistanceValid { get; private set; }

    public bool IsJumpDistanceValid { get; private set; }

    public bool IsOriginInLineOfSight { get; private set; }

    public bool IsDestinationInLineOfSight { get; private set; }

    /// <summary>The destination would do, if it did not lie so deep.</summary>
    public bool IsOnlyDropDistanceInvalid { get; private set; }

    public virtual PLMHandSide TeleportHand => PlayerInputs.TeleportHandSide;

    public Transform TeleportLineSource => TeleportHand == PLMHandSide.Right ? TeleportLineSourceRight : TeleportLineSourceLeft;

    public Vector3 Origin => TeleportLineSource.Position;

    public Vector3 Forward => TeleportLineSource.Forward;

    public virtual Vector3 FeetPosition => CharacterController.Transform.Position;

    public Vector3 CapsuleBottom => Capsule is { } capsule
        ? capsule.Transform.Pose * capsule.Center + Vector3.Down * (capsule.Height / 2)
        : CharacterController.Transform.Position + CharacterController.Center + Vector3.Down * (CharacterController.Height / 2);

    public Color Color => IsTeleportValid ? ValidColor : InvalidColor;

    /// <summary>Moves the player at the next physics step. False while they are being moved already.</summary>
    public virtual bool Teleport(Vector3 position)
    {
        if (IsTeleporting)
            return false;

        OnBeforeTeleport();
        (TeleportDestination, TeleportState) = (position, TeleportState.Teleporting);
        return true;
    }

    public virtual void Teleport(Vector3 position, Vector3 direction)
    {
        if (Teleport(position))
            Player.FaceDirection(direction);
    }

    public virtual void Enable() => CanTeleport = true;

    public virtual void Disable()
    {
        CanTeleport = IsTeleportValid = IsAiming = false;
        ToggleGraphics(false);
    }

    protected override void OnCreate()
    {
        LineRendererPoints = new Vector3[LineSegments];
        if (TeleportMarker is not null)
            TeleportMarker.Teleporter = this;
        ToggleGraphics(false);
    }

    protected override void OnStart()
    {
        LeftHand.Grabbed.Add(LeftHandGrabbed);
        LeftHand.Released.Add(LeftHandReleased);
        RightHand.Grabbed.Add(RightHandGrabbed);
        RightHand.Released.Add(RightHandReleased);
    }

    protected override void OnFrame()
    {
        CheckTeleport();
        EnabledCheck();
        if (IsAiming)
            Aim();
        CheckPlayerRotation();
        PreviousAiming = IsAiming;
    }

    protected override void OnPhysicsStep()
    {
        if (UserGameSettings.Settings.fadeWhenTeleporting && !Player.TeleportFinished)
            return;

        switch (TeleportState)
        {
            case TeleportState.Teleporting:
                UpdateTeleport();
                break;
            case TeleportState.Dashing:
                UpdateDashTeleport();
                break;
            case TeleportState.AwaitingNextFrame:
                OnAfterTeleport();
                break;
        }
    }

    protected virtual void CheckPlayerRotation()
    {
        var rotation = Player.Transform.Rotation;
        sinceTurn = Quaternion.Angle(rotation, previousRotation) > LeastTurn ? 0 : sinceTurn + Time.Delta;
        previousRotation = rotation;
    }

    protected virtual void EnabledCheck()
    {
        if ((PlayerGroundedCheck && !Player.IsGrounded)
            || (PlayerRotateCheck && sinceTurn < RotationTeleportThreshold && !IsAiming)
            || (PlayerClimbingCheck && Player.IsClimbing))
        {
            Disable();
        }
        else
        {
            Enable();
        }
    }

    /// <summary>Aims while the stick is held, and goes when it is let go.</summary>
    protected virtual void CheckTeleport()
    {
        if (!CheckCanTeleport())
            return;

        if (PlayerInputs.IsTeleportActivated)
            OnTeleportActivated();
        else if (PlayerInputs.IsTeleportDeactivated)
            OnTeleportDeactivated();
    }

    protected virtual bool CheckCanTeleport() => CanTeleport && TeleportState == TeleportState.None;

    protected virtual void OnTeleportActivated()
    {
        IsAiming = true;
        ToggleGraphics(true);
    }

    protected virtual void OnTeleportDeactivated()
    {
        if (IsAiming && IsTeleportValid)
        {
            OnValidTeleport();
            IsTeleportValid = false;
        }

        IsAiming = false;
        ToggleGraphics(false);
    }

    protected virtual void ToggleGraphics(bool on)
    {
        if (on)
            TeleportMarker?.Activate();
        else
            TeleportMarker?.Deactivate();

        LineRenderer.Enabled = on;
        DownRenderer?.Enabled = on && DownRenderer.Enabled;
    }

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
        for (var i = 0; i < points.Length - 1; i++)
        {
            if (ProjectForwardRay(points[i], points[i + 1], out var hit))
            {
                HitPosition = hit.Point - (points[i + 1] - points[i]).Normalized * CollisionBuffer;
                HitCollider = hit.Collider;
                IsRaycastValid = Accept(hit, i);
                return;
            }

            LastIndex = i;
            if (!ProjectDownwardRay(points[i], out var ground))
                continue;

            (DownHitCollider, LastDownwardPoint, DownHitNormal) = (ground.Collider, ground.Point, ground.Normal);
            if (Accept(ground, i))
                LastValidDownwardPoint = ground.Point;
        }
    }

    protected virtual void AfterRaycast()
    {
        var isNear = CheckFallDistance(TeleportDestination);
        var isClear = CheckOriginLineOfSight();
        IsOnlyDropDistanceInvalid = IsTeleportValid && !(isNear && isClear);
        IsTeleportValid &= !IsOnlyDropDistanceInvalid;
        var end = IsTeleportValid ? LastValidIndex : LastIndex;
        var reachesHit = !IsTeleportValid || IsRaycastValid;
        if (reachesHit)
            LineRendererPoints[end + 1] = HitPosition;

        UpdateLineRenderer(reachesHit ? end + 2 : end + 1);
        UpdateMarkerPosition(LineRendererPoints[end]);
        UpdateDownRenderer(LineRendererPoints[end]);
    }

    protected virtual void CheckValidTeleportChanged(bool previous)
    {
        if (IsTeleportValid != previous || !PreviousAiming)
            OnValidTeleportChanged(IsTeleportValid);
    }

    /// <summary>Told every frame whether one could go now.</summary>
    protected virtual void HandleValidStatus(bool valid)
    {
    }

    protected virtual void OnValidTeleportChanged(bool valid)
    {
        LineRenderer.Color = Color;
        DownRenderer?.Color = Color;
    }

    protected virtual bool CheckOriginLineOfSight() => IsOriginInLineOfSight =
        !RequireOriginLineOfSight || !Probe.CastLine(Camera.Position, Origin, out _, ~OriginIgnoreLayerMask, triggers: false);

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
        top = Vector3.Up * (height - radius);
        bottom = Vector3.Up * (height / 2 - radius);
    }

    protected virtual bool CheckSurfaceAngle(Vector3 normal) =>
        IsSurfaceAngleValid = Vector3.Angle(normal, Vector3.Up) <= MaxSurfaceAngle;

    protected virtual bool CheckFallDistance(Vector3 destination) =>
        IsDropDistanceValid = !CheckDropDistance || CapsuleBottom.Y - destination.Y <= MaxDropDistance;

    protected virtual bool CheckVerticalDistance(Vector3 destination) =>
        IsJumpDistanceValid = !CheckJumpDistance || destination.Y - CapsuleBottom.Y <= MaxJumpDistance;

    protected virtual LayerMask GetCollisionMask() => LayerMask;

    protected virtual bool ProjectForwardRay(Vector3 from, Vector3 to, out CastHit hit) =>
        Probe.CastLine(from, to, out hit, GetCollisionMask(), LayerMaskTriggerInteraction);

    protected virtual bool ProjectDownwardRay(Vector3 from, out CastHit hit) =>
        Probe.CastRay(from, Vector3.Down, out hit, DownRayLength, ~DownRayIgnoreMask, triggers: false);

    /// <summary>Where the Bézier curve ends: as far ahead as the hand points, but never above it.</summary>
    protected virtual Vector3 GetHorizontalPoint(Vector3 direction)
    {
        var level = Vector3.Angle(Vector3.Down, direction) > 90 ? direction.Flat.Normalized : direction;
        var length = TeleportDistance / MathF.Max(Vector3.Dot(direction, level), LeastLevelShare);
        var reach = Probe.CastRay(Origin, direction, out var hit, length, GetCollisionMask(), LayerMaskTriggerInteraction) ? hit.Distance : length;
        var end = Origin + direction * reach;
        return end with { Y = MathF.Min(end.Y, Origin.Y) };
    }

    protected virtual Vector3 GetTeleportDirection(out float angle)
    {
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
        var control = Origin + direction * (Vector3.Distance(Origin, end) * BezierControlShare) + Vector3.Up * lift;
        GenerateBezierCurve(curve, Origin, control, end);
    }

    protected virtual void GenerateBezierCurve(Vector3[] curve, Vector3 start, Vector3 control, Vector3 end) =>
        TeleportCurve.Bend(curve, start, control, end);

    protected virtual void OnValidTeleport()
    {
        TeleportState = Dash ? TeleportState.Dashing : TeleportState.Teleporting;
        if (Dash)
            OnBeforeDashTeleport();

        if (UserGameSettings.Settings.fadeWhenTeleporting && Player.MovementFadeFinished)
            Player.HandleTeleportationFadeAnimation(BeginInTheDark);
        else
            OnBeforeTeleport();
    }

    protected virtual void UpdateMarkerPosition(Vector3 lastPoint)
    {
        if (TeleportMarker is null)
            return;

        TeleportMarker.Transform.Position = IsTeleportValid ? TeleportDestination : LastDownwardPoint ?? lastPoint;
    }

    protected virtual void UpdateTeleportMarker(bool valid)
    {
        if (TeleportMarker is null)
            return;

        var ahead = Player.Transform.Position + Forward * MarkerLooksAhead;
        TeleportMarker.Transform.LookAt(ahead with { Y = TeleportMarker.Transform.Position.Y });
        TeleportMarker.UpdateState(valid);
        if (!DisableMarkerWhenInvalid)
            return;

        if (valid)
            TeleportMarker.Activate();
        else
            TeleportMarker.Deactivate();
    }

    protected virtual void UpdateLineRenderer(int count)
    {
        LineRenderer.PointCount = count;
        for (var i = 0; i < count; i++)
            LineRenderer.Points[i] = LineRendererPoints[i];
    }

    /// <summary>Hangs a short line from the curve where the destination lies below it.</summary>
    protected virtual void UpdateDownRenderer(Vector3 from)
    {
        if (DownRenderer is null)
            return;

        var drop = from.Y - (IsTeleportValid ? TeleportDestination.Y : LastDownwardPoint?.Y ?? from.Y);
        DownRenderer.Enabled = drop > DownLineMinLength && !IsRaycastValid;
        DownRenderer.PointCount = 2;
        DownRenderer.Points[0] = from;
        DownRenderer.Points[1] = from + Vector3.Down * MathF.Min(drop, DownLineMaxLength);
    }

    protected virtual void OnBeforeDashTeleport()
    {
    }

    protected virtual void OnAfterDashTeleport()
    {
    }

    protected virtual void OnBeforeTeleport()
    {
        IsTeleporting = true;
        BeforeTeleport.Raise(FeetPosition);
    }

    protected virtual void OnAfterTeleport()
    {
        (TeleportState, IsTeleporting) = (TeleportState.None, false);
        AfterTeleport.Raise();
        if (Dash)
            OnAfterDashTeleport();
    }

    protected virtual void UpdateTeleport()
    {
        UpdatePlayerPosition(TeleportDestination);
        TeleportState = TeleportState.AwaitingNextFrame;
    }

    protected virtual void UpdateDashTeleport()
    {
        var isThere = Vector3.Distance(FeetPosition, TeleportDestination) <= NearlyThere;
        UpdatePlayerPosition(isThere
            ? TeleportDestination
            : Vector3.Approach(FeetPosition, TeleportDestination, DashSpeed * Time.Delta));
        if (isThere)
            TeleportState = TeleportState.AwaitingNextFrame;
    }

    protected virtual void UpdatePlayerPosition(Vector3 position)
    {
        CharacterController.Transform.Position = position;
        PositionUpdate.Raise(FeetPosition);
    }

    protected virtual void LeftHandGrabbed(PLMGrabberBase grabber, PLMGrabbable grabbable) => LeftHandPrevents |= Prevents(grabbable);

    protected virtual void LeftHandReleased(PLMGrabberBase grabber, PLMGrabbable grabbable) => LeftHandPrevents = false;

    protected virtual void RightHandGrabbed(PLMGrabberBase grabber, PLMGrabbable grabbable) => RightHandPrevents |= Prevents(grabbable);

    protected virtual void RightHandReleased(PLMGrabberBase grabber, PLMGrabbable grabbable) => RightHandPrevents = false;

    private static bool Prevents(PLMGrabbable grabbable) =>
        grabbable.Get<PLMTeleportOptions>() is { BeforeTeleportOption: BeforeTeleportOptions.PreventsTeleport };

    private void Aim()
    {
        IsTeleportPreviouslyValid = IsTeleportValid;
        BeforeRaycast();
        Raycast();
        AfterRaycast();
        IsTeleportValid &= !HandPrevents;
        CheckValidTeleportChanged(IsTeleportPreviouslyValid);
        HandleValidStatus(IsTeleportValid);
        UpdateTeleportMarker(IsTeleportValid);
    }

    private bool Accept(in CastHit hit, int index)
    {
        if (!CheckValidDestination(hit.Collider.Object, hit.Point, hit.Normal))
            return false;

        (TeleportDestination, SurfaceNormal, LastValidIndex, IsTeleportValid) = (hit.Point, hit.Normal, index, true);
        return true;
    }

    private void BeginInTheDark()
    {
        OnBeforeTeleport();
        Player.TeleportFinished = true;
    }
}
