/*
 * Turns stick input into an aim, and the aim into a move of the player. OnFrame reads the stick,
 * decides whether teleporting is allowed and, while aiming, runs the raycast steps of TeleportAim
 * and updates line and marker. Letting go on a valid destination sets TeleportState, which
 * OnPhysicsStep takes from Teleporting or Dashing to AwaitingNextFrame and back to None. Listeners
 * hear BeforeTeleport, then PositionUpdate after each move, then AfterTeleport in a later physics
 * step. Until the state is None again, CheckCanTeleport keeps a new aim from starting.
 */
namespace Verdane.Game.Pellam;

/// <summary>Shows the aim of a hand while its stick is held, and moves the player there once that is let go.</summary>
[RunOrder(RunOrderAttribute.Early + 50)]
public class PLMTeleporter : TeleportAim
{
    private const float LeastTurn = 1;
    private const float NearlyThere = 0.01f;
    private const float MarkerLooksAhead = 20;

    private Quaternion previousRotation = Quaternion.Identity;
    private float sinceTurn = float.PositiveInfinity;

    /// <summary>Raised with the position of the feet.</summary>
    public TeleportPositionUpdate BeforeTeleport { get; } = new();

    /// <inheritdoc cref="BeforeTeleport"/>
    public TeleportPositionUpdate PositionUpdate { get; } = new();

    public WiredEvent AfterTeleport { get; } = new();

    public TeleportState TeleportState { get; private set; }

    public bool CanTeleport { get; private set; } = true;

    public bool IsTeleporting { get; private set; }

    public bool IsAiming { get; private set; }

    public bool PreviousAiming { get; private set; }

    public bool IsTeleportPreviouslyValid { get; private set; }

    public virtual bool LeftHandPrevents { get; protected set; }

    public virtual bool RightHandPrevents { get; protected set; }

    public virtual bool HandPrevents => LeftHandPrevents || RightHandPrevents;

    public virtual Vector3 FeetPosition => CharacterController.Transform.Position;

    public Color Color => IsTeleportValid ? ValidColor : InvalidColor;

    /// <summary>Moves the player at the next physics step. False while they are being moved already.</summary>
    public virtual bool Teleport(Vector3 position)
    {
        // IsTeleporting is set by OnBeforeTeleport and cleared by OnAfterTeleport, so a second
        // call in between changes nothing. The position itself is not checked here.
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
        // With the aim ended, letting go of the stick no longer starts a move. A move under way
        // goes on, as OnPhysicsStep does not look at CanTeleport.
        CanTeleport = IsTeleportValid = IsAiming = false;
        ToggleGraphics(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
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
        // CheckTeleport uses the CanTeleport of the frame before, and EnabledCheck may at once end
        // an aim that it began. PreviousAiming is written last, so that Aim still sees the value
        // of the frame before.
        CheckTeleport();
        EnabledCheck();
        if (IsAiming)
            Aim();
        CheckPlayerRotation();
        PreviousAiming = IsAiming;
    }

    protected override void OnPhysicsStep()
    {
        // With the fade on, no state advances until Player.TeleportFinished is set, which
        // BeginInTheDark does after BeforeTeleport has been raised.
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
        // The validity is the one that the last aimed frame left. As IsAiming is cleared below,
        // Aim does not run again and TeleportDestination stays as chosen until the move.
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
        // Turning off hides the line, but turning on leaves it as it was, since UpdateDownRenderer
        // decides whether there is a drop to show.
        DownRenderer?.Enabled = on && DownRenderer.Enabled;
    }

    protected virtual void AfterRaycast()
    {
        // Both checks run before they are combined, so that both of their flags are fresh. Either
        // failure sets IsOnlyDropDistanceInvalid, a blocked line from camera to hand too.
        var isNear = CheckFallDistance(TeleportDestination);
        var isClear = CheckOriginLineOfSight();
        IsOnlyDropDistanceInvalid = IsTeleportValid && !(isNear && isClear);
        IsTeleportValid &= !IsOnlyDropDistanceInvalid;
        // A destination below point 3 draws points 0 to 3, and the down line takes over. One met
        // by the curve between points 5 and 6 puts HitPosition in slot 6 and draws seven points.
        // Both indexes stop at the last point but one, so end + 1 stays inside the array.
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
        // The first frame of an aim reports even without a change, so that the line gets its
        // colour.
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

        // The point looked at is brought to the marker's own height, so that the marker turns
        // about the vertical and does not tilt.
        var ahead = Player.Transform.Position + Forward * MarkerLooksAhead;
        TeleportMarker.Transform.LookAt(ahead with { Y = TeleportMarker.Transform.Position.Y });
        // With DisableMarkerWhenInvalid, a destination that becomes valid is reported twice: here
        // while the marker is still off, and in the next frame because Activate forces it.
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

        // Without a destination or any ground below, the drop is 0. From a height of 3 to a
        // destination at 1 it is 2, and the line hangs that far unless DownLineMaxLength is less.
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
        // Set before the event, so a listener that calls Teleport is refused. The feet have not
        // moved yet, so listeners get the place of departure.
        IsTeleporting = true;
        BeforeTeleport.Raise(FeetPosition);
    }

    protected virtual void OnAfterTeleport()
    {
        (TeleportState, IsTeleporting) = (TeleportState.None, false);
        // State and flag are cleared first, so a listener may call Teleport again and be accepted.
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
        // Measured before the move, so the step that brings the feet there does not end the dash;
        // the next one finds them within 0.01, puts them exactly on the destination and moves the
        // state on.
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
        // Applied after AfterRaycast, so a hand that prevents teleporting changes the colour and
        // the marker's state, while line and marker still go to the destination found.
        IsTeleportValid &= !HandPrevents;
        CheckValidTeleportChanged(IsTeleportPreviouslyValid);
        HandleValidStatus(IsTeleportValid);
        UpdateTeleportMarker(IsTeleportValid);
    }

    private void BeginInTheDark()
    {
        OnBeforeTeleport();
        Player.TeleportFinished = true;
    }
}
