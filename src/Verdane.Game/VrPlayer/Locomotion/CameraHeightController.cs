using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Raises the eyes of a player who sits. How high they are is measured once, and again only when the player sits down or stands up.
/// </summary>
public sealed class CameraHeightController : Component
{
    private const float headPositionInitDelay = 0.3f;
    private const int Sits = 1;

    [Wired] internal PLMCameraRig cameraRig;

    private static PLMSitStand Posture => UserGameSettings.Settings.positionType == Sits ? PLMSitStand.Sitting : PLMSitStand.PlayerHeight;

    public void SetPositionTypeFromSettings()
    {
        if (cameraRig.IsMine && cameraRig.SitStanding != Posture)
            cameraRig.SetSitStandMode(Posture);
    }

    protected override void OnStart()
    {
        if (!cameraRig.IsMine)
            return;

        cameraRig.SitStanding = Posture;
        if (Preferences.Has(PLMCameraRig.HeightKey))
            cameraRig.CalibrateFromSaved();
        else
            CallAfter(headPositionInitDelay, cameraRig.Calibrate); // The headset's height is known only after a moment.
    }

    protected override void OnEnable() => UserGameSettings.OnUserSettingsSave += SetPositionTypeFromSettings;

    protected override void OnDisable() => UserGameSettings.OnUserSettingsSave -= SetPositionTypeFromSettings;
}
