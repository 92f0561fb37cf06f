namespace Verdane.Game.Player;

/// <summary>How the amount of an improvement is written.</summary>
public enum DisplayValueType
{
    Percent = 0,
    Flat = 1,
}
