using System.Runtime.InteropServices;

namespace Verdane.Engine.UI;

/// <summary>Everything a canvas draws, back to front.</summary>
public sealed class QuadList
{
    /// <summary>The area, in square units, from which filling a quad costs more than a draw call of its own.</summary>
    private const float LargeArea = 64 * 64;

    private readonly List<UiQuad> quads = [];
    private readonly List<QuadBatch> batches = [];

    public ReadOnlySpan<UiQuad> Quads => CollectionsMarshal.AsSpan(quads);

    public ReadOnlySpan<QuadBatch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>Rises each time the list is filled anew.</summary>
    public int Version { get; private set; }

    /// <summary>Whether it covers the whole screen, so that nothing behind it need be drawn.</summary>
    public bool IsOpaque { get; private set; }

    /// <summary>Drops what was added so far, for a quad that is about to cover the screen.</summary>
    internal void BeginOpaque()
    {
        Clear();
        IsOpaque = true;
    }

    internal void Clear()
    {
        IsOpaque = false;
        quads.Clear();
        batches.Clear();
        Version++;
    }

    internal void Add(in UiQuad quad, Texture? texture)
    {
        var isLarge = Vector3.Cross(quad.Across, quad.Up).LengthSquared() > LargeArea * LargeArea && quad.Sector.Y >= 1;
        int? onlyKind = isLarge ? (int)quad.Kind : null;
        if (batches.Count == 0 || batches[^1].OnlyKind != onlyKind
            || (texture is not null && batches[^1].Texture is { } bound && bound != texture))
        {
            batches.Add(new QuadBatch(quads.Count, 0, texture, onlyKind));
        }

        ref var batch = ref CollectionsMarshal.AsSpan(batches)[^1];
        batch = batch with { Count = batch.Count + 1, Texture = batch.Texture ?? texture };
        quads.Add(quad);
    }
}
