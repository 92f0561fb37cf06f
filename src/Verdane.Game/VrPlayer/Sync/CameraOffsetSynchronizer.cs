using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Lifts a friend who plays sitting down by as much as their own rig is lifted.</summary>
public sealed partial class CameraOffsetSynchronizer : NetComponent
{
    private const float CameraOffsetSetupDelay = 0.1f;

    [Wired] internal PLMCameraRig cameraRig;

    [Synced(Accuracy = 0.001f, OnChange = nameof(OnCameraOffsetChange))]
    public partial float Offset { get; set; }

    public void SetCameraOffset() => CallAfter(CameraOffsetSetupDelay, Share);

    protected override void OnCreate() => cameraRig.OnCalibrateHeight += SetCameraOffset;

    protected override void OnSpawned() => SetCameraOffset();

    private void Share()
    {
        if (HasAuthority)
            Offset = cameraRig.SittingOffset;
    }

    private void OnCameraOffsetChange() => cameraRig.SittingOffset = Offset;
}
