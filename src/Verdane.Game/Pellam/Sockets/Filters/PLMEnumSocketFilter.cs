/*
 * Accepts a socketable of the same enum type whose value equals the filter's, the default value
 * included.
 */
namespace Verdane.Game.Pellam;

public class PLMEnumSocketFilter<T> : PLMSocketFilter where T : struct, Enum
{
    public T SocketType { get; set; }

    public override bool IsValid(PLMSocketable socketable) =>
        socketable is PLMEnumSocketable<T> typed && EqualityComparer<T>.Default.Equals(typed.SocketType, SocketType);
}
