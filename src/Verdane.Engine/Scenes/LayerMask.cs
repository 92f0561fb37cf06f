/*
 * Packs a set of layers into an int, where bit n stands for layer n, so that union, intersection
 * and complement are single bit operations.
 */
namespace Verdane.Engine.Scenes;

/// <summary>A set of layers, one bit each.</summary>
public readonly record struct LayerMask(int Bits)
{
    public static LayerMask None => default;

    public static LayerMask All => new(~0);

    public static LayerMask Of(params ReadOnlySpan<int> layers)
    {
        var bits = 0;
        // A negative layer adds nothing, such as the -1 that Layers.IndexOf gives for an unknown
        // name: Of(-1, 3) yields 8.
        foreach (var layer in layers)
            bits |= layer < 0 ? 0 : 1 << layer;
        return new LayerMask(bits);
    }

    public bool Contains(int layer) => (Bits & (1 << layer)) != 0;

    public static LayerMask operator |(LayerMask left, LayerMask right) => new(left.Bits | right.Bits);

    public static LayerMask operator &(LayerMask left, LayerMask right) => new(left.Bits & right.Bits);

    public static LayerMask operator ~(LayerMask mask) => new(~mask.Bits);
}
