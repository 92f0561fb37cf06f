namespace Verdane.Game.UI;

/// <summary>Makes a row or a column as long as its visible children.</summary>
public sealed class LayoutSizeToContentAdjuster : UiComponent
{
    [Wired] internal StackLayout thisLayout;

    public void SetSizeToChildren()
    {
        var isRow = thisLayout.Axis == Axis.Horizontal;
        var length = (isRow ? thisLayout.Padding.Horizontal : thisLayout.Padding.Vertical) - thisLayout.Gap;
        foreach (var child in Object.Children)
        {
            if (child.IsActive && child.Get<UiRect>() is { } rect)
                length += thisLayout.Gap + (isRow ? rect.Width : rect.Height);
        }

        Rect.Size = isRow ? Rect.Size with { X = length } : Rect.Size with { Y = length };
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        SetSizeToChildren();
    }
}
