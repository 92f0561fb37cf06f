namespace Verdane.Game.UI;

/// <summary>Lets an event recolour an image.</summary>
public sealed class ImageColorChanger : Component
{
    [Wired] internal Image image;

    public void SetColor(Color newColor) => image.Color = newColor;
}
