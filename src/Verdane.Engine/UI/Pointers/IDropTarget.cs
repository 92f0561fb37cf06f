namespace Verdane.Engine.UI;

/// <summary>Hears when <see cref="UiPointer.Dragged"/> is let go over it.</summary>
public interface IDropTarget : IPointerTarget
{
    void OnDrop(UiPointer pointer);
}
