namespace Verdane.Game.Application;

/// <summary>On a screen the default rate is the screen's own.</summary>
public sealed class ScreenFrameRateLimiter : FrameRateLimiter
{
    public override void SetFrameRate(FrameRateLimitValues target) =>
        SetFrameRate(target == FrameRateLimitValues.Default ? Display.RefreshRate : ConvertAllowedFrameRate(target));
}
