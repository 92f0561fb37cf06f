/*
 * Views a value as a span of floats and stores each as a rounded count of steps, which reading
 * multiplies back. T must consist of floats alone, because both its size and its memory are taken
 * as such.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Verdane.Engine.Net;

/// <summary>A float, a vector or a rotation, each component as a whole number of steps.</summary>
public sealed class FixedPointCodec<T>(float accuracy) : NetCodec<T> where T : unmanaged
{
    private readonly float stepsPerUnit = 1 / accuracy;

    public override int Size => Unsafe.SizeOf<T>() / sizeof(float);

    public override void Write(Span<int> words, T value)
    {
        var components = Components(ref value);
        // The cast cuts toward zero, so half a step is added away from zero first: at an accuracy
        // of 0.01, 1.237 becomes 124.2, then 124, and reads as about 1.24.
        for (var index = 0; index < components.Length; index++)
            words[index] = (int)(components[index] * stepsPerUnit + (components[index] < 0 ? -0.5f : 0.5f));
    }

    public override T Read(ReadOnlySpan<int> words, NetRunner runner)
    {
        T value = default;
        var components = Components(ref value);
        for (var index = 0; index < components.Length; index++)
            components[index] = words[index] * accuracy;

        // Rounding each component apart leaves a rotation slightly off unit length.
        return value is Quaternion rotation ? Unsafe.BitCast<Quaternion, T>(rotation.Normalized) : value;
    }

    public override T Blend(T from, T to, float progress)
    {
        if (from is Quaternion start && to is Quaternion end)
            return Unsafe.BitCast<Quaternion, T>(Quaternion.Mix(start, end, progress));

        // This changes the method's own copy of from, which is then returned.
        var blended = Components(ref from);
        var target = Components(ref to);
        for (var index = 0; index < blended.Length; index++)
            blended[index] += (target[index] - blended[index]) * progress;

        return from;
    }

    private static Span<float> Components(ref T value) => MemoryMarshal.Cast<T, float>(new Span<T>(ref value));
}
