namespace Verdane.Game.UI;

/// <summary>How the player wants to play. With neither flag it is the story, together with others.</summary>
[Flags]
public enum PlayMode
{
    Single = 2,
    Pvp = 4,
}
