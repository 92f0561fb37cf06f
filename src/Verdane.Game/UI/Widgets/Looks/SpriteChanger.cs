namespace Verdane.Game.UI;

/// <summary>Lets an event change an image's picture.</summary>
public sealed class SpriteChanger : Component
{
    [Wired] internal Image image;

    public void SetSprite(Sprite? sprite) => image.Sprite = sprite;
}
