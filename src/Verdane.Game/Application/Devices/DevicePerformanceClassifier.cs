/*
 * Turns screen size and memory into a score and the score into a quality from 0 to 2. DeviceScore
 * is filled by GetPreferedQuality, not by GetDeviceScore.
 */
namespace Verdane.Game.Application;

/// <summary>A first guess at what a device can draw, from its screen and its memory.</summary>
public static class DevicePerformanceClassifier
{
    private const int LowestShaderLevel = 50;

    public static int DeviceScore { get; private set; }

    public static int GetDeviceScore()
    {
        if (Display.ShaderLevel < LowestShaderLevel)
            return 0;
        float side = Math.Min(Display.Width, Display.Height);
        // A 1920 by 1080 screen gives 100, 4000 MB of graphics memory 300 and 8000 MB of system
        // memory 800: 1200 in all, so quality 2.
        return (int)(side * side / (1080 * 1080) * 100) + (App.GraphicsMemoryMb > 2000 ? 300 : 0) + (int)(App.SystemMemoryMb * 0.1f);
    }

    public static int GetPreferedQuality() => (DeviceScore = GetDeviceScore()) switch
    {
        > 850 => 2,
        > 450 => 1,
        _ => 0,
    };

    public static int GetQualityLimit() => Enum.GetValues<QualityLevel>().Length - 1;
}
