namespace Verdane.Game.UI;

/// <summary>Lets the player drag a part of the HUD anywhere on the screen.</summary>
public sealed class DraggableUIElement : Component, IDragTarget, IHudElement
{
    public readonly WiredEvent onMoved = new();

    internal string saveKey = "";

    /// <summary>What moves, which must not be placed by a layout; this object if left empty.</summary>
    internal UiRect? target;

    private Vector2 offsetPosition;

    public string SaveKey => saveKey;

    public Vector2 OffsetPosition
    {
        get => offsetPosition;
        set
        {
            MoveBy(value - offsetPosition);
            BindToCanvas();
        }
    }

    private UiRect Target => target ??= UiRect.Of(Object);

    private UiCanvas? Canvas => field ??= GetInParents<UiCanvas>(includeInactive: true);

    public void SetSaveKey() => saveKey = Object.Name;

    public void OnDragStart(UiPointer pointer)
    {
        if (Canvas is not null)
            return;

        Log.Error("UI element could not find canvas");
        Enabled = false;
    }

    public void OnDragMove(UiPointer pointer) => OffsetPosition += pointer.Delta / (Canvas?.Scale ?? 1);

    public void OnDragEnd(UiPointer pointer) => onMoved.Raise();

    public void BindToCanvas()
    {
        if (Canvas is not { IsLive: true } canvas || !Target.IsLive)
            return;

        canvas.Rect.LayOutNow();
        MoveBy(SidesTest(Target.ToScreen(Vector2.Zero), Target.ToScreen(Vector2.One)) / canvas.Scale);
    }

    /// <summary>The step, in pixels, that brings a rectangle back within the four sides of the screen.</summary>
    private static Vector2 SidesTest(Vector2 bottomLeft, Vector2 topRight) =>
        Vector2.Max(-bottomLeft, Vector2.Zero) - Vector2.Max(topRight - Display.Size, Vector2.Zero);

    private void MoveBy(Vector2 step)
    {
        offsetPosition += step;
        Target.Offset += step;
    }
}
