/*
 * Carries the one enum value that a PLMEnumSocketFilter of the same type compares.
 */
namespace Verdane.Game.Pellam;

public class PLMEnumSocketable<T> : PLMSocketable where T : struct, Enum
{
    public T SocketType { get; set; }
}
