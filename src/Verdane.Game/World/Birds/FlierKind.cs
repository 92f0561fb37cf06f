namespace Verdane.Game.World;

/// <summary>The animals that make up a flock.</summary>
public enum FlierKind
{
    Bird = 0,
    Bat = 1,
}
