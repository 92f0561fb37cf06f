/*
 * Turns a preset into a frame cap: the static entry points pass it to the installed handler, whose
 * override picks a number and hands it to the float overload, which sets the cap and then tells
 * listeners.
 */
namespace Verdane.Game.Application;

/// <summary>Applies frame-rate presets through the handler that the front-end installed.</summary>
public abstract class FrameRateLimiter
{
    public static event Action<int>? OnFrameRateChanged;

    public static FrameRateLimiter? FrameRateHandler { get; set; }

    public static void SetPresetFrameRate(FrameRateLimitValues target)
    {
        // The fallback is stored in the property, so later calls reuse it without logging the
        // error again.
        if (FrameRateHandler is null)
            Log.Error("FrameRateLimiter is not set, using ScreenFrameRateLimiter as default");
        (FrameRateHandler ??= new ScreenFrameRateLimiter()).SetFrameRate(target);
    }

    public static void SetFrameRateFromSettings() => SetPresetFrameRate(UserGameSettings.Settings.frameRateLimit);

    /// <summary>Frames a second; -1 for no limit.</summary>
    public static int ConvertAllowedFrameRate(FrameRateLimitValues preset) => preset switch
    {
        FrameRateLimitValues.Unlimited => -1,
        FrameRateLimitValues.F30 => 30,
        FrameRateLimitValues.F72 => 72,
        FrameRateLimitValues.F90 => 90,
        FrameRateLimitValues.F120 => 120,
        _ => 60,
    };

    public abstract void SetFrameRate(FrameRateLimitValues target);

    public virtual void SetFrameRate(float frameRate)
    {
        // The cast drops any fraction, so 59.9 becomes 59, while -1 passes through unchanged.
        Display.FrameCap = (int)frameRate;
        OnFrameRateChanged?.Invoke((int)frameRate);
    }
}
