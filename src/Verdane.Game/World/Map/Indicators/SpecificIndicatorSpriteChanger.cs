namespace Verdane.Game.World;

/// <summary>The looks of an indicator on the screen.</summary>
public sealed class SpecificIndicatorSpriteChanger : Component, ISpecificIndicatorIconChanger
{
    [Wired] internal Image icon;
    internal Dictionary<SpecificMarkerIconType, Sprite> iconsList = [];

    public void ChangeIcon(SpecificMarkerIconType type) => icon.Sprite = iconsList.GetValueOrDefault(type) ?? icon.Sprite;
}
