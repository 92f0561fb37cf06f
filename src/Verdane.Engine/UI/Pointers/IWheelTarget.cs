namespace Verdane.Engine.UI;

/// <summary>Hears the wheel turn over it.</summary>
public interface IWheelTarget : IPointerTarget
{
    void OnWheel(UiPointer pointer, Vector2 notches);
}
