/*
 * Keeps a mark that ManualSelect sets or clears without a click, while a click sets it and then
 * does what the base button does.
 */
namespace Verdane.Game.UI;

/// <summary>A button that stays marked once chosen, wherever the pointer and the focus go.</summary>
public sealed class SelectableButton : Button
{
    internal Label? text;
    internal FontMaterialId? normalTextMaterialId;
    internal FontMaterialId? selectedTextMaterialId;
    internal FontController? textFontController;

    public Label Text => text ??= GetInChildren<Label>(includeInactive: true)!;

    public bool IsSelected => IsMarked;

    public void ManualSelect(bool state = true)
    {
        IsMarked = state;
        // With no material set for the new state, the text keeps the one it has.
        if ((state ? selectedTextMaterialId : normalTextMaterialId) is { } material)
            textFontController?.MaterialId = material;
    }

    protected override void Click()
    {
        ManualSelect();
        base.Click();
    }
}
