/*
 * Compares the nearest UiGroup above with its last seen state in each frame and resizes when they
 * differ, as they do the first time; without a group, only a call to SetSizeToChildren resizes.
 */
namespace Verdane.Game.UI;

/// <summary>Makes a row or a column as long as its visible children, anew whenever the group above it fades or switches.</summary>
public sealed class LayoutSizeToContentAdjuster : UiComponent
{
    [Wired] internal StackLayout thisLayout;

    private (float Alpha, bool Interactable, bool BlocksPointer)? lastGroup;

    public void SetSizeToChildren()
    {
        var isRow = thisLayout.Axis == Axis.Horizontal;
        // Starts one gap short, as each child brings one: padding of 20, a gap of 10 and three
        // children of 50 give 10 + 3 * 60 = 190.
        var length = (isRow ? thisLayout.Padding.Horizontal : thisLayout.Padding.Vertical) - thisLayout.Gap;
        foreach (var child in Object.Children)
        {
            if (child.IsActive && child.Get<UiRect>() is { } rect)
                length += thisLayout.Gap + (isRow ? rect.PreferredWidth : rect.PreferredHeight(rect.Width));
        }

        Rect.Size = isRow ? Rect.Size with { X = length } : Rect.Size with { Y = length };
    }

    protected override void OnFrame()
    {
        if (GetInParents<UiGroup>() is not { } group || lastGroup == (group.Alpha, group.Interactable, group.BlocksPointer))
            return;

        lastGroup = (group.Alpha, group.Interactable, group.BlocksPointer);
        SetSizeToChildren();
    }
}
