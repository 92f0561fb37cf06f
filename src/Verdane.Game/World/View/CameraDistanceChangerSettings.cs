/*
 * Keeps the three distances together so that one factor scales them all: (1000, 40, 300) * 0.5
 * gives (500, 20, 150).
 */
namespace Verdane.Game.World;

/// <summary>How far the player sees.</summary>
public readonly record struct CameraDistanceChangerSettings(float FarClipPlane, float FogStartDistance, float FogEndDistance)
{
    public static CameraDistanceChangerSettings operator *(CameraDistanceChangerSettings settings, float factor) =>
        new(settings.FarClipPlane * factor, settings.FogStartDistance * factor, settings.FogEndDistance * factor);
}
