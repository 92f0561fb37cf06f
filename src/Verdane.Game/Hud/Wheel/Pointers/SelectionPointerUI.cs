namespace Verdane.Game.Hud;

/// <summary>A wheel's pointer on the screen.</summary>
public sealed class SelectionPointerUI : SelectionPointerBase
{
    internal Image? image;

    public override void SetColor(Color color) => (image ??= Require<Image>()).Color = color;
}
