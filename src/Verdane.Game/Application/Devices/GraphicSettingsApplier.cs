namespace Verdane.Game.Application;

/// <summary>Puts the saved frame rate into effect.</summary>
public static class GraphicSettingsApplier
{
    public static void SetFrameRate() => FrameRateLimiter.SetFrameRateFromSettings();
}
