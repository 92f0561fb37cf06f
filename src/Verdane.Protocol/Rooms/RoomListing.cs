/*
 * Carries one room's summary over the wire, for the lobby's list and at the head of a Welcome.
 */
namespace Verdane.Protocol;

/// <summary>A room as the lobby shows it.</summary>
public sealed record RoomListing(string Name, string Region, int PlayerCount, int MaxPlayers, RoomProperties Properties)
{
    public void Write(WireWriter writer) => Properties.Write(writer.Name(Name).Name(Region).Count(PlayerCount).Count(MaxPlayers));

    /// <summary>
    /// Arguments are read left to right, so their order must match Write; swapped names or counts
    /// would still compile.
    /// </summary>
    public static RoomListing Read(ref WireReader reader) => new(
        reader.Name(),
        reader.Name(),
        reader.Count(Limits.PlayersInRoom),
        reader.Count(Limits.PlayersInRoom),
        RoomProperties.Read(ref reader));
}
