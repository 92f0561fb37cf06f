namespace Verdane.Engine.Audio;

/// <summary>Carries one block up the mixer trees. Buses that nothing plays on cost nothing.</summary>
internal sealed class BusRouter
{
    // Every bus stands after its parent.
    private readonly List<MixerBus> used = [];
    private readonly List<MixerBus> usedBefore = [];

    /// <summary>The buffer to add a bus's input to; the block itself when there is no bus.</summary>
    public Span<Vector2> InputOf(MixerBus? bus, Span<Vector2> block)
    {
        if (bus is null)
            return block;

        if (!used.Contains(bus))
        {
            InputOf(bus.Parent, block);
            used.Add(bus);
            bus.BeginBlock(wasIdle: !usedBefore.Contains(bus));
        }

        return bus.Buffer.AsSpan(0, block.Length);
    }

    public void Drain(Span<Vector2> block)
    {
        for (var index = used.Count - 1; index >= 0; index--)
            used[index].MixInto(InputOf(used[index].Parent, block));

        usedBefore.Clear();
        usedBefore.AddRange(used);
        used.Clear();
    }
}
