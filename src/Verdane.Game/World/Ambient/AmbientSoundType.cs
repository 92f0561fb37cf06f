namespace Verdane.Game.World;

/// <summary>The layers of a place's sound.</summary>
[Flags]
public enum AmbientSoundType
{
    None = 0,
    Birds = 1,
    Background = 2,
}
