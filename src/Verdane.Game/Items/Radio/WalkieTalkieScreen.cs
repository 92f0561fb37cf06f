/*
 * Turns one ScreenState into the visibility of the display's groups and the text of its labels.
 * SetState assigns all of them on each call, so nothing lingers from the previous state.
 */
namespace Verdane.Game.Items;

/// <summary>The little display of a walkie-talkie.</summary>
public sealed class WalkieTalkieScreen : Component
{
    [Wired] internal SceneObject backlight;
    [Wired] internal SceneObject signalGroup;
    [Wired] internal SceneObject signalImage;
    [Wired] internal SceneObject noSignalGroup;
    [Wired] internal Label stateLabel;
    [Wired] internal Label recivingLabel;
    [Wired] internal Label noSignalLabel;

    public enum ScreenState
    {
        Reciving = 0,
        Off = 1,
        NoDevicesFound = 2,
        VoiceChatOff = 3,
    }

    public void SetState(ScreenState state)
    {
        var isOn = state == ScreenState.Reciving;
        // Off counts as having a signal; only NoDevicesFound and VoiceChatOff show the no-signal
        // group.
        var hasSignal = isOn || state == ScreenState.Off;
        // The backlight stays lit in the two no-signal states, and only Off darkens it.
        backlight.SetActive(state != ScreenState.Off);
        signalGroup.SetActive(hasSignal);
        noSignalGroup.SetActive(!hasSignal);
        signalImage.SetActive(isOn);
        stateLabel.Text = LocalizationController.Text(isOn ? "WalkieTalkie_On" : "WalkieTalkie_Off");
        recivingLabel.Text = isOn ? LocalizationController.Text("WalkieTalkie_Receiving") : "";
        // Reciving and Off get the disabled text too, but noSignalGroup is inactive for them.
        noSignalLabel.Text =
            LocalizationController.Text(state == ScreenState.NoDevicesFound ? "WalkieTalkie_Singleplayer" : "WalkieTalkie_VC_Disabled");
    }
}
