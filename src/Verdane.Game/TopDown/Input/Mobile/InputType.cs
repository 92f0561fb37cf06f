namespace Verdane.Game.TopDown;

/// <summary>The sets of on-screen controls.</summary>
public enum InputType
{
    Player = 1,
    Vehicle = 2,
}
