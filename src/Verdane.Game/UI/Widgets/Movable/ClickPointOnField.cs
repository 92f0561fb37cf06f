namespace Verdane.Game.UI;

/// <summary>Reports where in its rectangle the player tapped.</summary>
public sealed class ClickPointOnField : UiComponent, ITapTarget
{
    public event Action<Vector2>? onClick;

    public void OnTap(UiPointer pointer)
    {
        if (pointer.PointIn(Rect, out var point))
            onClick?.Invoke(point);
    }
}
