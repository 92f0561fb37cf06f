namespace Verdane.Game.Application;

/// <summary>The occasions that have songs of their own.</summary>
public enum MusicCategory
{
    Camp = 0,
    Outside = 1,
    Battle = 2,
}
