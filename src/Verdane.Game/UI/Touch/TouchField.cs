namespace Verdane.Game.UI;

/// <summary>A drag area without an input control, for a mouse as well as for a finger.</summary>
public sealed class TouchField : Component, IPressTarget, IDragTarget
{
    private int? pointerId;
    private (Vector2 Delta, int Frame) last;

    /// <summary>How far the pointer was dragged in this frame.</summary>
    public Vector2 Direction => last.Frame == Time.Frame ? last.Delta : Vector2.Zero;

    public void OnPress(UiPointer pointer) => pointerId ??= pointer.Id;

    public void OnRelease(UiPointer pointer)
    {
        if (pointer.Id == pointerId)
            pointerId = null;
    }

    public void OnDragStart(UiPointer pointer) => OnDragMove(pointer);

    public void OnDragMove(UiPointer pointer)
    {
        if (pointer.Id == pointerId)
            last = (pointer.Delta, Time.Frame);
    }

    public void OnDragEnd(UiPointer pointer) => OnRelease(pointer);

    protected override void OnDisable() => pointerId = null;
}
