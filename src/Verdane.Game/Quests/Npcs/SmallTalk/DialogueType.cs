namespace Verdane.Game.Quests;

/// <summary>The occasions for small talk.</summary>
public enum DialogueType
{
    Greeting = 0,
    Farewell = 1,
}
