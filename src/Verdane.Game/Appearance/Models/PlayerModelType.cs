namespace Verdane.Game.Appearance;

/// <summary>The bodies a character can have.</summary>
public enum PlayerModelType
{
    Undefined = 0,
    Male = 1,
    Female = 2,
}
