namespace Verdane.Game.Appearance;

/// <summary>How the menu character passes the time.</summary>
public enum LobbyCharacterAction
{
    Idle = 0,
    Cooking = 1,
    SkeweringFood = 2,
}
