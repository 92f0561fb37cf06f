namespace Verdane.Game.Application;

/// <summary>The kinds of machine that the game runs on.</summary>
[Flags]
public enum DeviceType
{
    Quest2 = 1,
    Pico4 = 2,
    Pico3 = 4,
    PC = 8,
}
