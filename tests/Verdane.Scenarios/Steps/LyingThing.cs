namespace Verdane.Scenarios;

/// <summary>Something that lies about, as one player sees it.</summary>
/// <param name="Looks">What it is, and which parts of it show.</param>
/// <param name="State">Who may take it.</param>
/// <param name="Place">In the world, as three numbers.</param>
internal sealed record LyingThing(string Looks, string State, float[] Place)
{
    /// <summary>What a friend dropped comes to rest a little elsewhere in each game.</summary>
    private const float Leeway = 0.4f;

    public bool IsSameAs(LyingThing other) =>
        (Looks, State) == (other.Looks, other.State) && Vector3.Distance(new(Place), new(other.Place)) < Leeway;

    public override string ToString() => $"{Looks}, {State}, at {string.Join(' ', Place)}";
}
