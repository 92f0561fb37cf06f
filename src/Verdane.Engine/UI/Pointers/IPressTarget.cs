namespace Verdane.Engine.UI;

/// <summary>Hears a pointer go down on it, and that pointer's release wherever it happens.</summary>
public interface IPressTarget : IPointerTarget
{
    void OnPress(UiPointer pointer);

    void OnRelease(UiPointer pointer);
}
