namespace Verdane.Game.TopDown;

/// <summary>What the top-down front-end installs at boot.</summary>
public sealed class TopDownApplicationSetup : Component
{
    public static void SetupFrameRateLimiter() => FrameRateLimiter.FrameRateHandler = new ScreenFrameRateLimiter();

    protected override void OnCreate() => SetupFrameRateLimiter();
}
