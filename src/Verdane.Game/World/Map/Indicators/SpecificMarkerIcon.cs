namespace Verdane.Game.World;

/// <summary>Has the pin over its object look other than a plain one.</summary>
public sealed class SpecificMarkerIcon : Component, ISpecificMarkerIconType
{
    public SpecificMarkerIconType IconType { get; init; }
}
