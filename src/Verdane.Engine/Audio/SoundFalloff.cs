namespace Verdane.Engine.Audio;

/// <summary>How a sound fades between its source's near and far distances.</summary>
public enum SoundFalloff
{
    /// <summary>Halves with each doubling of distance, and dies away over the last fifth of its range.</summary>
    Logarithmic,
    Linear,

    /// <summary>By the source's curve, over distance divided by the far distance.</summary>
    Custom,
}
