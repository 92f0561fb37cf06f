/*
 * Groups the frame counters; a lookup needs the group and the name.
 */
namespace Verdane.Engine.Timing;

public enum CounterCategory
{
    Render,
    Internal,
    Memory,
}
