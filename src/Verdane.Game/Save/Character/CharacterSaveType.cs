namespace Verdane.Game.Save;

/// <summary>The game mode a character plays. Tables that serve both modes combine the two.</summary>
[Flags]
public enum CharacterSaveType
{
    Story = 1,
    PVP = 2,
}
