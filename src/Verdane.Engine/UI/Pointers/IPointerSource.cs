namespace Verdane.Engine.UI;

/// <summary>Aims and presses pointers once a frame. Replace <see cref="Pointers.Source"/> for pointers held in a hand.</summary>
public interface IPointerSource
{
    IReadOnlyList<UiPointer> Active { get; }

    void Update();
}
