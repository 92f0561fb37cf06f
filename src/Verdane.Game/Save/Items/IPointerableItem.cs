namespace Verdane.Game.Save;

/// <summary>An item instance that can be told from others of its kind.</summary>
public interface IPointerableItem
{
    int Pointer { get; }
}
