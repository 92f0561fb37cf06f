namespace Verdane.Engine.UI;

/// <summary>Hears when a pointer comes over its object or anything inside it, and when it leaves.</summary>
public interface IHoverTarget : IPointerTarget
{
    void OnHoverStart(UiPointer pointer);

    void OnHoverEnd(UiPointer pointer);
}
