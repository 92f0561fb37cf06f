namespace Verdane.Game.Foundation;

/// <summary>What a thing that hands hold on to is made of.</summary>
public enum SurfaceType
{
    None = 0,
    Wood = 1,
    Metal = 2,
}
