using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics.X86;

namespace Verdane.Engine.Scenes;

/// <summary>A loop over scattered objects spends its time waiting for memory, unless it asks for each a few turns ahead.</summary>
internal static class Prefetch
{
    private const int CacheLine = 64;

    /// <summary>Only a hint to the processor: it never reads, so neither null nor an object that moves can do harm.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static unsafe void Soon(object? thing)
    {
        if (Sse.IsSupported)
        {
            var start = (byte*)Unsafe.As<object?, nint>(ref thing);
            Sse.Prefetch0(start);
            Sse.Prefetch0(start + CacheLine);
            Sse.Prefetch0(start + 2 * CacheLine);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static void Soon<T>(ReadOnlySpan<T> things, int index) where T : class?
    {
        if ((uint)index < (uint)things.Length)
            Soon(things[index]);
    }
}
