namespace Verdane.Game.VrPlayer;

/// <summary>What the VR front-end installs at boot.</summary>
public sealed class XRApplicationsSetup : Component
{
    public static void SetupFrameRateLimiter() => FrameRateLimiter.FrameRateHandler = new XRDeviceFrameRateLimiter();

    protected override void OnCreate() => SetupFrameRateLimiter();
}
