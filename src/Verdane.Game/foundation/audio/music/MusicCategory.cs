/*
 * Tells the music of camp, outside and battle apart, with explicit values.
 */
namespace Verdane.Game.Foundation;

public enum MusicCategory
{
    Camp = 0,
    Outside = 1,
    Battle = 2,
}
