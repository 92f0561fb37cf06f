namespace Verdane.Game.Pellam;

/// <summary>Reads the sticks through the game's own actions, which know the player's handedness, and sprints at the stick's rim.</summary>
public sealed class GameControlsPLMPlayerInputs : PLMPlayerInputs
{
    private const float TeleportActivationYThreshold = -0.5f;
    private const float TeleportDeactivationYThreshold = -0.25f;
    private const float CrouchYThreshold = 0.8f;

    /// <summary>A longer click of the stick is for talking.</summary>
    private const float LongestClick = 0.3f;

    internal float timeToActivateSprint = 0.15f;
    [Wired] internal BoundAction movementAxis;
    [Wired] internal BoundAction turnAxis;
    [Wired] internal BoundAction teleport;
    [Wired] internal BoundAction teleportDev;

    private float currentTimeToActivate;
    private float clickedFor;
    private bool isSprintToggled;
    private bool isCrouchPushed;

    /// <summary>How far the stick is pushed for a sprint.</summary>
    public float SprintingActivationYThreshold { get; set; } = 0.97f;

    public override PLMHandSide TeleportHandSide => IsMixedMovementEnabled != IsSwapped ? PLMHandSide.Right : PLMHandSide.Left;

    /// <summary>Whether the stick asks for a sprint.</summary>
    public bool IsPushedToTheRim => GetMovementAxis() is { Y: > 0 } stick && stick.Length() > SprintingActivationYThreshold;

    /// <summary>Whether the right stick walks, and the left one turns and teleports.</summary>
    private static bool IsSwapped => UserGameSettings.Settings.isRightControllerMovement;

    /// <summary>Whether the stick or trackpad of these controllers is pushed forward to teleport. On others it is pulled back.</summary>
    private bool TeleportsForward =>
        (LeftControllerType != PLMControllerType.None ? LeftControllerType : RightControllerType)
            is PLMControllerType.WMR or PLMControllerType.Vive;

    public void ToggleSprintEnabled()
    {
        if (!UserGameSettings.Settings.autoSprint)
            isSprintToggled = !GetSprinting();
    }

    public override void ResetSprintInput()
    {
        isSprintToggled = false;
        currentTimeToActivate = 0;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (LeftController.JoystickButtonState.JustDeactivated && clickedFor <= LongestClick)
            ToggleSprintEnabled();
        clickedFor = LeftController.JoystickButtonState.Active ? clickedFor + Time.SteadyDelta : 0;
        currentTimeToActivate = IsPushedToTheRim ? currentTimeToActivate + Time.Delta : 0;
    }

    protected override Vector2 GetMovementAxis() => (IsSwapped ? turnAxis : movementAxis).Value.Vector2;

    protected override Vector2 GetTurnAxis() => (IsSwapped ? movementAxis : turnAxis).Value.Vector2;

    protected override bool GetSprinting() => isSprintToggled || currentTimeToActivate >= timeToActivateSprint;

    /// <summary>The turn stick is pushed forward: the button that others crouch with opens the equipment wheel.</summary>
    protected override bool GetCrouch()
    {
        if (TeleportsForward)
            return base.GetCrouch();

        var (stick, wasPushed) = (GetTurnAxis(), isCrouchPushed);
        isCrouchPushed = stick.Y > CrouchYThreshold && stick.Y > MathF.Abs(stick.X);
        return isCrouchPushed && !wasPushed;
    }

    protected override bool GetTeleportActivated()
    {
        var y = TeleportAction(IsMixedMovementEnabled ? teleportDev : teleport).Value.Vector2.Y;
        return TeleportsForward ? y > -TeleportActivationYThreshold : y < TeleportActivationYThreshold;
    }

    protected override bool GetTeleportDeactivated()
    {
        var y = TeleportAction(teleport).Value.Vector2.Y;
        return TeleportsForward ? y < -TeleportDeactivationYThreshold : y > TeleportDeactivationYThreshold;
    }

    private BoundAction TeleportAction(BoundAction unlessSwapped) => IsSwapped ? movementAxis : unlessSwapped;
}
