namespace Verdane.Scenarios;

/// <summary>A networked component of the room, as whoever has played there knows it.</summary>
/// <param name="Owner">The id of its object.</param>
/// <param name="Index">Its place on that.</param>
/// <param name="TypeName">With its assembly.</param>
internal sealed record KnownPart(uint Owner, int Index, string TypeName)
{
    public bool Is(Type type) => Type.GetType(TypeName)!.IsAssignableTo(type);
}
