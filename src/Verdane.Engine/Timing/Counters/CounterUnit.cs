/*
 * Says whether a counter's whole number is a count, nanoseconds or bytes.
 */
namespace Verdane.Engine.Timing;

public enum CounterUnit
{
    Count,
    Nanoseconds,
    Bytes,
}
