/*
 * Turns pointer positions within the viewport into scroll steps. OnBeginDrag sets the centre of
 * the dead zone, and OnDrag returns zero until the pointer has left it, then the distance by which
 * a smoothed position still trails the pointer. Hovering shares this state: it starts both
 * positions anew, and leaving stops the steps.
 */
namespace Verdane.Game.UI;

/// <summary>Turns an unsteady pointer's drag into smooth steps, and ignores it until it has left a dead zone.</summary>
public sealed class DeadzoneScrollBehaviour : Component, IHoverTarget
{
    [Wired] internal UIScrollData scrollData;

    private Vector2 currentPosition;
    private Vector2 deadzoneCenter;
    private bool isStartingDragging;
    private bool isPointerOnRect;

    public UiRect Viewport { get => field ??= UiRect.Of(Object); set; }

    public float SqrDeadzoneRadius => scrollData.deadzoneRadius * scrollData.deadzoneRadius;

    public void OnBeginDrag(UiPointer eventData)
    {
        UpdatePointerPositionRect(eventData);
        isStartingDragging = true;
    }

    /// <summary>How far to move the content.</summary>
    public Vector2 OnDrag(UiPointer eventData)
    {
        if (!eventData.PointIn(Viewport, out var point) || (isStartingDragging && !IsOutsideDeadzone(point)))
            return Vector2.Zero;

        // The smoothed position starts here, so the way through the dead zone is not made up in
        // one jump and this first step is zero.
        if (isStartingDragging)
            (isStartingDragging, currentPosition) = (false, point);

        if (eventData.Dragged != Object || !isPointerOnRect)
            return Vector2.Zero;

        // With a smoothingFactor of 0.25 and the pointer 8 ahead, the position moves 6 and the
        // step is 2.
        currentPosition = Vector2.Mix(currentPosition, point, 1 - scrollData.smoothingFactor);
        return point - currentPosition;
    }

    public void OnEndDrag() => isStartingDragging = false;

    public void UpdatePointerPositionRect(UiPointer eventData)
    {
        isPointerOnRect = true;
        eventData.PointIn(Viewport, out currentPosition);
        deadzoneCenter = currentPosition;
    }

    public bool IsOutsideDeadzone(Vector2 pointerPosition) => Vector2.DistanceSquared(deadzoneCenter, pointerPosition) > SqrDeadzoneRadius;

    public void OnHoverStart(UiPointer pointer) => UpdatePointerPositionRect(pointer);

    public void OnHoverEnd(UiPointer pointer) => isPointerOnRect = false;
}
