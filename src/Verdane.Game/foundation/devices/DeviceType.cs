/*
 * Devices as single bits, so one value can hold several: Quest2 | PC is 9.
 */
namespace Verdane.Game.Foundation;

[Flags]
public enum DeviceType
{
    Quest2 = 1,
    Pico4 = 2,
    Pico3 = 4,
    PC = 8,
}
