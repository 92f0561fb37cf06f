/*
 * Links a category's style buttons to its list of styles by position: button 2 stands for
 * Styles[2]. SetupButtons has to run before any selection, which indexes the collected buttons.
 * Clicks, style ids and the default all end in SelectStyleIndex, which moves the mark and reports
 * the style's id.
 */
namespace Verdane.Game.UI;

/// <summary>The buttons of one category of the character's look, one for each style.</summary>
public sealed class CharacterCustomizationCategoryPanel : Component
{
    [Wired] internal CharacterCustomization characterCustomization;
    [Wired] internal SceneObject stylesParent;

    private List<SelectableButton> styleSelectionButtons = [];

    public delegate void UpdateStyle(CharacterCustomization characterCustomization, int styleId);

    public event UpdateStyle? OnStyleUpdated;

    public CharacterCustomization CharacterCustomization => characterCustomization;

    public int SelectedStyleIndex { get; private set; }

    public void SetupButtons()
    {
        // Hidden buttons count too; leaving out a hidden button 1 would make button 2 select style
        // 1.
        styleSelectionButtons = stylesParent.GetAllInChildren<SelectableButton>(includeInactive: true);
        foreach (var (index, button) in styleSelectionButtons.Index())
            button.Clicked.Add(() => SelectStyleIndex(index));
    }

    /// <summary>An id that the category does not have selects its first style.</summary>
    public void SelectStyle(int styleId) =>
        SelectStyleIndex(Math.Max(0, characterCustomization.Styles.FindIndex(style => style.StyleId == styleId)));

    public void SelectStyleIndex(int styleIndex)
    {
        // The old mark goes first and the new one is set last, so choosing the same style again
        // leaves it marked.
        styleSelectionButtons[SelectedStyleIndex].IsMarked = false;
        SelectedStyleIndex = styleIndex;
        // Listeners already find the new SelectedStyleIndex.
        OnStyleUpdated?.Invoke(characterCustomization, characterCustomization.Styles[styleIndex].StyleId);
        styleSelectionButtons[styleIndex].IsMarked = true;
    }

    public void SetDefaultStyle() => SelectStyle(characterCustomization.DefaultStyleId);
}
