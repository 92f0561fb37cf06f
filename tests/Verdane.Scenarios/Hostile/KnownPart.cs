namespace Verdane.Scenarios;

/// <summary>A networked component of the room, as whoever has played there knows it.</summary>
/// <param name="Owner">The id of its object.</param>
/// <param name="Index">Its place on that.</param>
/// <param name="TypeName">With its assembly.</param>
/// <param name="Start">Where its synced properties begin in its object's state.</param>
/// <param name="Words">Those, with each reference to something of the island. Empty if nobody can take the object.</param>
internal sealed record KnownPart(uint Owner, int Index, string TypeName, int Start, int[] Words)
{
    /// <summary>The same properties, with each place a long way off.</summary>
    public int[] Moved { get; init; } = [];

    public bool Is(Type type) => Type.GetType(TypeName)!.IsAssignableTo(type);
}
