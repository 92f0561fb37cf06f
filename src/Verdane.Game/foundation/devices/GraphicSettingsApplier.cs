/*
 * Passes the frame rate request on to FrameRateLimiter and keeps no state.
 */
namespace Verdane.Game.Foundation;

public static class GraphicSettingsApplier
{
    public static void SetFrameRate() => FrameRateLimiter.SetFrameRateFromSettings();
}
