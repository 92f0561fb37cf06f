namespace Verdane.Game.Application;

/// <summary>How many times a texture's size is halved.</summary>
public enum TextureQuality
{
    FullRes = 0,
    HalfRes = 1,
    QuarterRes = 2,
    EighthRes = 3,
}
