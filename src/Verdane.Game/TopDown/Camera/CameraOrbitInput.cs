namespace Verdane.Game.TopDown;

/// <summary>Swings the camera round the player, by a drag of the mouse or a finger, or by the right stick while it is not aiming.</summary>
public sealed class CameraOrbitInput : Component
{
    [Wired] internal FollowCamera body;
    [Wired] internal ActionReference rotateAction;

    /// <summary>Turned with the view, so that what is seen on the left is heard on the left.</summary>
    [Wired] internal Transform ears;
    internal float degreesPerPixel = 0.25f;
    internal float stickDegreesPerSecond = 120;

    /// <summary>The stick chooses on a wheel, moves the map or scrolls, and is mostly let go of only after that has closed.</summary>
    private bool isStickSpent;

    private static Vector2 Stick => InputController.Current?.ControllsActions.Player.Look.Value.Vector2 ?? default;

    private static bool IsAiming => InputController.Current is { AimInputValue: true };

    protected override void OnFrame()
    {
        isStickSpent &= Stick != Vector2.Zero;
        if (HUDManager.Current is not { IsAnyWindowOpened: false, IsChatFocused: false } || rotateAction.Action is not { } drag)
        {
            isStickSpent = true;
            return;
        }

        var turn = drag.Value.Vector2.X * degreesPerPixel;
        if (!isStickSpent && !IsAiming)
            turn += Stick.X * UserGameSettings.Settings.camSensitivityX * stickDegreesPerSecond * Time.Delta;
        if (turn == 0)
            return;

        body.Orbit = (body.Orbit + turn).WrapAngle();
        ears.Rotation = Quaternion.FromYaw(body.Orbit);
    }
}
