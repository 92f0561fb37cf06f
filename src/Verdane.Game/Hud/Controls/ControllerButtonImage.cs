/*
 * Sets the picture of one control at the start, after the settings are saved and when a frame
 * finds another controller in use. A missing picture is logged and the old one stays.
 */
namespace Verdane.Game.Hud;

/// <summary>Keeps an image showing one control's picture.</summary>
public sealed class ControllerButtonImage : Component
{
    [Wired] internal Image image;
    internal ButtonContext button;

    private ControllerType shownController;

    protected override void OnStart()
    {
        UserGameSettings.OnUserSettingsSave += Refresh;
        Refresh();
    }

    protected override void OnFrame()
    {
        if (shownController != DeviceDetector.CurrentController)
            Refresh();
    }

    protected override void OnDestroy() => UserGameSettings.OnUserSettingsSave -= Refresh;

    private void Refresh()
    {
        // Recorded before the lookup, so a missing picture is not logged again each frame.
        shownController = DeviceDetector.CurrentController;
        if (ControlsImageSwitcher.Instance.GetCaption(button) is { } caption)
            image.Sprite = caption;
        else
            Log.Error($"Missing sprite for button {button}", Object);
    }
}
