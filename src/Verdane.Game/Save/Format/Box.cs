namespace Verdane.Game.Save;

/// <summary>The stored shape of a boxed number.</summary>
internal struct Box<T>(T value)
{
    public T value = value;
}
