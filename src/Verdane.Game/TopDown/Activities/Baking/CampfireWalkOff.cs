namespace Verdane.Game.TopDown;

/// <summary>Ends the rest at a fire when the player wants to walk, which moves nobody who sits.</summary>
public sealed class CampfireWalkOff : Component
{
    [Wired] internal CampfireViewController window;

    private static bool IsThumbOnStick => MobileGUIManager.Current?.MoveInput.Length() > 0;

    /// <summary>Only a new press counts, as the way to the fire may have ended with the key held. A gamepad's stick goes about the window.</summary>
    private static bool IsWalkKeyPressed =>
        InputController.Instance.ControllsActions.Player.Movement is { WentDown: true, ActiveControl.Device: KeyboardDevice };

    protected override void OnFrame()
    {
        if (window.IsVisible && (IsThumbOnStick || IsWalkKeyPressed))
            window.Close();
    }
}
