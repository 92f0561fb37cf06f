namespace Verdane.Game.UI;

/// <summary>Reports where in its rectangle the player tapped.</summary>
public sealed class ClickPointOnField : UiComponent, ITapTarget
{
    public event Action<Vector2>? onClick;

    public Vector2 LastClickPos { get; private set; }

    public void OnTap(UiPointer pointer)
    {
        if (!pointer.PointIn(Rect, out var point))
            return;

        LastClickPos = point;
        onClick?.Invoke(point);
    }
}
