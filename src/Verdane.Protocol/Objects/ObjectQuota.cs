namespace Verdane.Protocol;

/// <summary>
/// How many objects play makes of those that have this quota, which are counted together. The relay takes no more of one player's, so that
/// no modified game can fill the others'.
/// </summary>
/// <param name="Kind">Tells quotas apart. An object without one, whose kind is 0, is not counted.</param>
/// <param name="Each">How many one player may have.</param>
/// <param name="EachPerPlayer">How many more for each player in the room, for what whoever runs the map makes for all of them.</param>
/// <param name="Left">How many may stay of all players together who have left the room.</param>
public readonly record struct ObjectQuota(int Kind, int Each, int EachPerPlayer = 0, int Left = 0)
{
    public bool IsNone => Kind == 0;

    public int For(int players) => Each + EachPerPlayer * players;

    public void Write(WireWriter writer)
    {
        writer.Count(Kind);
        if (!IsNone)
            writer.Count(Each).Count(EachPerPlayer).Count(Left);
    }

    public static ObjectQuota Read(ref WireReader reader)
    {
        var kind = reader.Count(byte.MaxValue);
        return kind == 0 ? default : new ObjectQuota(
            kind, reader.Count(Limits.ObjectsInRoom), reader.Count(Limits.ObjectsInRoom), reader.Count(Limits.ObjectsInRoom));
    }
}
