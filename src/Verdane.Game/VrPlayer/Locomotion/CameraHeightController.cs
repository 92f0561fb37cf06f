using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Raises the eyes of a player who sits. What the first rig measures serves all later ones.</summary>
public sealed class CameraHeightController : Component
{
    private const float headPositionInitDelay = 0.3f;
    private const int Sits = 1;

    private static float? sittingOffset;

    [Wired] internal PLMCameraRig cameraRig;

    public void SetPositionTypeFromSettings()
    {
        cameraRig.SetSitStandMode(UserGameSettings.Settings.positionType == Sits ? PLMSitStand.Sitting : PLMSitStand.PlayerHeight);
        sittingOffset = cameraRig.SittingOffset;
    }

    protected override void OnStart()
    {
        if (sittingOffset is { } known)
            cameraRig.SittingOffset = known;
        else
            StartRoutine(Measure());
    }

    /// <summary>The headset's height is known only after a moment.</summary>
    private IEnumerator<Wait> Measure()
    {
        yield return Wait.Seconds(headPositionInitDelay);
        SetPositionTypeFromSettings();
    }
}
