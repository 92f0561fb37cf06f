/*
 * Lists the two time formats, with explicit values 0 and 1.
 */
namespace Verdane.Game.Foundation;

public enum TimeFormatType
{
    _12H = 0,
    _24H = 1,
}
