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

    private static BoundAction? Look => InputController.Current?.ControllsActions.Player.Look;

    private static float Stick => InputController.Current is { AimInputValue: false } && Look is { } look
        ? look.Value.Vector2.X * UserGameSettings.Settings.camSensitivityX
        : 0;

    protected override void OnFrame()
    {
        if (HUDManager.Current is not { IsAnyWindowOpened: false, IsChatFocused: false } || rotateAction.Action is not { } drag)
        {
            // It chooses on a wheel, moves the map or scrolls, and is mostly let go of only after that has closed.
            if (Look is { ActiveControl: { } stick } look)
                look.AwaitRest(stick);
            return;
        }

        var turn = drag.Value.Vector2.X * degreesPerPixel + Stick * stickDegreesPerSecond * Time.Delta;
        if (turn == 0)
            return;

        body.Orbit = (body.Orbit + turn).WrapAngle();
        ears.Rotation = Quaternion.FromYaw(body.Orbit);
    }
}
