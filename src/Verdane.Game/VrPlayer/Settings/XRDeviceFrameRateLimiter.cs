namespace Verdane.Game.VrPlayer;

/// <summary>A headset keeps its own pace, so the window must not wait for the screen as well.</summary>
public sealed class XRDeviceFrameRateLimiter : FrameRateLimiter
{
    private static float DeviceRate => XrSession.Runtime is { RefreshRate: > 0 and var rate } ? rate : Display.RefreshRate;

    public override void SetFrameRate(FrameRateLimitValues target) =>
        SetFrameRate(target == FrameRateLimitValues.Default ? DeviceRate : ConvertAllowedFrameRate(target));

    public override void SetFrameRate(float frameRate)
    {
        Display.VerticalSync = false;
        base.SetFrameRate(frameRate);
    }
}
