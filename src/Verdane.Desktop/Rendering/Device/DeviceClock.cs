using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>Measures how long the device works on a frame. It learns that frames later, and never waits for it.</summary>
internal sealed class DeviceClock(GL gl)
{
    private const float MillisecondsPerNanosecond = 1e-6f;

    private readonly uint query = gl.GenQuery();
    private bool isMeasuring;
    private bool isAwaited;
    private float lastMilliseconds;
    private long begun;

    public void Begin()
    {
        isMeasuring = !isAwaited;
        if (!isMeasuring)
            return;

        begun = Stopwatch.GetTimestamp();
        gl.BeginQuery(QueryTarget.TimeElapsed, query);
    }

    /// <summary>Gives the last frame that is known.</summary>
    public float End()
    {
        if (isMeasuring)
        {
            gl.EndQuery(QueryTarget.TimeElapsed);
            (isMeasuring, isAwaited) = (false, true);
        }

        if (gl.GetQueryObject(query, QueryObjectParameterName.ResultAvailable) is var isKnown && isKnown != 0)
        {
            gl.GetQueryObject(query, QueryObjectParameterName.Result, out ulong nanoseconds);

            // A software device counts its first frame from the start of the machine.
            var longest = (float)Stopwatch.GetElapsedTime(begun).TotalMilliseconds;
            (lastMilliseconds, isAwaited) = (MathF.Min(nanoseconds * MillisecondsPerNanosecond, longest), false);
        }

        return lastMilliseconds;
    }
}
