namespace Verdane.Game.Foundation;

/// <summary>A headset keeps its own pace, so the window must not wait for the screen as well.</summary>
public sealed class XRDeviceFrameRateLimiter : FrameRateLimiter
{
    public override void SetFrameRate(FrameRateLimitValues target) =>
        Log.Error("XRDeviceFrameRateLimiter is unavailable when project isn't set as VR");

    public override void SetFrameRate(float frameRate)
    {
        Display.VerticalSync = false;
        base.SetFrameRate(frameRate);
    }
}
