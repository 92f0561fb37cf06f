namespace Verdane.Game.Application;

/// <summary>The numbers are stored in the user's settings.</summary>
public enum FrameRateLimitValues
{
    Unlimited = 0,
    Default = 1,
    F30 = 2,
    F60 = 3,
    F72 = 4,
    F90 = 5,
    F120 = 6,
}
