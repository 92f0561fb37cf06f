namespace Verdane.Game.UI;

/// <summary>Stacks the menu's bars and its content by shares of the height. The content takes the room of a hidden bar.</summary>
public sealed class MenuLayoutGroup : Layout
{
    internal List<ElementResizeData> elements = [];
    internal List<UiRect> topBarElements = [];
    internal List<UiRect> bottomBarElements = [];

    public override bool PlacesChildren => false;

    public void SetTopBarVisible(bool visible) => SetVisible(topBarElements, visible);

    public void SetBottomBarVisible(bool visible) => SetVisible(bottomBarElements, visible);

    public void ResizeContent()
    {
        var share = SpareHeightPerElement();
        float top = 1;
        foreach (var (element, _, size, overdraw) in elements)
        {
            if (!element.Object.IsActive)
                continue;

            element.AnchorMax = element.AnchorMax with { Y = top + overdraw };
            top += overdraw - MathF.Min(share + size.Min, size.Max);
            element.AnchorMin = element.AnchorMin with { Y = top };
            element.Offset = Vector2.Zero;
            element.SizeOffset = Vector2.Zero;
        }
    }

    protected override void OnStart() => ResizeContent();

    protected override void Arrange(List<UiRect> children) => ResizeContent();

    private float SpareHeightPerElement()
    {
        float spare = 1;
        var sharers = 0;
        foreach (var (element, resizable, size, overdraw) in elements)
        {
            if (!element.Object.IsActive)
                continue;

            spare -= (resizable ? size.Min : element.AnchorMax.Y - element.AnchorMin.Y) - overdraw;
            sharers += resizable ? 1 : 0;
        }

        return sharers > 0 && spare > 0 ? spare / sharers : 0;
    }

    private void SetVisible(List<UiRect> bar, bool visible)
    {
        foreach (var part in bar)
            part.Object.SetActive(visible);
        ResizeContent();
    }

    /// <summary>A part of the menu. Its lengths are shares of the menu's height; the overdraw reaches into the part above.</summary>
    public sealed record ElementResizeData(UiRect Element, bool Resizable, MinMax<float> AnchorSize, float OverdrowMaxAnchor = 0);
}
