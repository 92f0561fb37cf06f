namespace Verdane.Game.Pellam;

/// <summary>Where a blend takes its value from.</summary>
public enum BlendType
{
    Immediate = 0,
    Manual = 1,
    FloatParameter = 2,
    BooleanParameter = 3,
}
