namespace Verdane.Protocol;

/// <summary>Names a lobby. Games see and join each other's rooms only if they share both parts.</summary>
/// <param name="Edition">Stands for everything that two games must have in common to understand each other's objects.</param>
public readonly record struct LobbyId(string Region, string Edition)
{
    public WireWriter Write(WireWriter writer) => writer.Name(Region).Name(Edition);

    public static LobbyId Read(ref WireReader reader) => new(reader.Name(), reader.Name());
}
