namespace Verdane.Engine.UI;

/// <summary>A component that lives on a rectangle, and gives its object one if it has none.</summary>
public abstract class UiComponent : Component
{
    private UiRect? rect;

    public UiRect Rect => rect ??= UiRect.Of(Object);

    protected override void OnCreate() => Attach(Rect.Node);

    protected override void OnEnable() => Rect.RequestLayout();

    protected override void OnDisable() => rect?.RequestLayout();

    protected override void OnDestroy() => Detach(Rect.Node);

    /// <summary>Stores a setting that changes only how it looks.</summary>
    protected void Restyle<T>(ref T setting, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(setting, value))
        {
            setting = value;
            rect?.Node.Repaint();
        }
    }

    /// <summary>Stores a setting that changes its size or arrangement; true if it differs.</summary>
    protected bool Reshape<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return false;

        setting = value;
        rect?.RequestLayout();
        return true;
    }

    private protected virtual void Attach(UiNode node)
    {
    }

    private protected virtual void Detach(UiNode node)
    {
    }
}
