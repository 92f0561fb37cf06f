using System.Runtime.InteropServices;

namespace Verdane.Engine.UI;

/// <summary>Everything a canvas draws, back to front.</summary>
public sealed class QuadList
{
    private readonly List<UiQuad> quads = [];
    private readonly List<QuadBatch> batches = [];

    public ReadOnlySpan<UiQuad> Quads => CollectionsMarshal.AsSpan(quads);

    public ReadOnlySpan<QuadBatch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>Rises each time the list is filled anew.</summary>
    public int Version { get; private set; }

    internal void Clear()
    {
        quads.Clear();
        batches.Clear();
        Version++;
    }

    internal void Add(in UiQuad quad, Texture? texture)
    {
        if (batches.Count == 0 || (texture is not null && batches[^1].Texture is { } bound && bound != texture))
        {
            batches.Add(new QuadBatch(quads.Count, 0, texture));
        }

        ref var batch = ref CollectionsMarshal.AsSpan(batches)[^1];
        batch = new QuadBatch(batch.First, batch.Count + 1, batch.Texture ?? texture);
        quads.Add(quad);
    }
}
