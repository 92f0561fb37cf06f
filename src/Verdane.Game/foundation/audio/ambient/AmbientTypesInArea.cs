/*
 * Pairs area flags with sound flags; an overlap needs a shared bit in both.
 */
namespace Verdane.Game.Foundation;

public readonly record struct AmbientTypesInArea(AmbientArea Area, AmbientSoundType Type)
{
    public bool Overlaps(AmbientTypesInArea other) => (Area & other.Area) != 0 && (Type & other.Type) != 0;
}
