namespace Verdane.Engine.UI;

/// <summary>Sizes and places the children of its rectangle whenever they change. Derive from it for a custom arrangement.</summary>
public abstract class Layout : UiComponent, IMeasurable
{
    private readonly List<UiRect> items = [];

    public Edges Padding { get; set => Reshape(ref field, value); }

    /// <summary>False for a layout that only adjusts things, leaving children to fit their own content.</summary>
    public virtual bool PlacesChildren => true;

    /// <summary>The room inside the padding.</summary>
    protected Vector2 Room => Vector2.Max(Rect.Size - new Vector2(Padding.Horizontal, Padding.Vertical), default);

    public float MeasureWidth() => ContentWidth(Items()) + Padding.Horizontal;

    public float MeasureHeight(float width) => ContentHeight(Items(), MathF.Max(0, width - Padding.Horizontal)) + Padding.Vertical;

    // The game has layouts and list sources of its own.
    internal void Run() => Callbacks.Run(static layout => layout.Arrange(layout.Items()), this, this);

    protected virtual float ContentWidth(List<UiRect> children) => 0;

    protected virtual float ContentHeight(List<UiRect> children, float width) => 0;

    /// <summary>Places the active children that do not float.</summary>
    protected abstract void Arrange(List<UiRect> children);

    /// <summary>Places a child, measuring from the top left inside the padding.</summary>
    protected void Put(UiRect child, Vector2 topLeft, Vector2 size) => child.Place(topLeft + new Vector2(Padding.Left, Padding.Top), size);

    private protected override void Attach(UiNode node) => node.Layout = this;

    private protected override void Detach(UiNode node) => node.Layout = null;

    private List<UiRect> Items()
    {
        items.Clear();
        for (var i = 0; i < Object.Children.Length; i++)
        {
            if (Object.Children[i] is { IsActive: true } child && child.Get<UiRect>() is { Sizing.Floats: false } rect)
                items.Add(rect);
        }

        return items;
    }
}
