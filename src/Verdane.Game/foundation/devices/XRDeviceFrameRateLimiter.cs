namespace Verdane.Game.Foundation;

/// <summary>A headset keeps its own pace, so the window must not wait for the screen as well.</summary>
public sealed class XRDeviceFrameRateLimiter : FrameRateLimiter
{
    public override void SetFrameRate(FrameRateLimitValues target) => SetFrameRate(
        target is FrameRateLimitValues.Unlimited or FrameRateLimitValues.Default && XrSession.Runtime is { } headset
            ? headset.RefreshRate
            : ConvertAllowedFrameRate(target));

    public override void SetFrameRate(float frameRate)
    {
        Display.VerticalSync = false;
        base.SetFrameRate(frameRate);
    }
}
