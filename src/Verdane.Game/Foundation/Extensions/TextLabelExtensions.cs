namespace Verdane.Game.Foundation;

/// <summary>Fits a label's rectangle to its text.</summary>
public static class TextLabelExtensions
{
    public static void AdjustWidth(this Label label) => label.Rect.Width = label.PreferredWidth;

    public static void AdjustHeight(this Label label) => label.Rect.Height = label.PreferredHeight;
}
