/*
 * Kinds of ambient sound as bits, so Birds | Background is 3.
 */
namespace Verdane.Game.Foundation;

[Flags]
public enum AmbientSoundType
{
    None = 0,
    Birds = 1,
    Background = 2,
}
