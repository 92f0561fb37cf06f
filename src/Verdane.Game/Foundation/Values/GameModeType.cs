namespace Verdane.Game.Foundation;

/// <summary>What a room is played for.</summary>
[Flags]
public enum GameModeType
{
    Story = 1,
    PVP = 2,
}
