namespace Verdane.Engine.UI;

/// <summary>Something that is only read. Whoever points at it, or goes there with the focus, is taken to have seen it.</summary>
public sealed class RestingPlace : Control
{
    public event Action? Seen;

    public override void OnHoverStart(UiPointer pointer)
    {
        base.OnHoverStart(pointer);
        Seen?.Invoke();
    }

    protected override void OnFocusChanged(bool focused)
    {
        if (focused)
            Seen?.Invoke();
    }
}
