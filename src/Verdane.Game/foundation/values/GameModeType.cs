/*
 * Game modes as bits, so Story | PVP is 3 and means both.
 */
namespace Verdane.Game.Foundation;

[Flags]
public enum GameModeType
{
    Story = 1,
    PVP = 2,
}
