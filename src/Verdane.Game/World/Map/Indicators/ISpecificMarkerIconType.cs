namespace Verdane.Game.World;

/// <summary>A marked object that asks for a certain look.</summary>
public interface ISpecificMarkerIconType
{
    SpecificMarkerIconType IconType { get; }
}
