namespace Verdane.Engine.Audio;

/// <summary>The game's microphone.</summary>
public static class Microphone
{
    /// <summary>Null in a game without devices.</summary>
    public static IMicrophone? Device { get; set; }
}
