namespace Verdane.Scenarios;

/// <summary>A networked component of the room, as whoever has played there knows it.</summary>
/// <param name="Owner">The id of its object.</param>
/// <param name="Index">Its place on that.</param>
internal readonly record struct KnownPart(uint Owner, int Index, Type Type)
{
    /// <summary>All that this game has copies of.</summary>
    public static string DescribeRoom()
    {
        var lines = new List<string>();
        foreach (var instance in RelayNetworkConnection.Runner!.Room!.Objects.Instances)
        {
            for (var index = 0; instance.PartAt(index) is { } part; index++)
                lines.Add(FormattableString.Invariant($"{instance.Id.Value} {index} {part.GetType().AssemblyQualifiedName}"));
        }

        return string.Join('\n', lines);
    }

    public static List<KnownPart> Parse(string room) => [.. room.Split('\n').Select(static line =>
    {
        var words = line.Split(' ', 3);
        return new KnownPart(uint.Parse(words[0]), int.Parse(words[1]), Type.GetType(words[2])!);
    })];
}
