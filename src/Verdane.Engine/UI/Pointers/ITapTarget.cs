namespace Verdane.Engine.UI;

/// <summary>Hears a click or tap: a press and a release on it, without something else being dragged in between.</summary>
public interface ITapTarget : IPointerTarget
{
    void OnTap(UiPointer pointer);
}
