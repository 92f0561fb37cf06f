namespace Verdane.Game.World;

/// <summary>The graphic variants of a map.</summary>
public enum GraphicPlatform
{
    notset = 0,
    PC = 1,
    Android = 2,
}
