/*
 * Pairs a value label with a description label, both filled in one call.
 */
namespace Verdane.Game.Items;

/// <summary>One line of an item's effects.</summary>
public sealed class EffectDescription : Component
{
    [Wired] internal Label colorValueText;
    [Wired] internal Label description;

    public void SetText(string valueText, string text)
    {
        colorValueText.Text = valueText;
        description.Text = text;
    }
}
