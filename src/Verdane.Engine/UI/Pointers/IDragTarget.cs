namespace Verdane.Engine.UI;

/// <summary>Hears a pointer that was pressed on it move.</summary>
public interface IDragTarget : IPointerTarget
{
    /// <summary>Whether dragging begins with the first movement, as on a stick, rather than after a few pixels.</summary>
    bool DragsAtOnce => false;

    void OnDragStart(UiPointer pointer);

    void OnDragMove(UiPointer pointer);

    void OnDragEnd(UiPointer pointer);
}
