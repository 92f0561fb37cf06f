namespace Verdane.Game.Pellam;

/// <summary>Wants a thing to have every flag of its own.</summary>
public class PLMEnumFlagsSocketFilter<T> : PLMSocketFilter where T : struct, Enum
{
    public T SocketType { get; set; }

    public override bool IsValid(PLMSocketable socketable) =>
        socketable is PLMEnumFlagsSocketable<T> typed
        && !EqualityComparer<T>.Default.Equals(typed.SocketType, default)
        && typed.SocketType.HasFlag(SocketType);
}
