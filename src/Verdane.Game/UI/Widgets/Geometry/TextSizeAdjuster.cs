namespace Verdane.Game.UI;

/// <summary>Makes labels as wide as their texts.</summary>
public sealed class TextSizeAdjuster : Component
{
    internal List<Label> textsToAdjust = [];

    public void AdjustTextBoxWidth(Label? textField) => textField?.AdjustWidth();

    public void AdjustSizeOfAllElements() => textsToAdjust.ForEach(AdjustTextBoxWidth);
}
