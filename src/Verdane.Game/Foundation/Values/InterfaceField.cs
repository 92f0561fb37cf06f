namespace Verdane.Game.Foundation;

/// <summary>A reference to a component or asset that is used through an interface.</summary>
public readonly struct InterfaceField<T>(object? objectRef) where T : class
{
    public bool HasValue => objectRef.Exists();

    public T? Value => objectRef.OrNull() as T;
}
