namespace Verdane.Game.Pellam;

/// <summary>A thing that is of several kinds at once.</summary>
public class PLMEnumFlagsSocketable<T> : PLMSocketable where T : struct, Enum
{
    public T SocketType { get; set; }
}
