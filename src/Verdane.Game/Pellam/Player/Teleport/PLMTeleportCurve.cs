/*
 * Selects which curve TeleportAim.CalculateCurve generates; whatever is not Ballistic becomes
 * Bézier.
 */
namespace Verdane.Game.Pellam;

public enum PLMTeleportCurve
{
    Ballistic = 0,
    Bezier = 1,
}
