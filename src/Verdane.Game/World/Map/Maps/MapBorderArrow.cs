namespace Verdane.Game.World;

/// <summary>An arrow at the mini-map's edge. It turns about the mini-map's centre.</summary>
public sealed class MapBorderArrow : Component
{
    [Wired] internal Image iconImage;
    internal List<Image> imagesToColor = [];

    public void Set(Sprite? icon, Color color)
    {
        iconImage.Sprite = icon;
        iconImage.Color = color;
        imagesToColor.ForEach(image => image.Color = color);
    }

    protected override void OnLateFrame() => iconImage.Transform.Rotation = Transform.Parent?.Rotation ?? Quaternion.Identity;
}
