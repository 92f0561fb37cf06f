/*
 * Keeps one button coloured as chosen, with clicks, the default and outside calls all going
 * through SelectButtonAtIndex.
 */
namespace Verdane.Game.UI;

/// <summary>Colours the chosen one of a few buttons and reports its index.</summary>
public sealed class RadioButtonsController : Component
{
    internal List<RadioButton> radioButtons = [];
    internal int defaultSelectedButtonIndex;
    internal Color selectedButtonColor;
    internal Color notSelectedButtonColor;

    /// <summary>
    /// Stays at -1 until the first choice, which therefore has no former button to recolour.
    /// </summary>
    private int selectedIndex = -1;

    public event Action<int>? OnRadioButtonSelected;

    public void SelectButtonAtIndex(int indexToSelect)
    {
        if (indexToSelect == selectedIndex)
            return;

        if (selectedIndex >= 0)
            radioButtons[selectedIndex].selectionImage.Color = notSelectedButtonColor;
        // Stored before the event, so a listener that selects the same index again returns at
        // once.
        selectedIndex = indexToSelect;
        radioButtons[selectedIndex].selectionImage.Color = selectedButtonColor;
        OnRadioButtonSelected?.Invoke(indexToSelect);
    }

    protected override void OnCreate()
    {
        foreach (var (index, radio) in radioButtons.Index())
        {
            radio.selectionImage.Color = notSelectedButtonColor;
            // Each pass has its own index, so each handler keeps that of its button.
            radio.Button.Clicked.Add(() => SelectButtonAtIndex(index));
        }
    }

    protected override void OnStart() => SelectButtonAtIndex(defaultSelectedButtonIndex);
}
