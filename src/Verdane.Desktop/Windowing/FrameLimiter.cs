/*
 * Waits until one frame's length after the last start, about 16.7 ms at a cap of 60; a cap of zero
 * or less never waits.
 */
using static SDL.SDL3;

namespace Verdane.Desktop;

/// <summary>Keeps frames from following each other faster than a cap.</summary>
internal sealed class FrameLimiter
{
    private const ulong NanosecondsPerSecond = 1_000_000_000;

    private ulong frameStart;

    public void Wait(int framesPerSecond)
    {
        var now = SDL_GetTicksNS();
        var due = framesPerSecond > 0 ? frameStart + NanosecondsPerSecond / (ulong)framesPerSecond : now;
        if (due > now)
            SDL_DelayPrecise(due - now);

        // After a late frame, counting restarts from now, so no burst of short frames follows.
        frameStart = Math.Max(due, now);
    }
}
