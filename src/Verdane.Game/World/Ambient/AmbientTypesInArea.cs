namespace Verdane.Game.World;

/// <summary>Some layers of the sound of some kinds of place.</summary>
public readonly record struct AmbientTypesInArea(AmbientArea Area, AmbientSoundType Type)
{
    public bool Overlaps(AmbientTypesInArea other) => (Area & other.Area) != 0 && (Type & other.Type) != 0;
}
