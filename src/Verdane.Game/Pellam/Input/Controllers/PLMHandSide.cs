/*
 * Tells the hands apart; PLMControllerEvents builds its events for each value.
 */
namespace Verdane.Game.Pellam;

public enum PLMHandSide
{
    Left = 0,
    Right = 1,
}
