using System.Numerics;

namespace Verdane.Protocol;

/// <summary>All that a room knows of one networked object. The relay holds the original and each peer a copy.</summary>
public sealed class ObjectRecord
{
    /// <summary>The template of scene objects and nested objects, which come into being with something else.</summary>
    public const int NoTemplate = -1;

    public required uint Id { get; init; }

    public int Template { get; init; } = NoTemplate;

    /// <summary>How many objects are nested in this one. They have the ids that follow its own.</summary>
    public int NestedCount { get; init; }

    /// <summary>A scene object always passes to the master.</summary>
    public Succession Succession { get; init; } = Succession.Master;

    /// <summary>A template's own. Other games copy nothing that claims another.</summary>
    public ObjectQuota Quota { get; init; }

    /// <summary>Zero if nobody has it.</summary>
    public int Authority
    {
        get;
        set
        {
            field = value;
            LastAuthority = value == 0 ? LastAuthority : value;
        }
    }

    /// <summary>Who has authority, or was the last to have it.</summary>
    public int LastAuthority { get; private set; }

    /// <summary>
    /// Counts the requests for authority that were granted. Each names the term it saw, so of several made at once only the first wins.
    /// What is inherited or given up keeps its term, and a request that is on its way then still counts.
    /// </summary>
    public int Term { get; set; }

    /// <summary>Where the object was spawned.</summary>
    public Vector3 Position { get; init; }

    public Quaternion Rotation { get; init; } = Quaternion.Identity;

    public required int[] Words { get; init; }

    public void Write(WireWriter writer)
    {
        writer.Unsigned(Id).Signed(Template).Count(NestedCount).Byte((byte)Succession).Count(Authority).Signed(Term);
        Quota.Write(writer);
        writer.Float(Position.X).Float(Position.Y).Float(Position.Z);
        writer.Float(Rotation.X).Float(Rotation.Y).Float(Rotation.Z).Float(Rotation.W);
        writer.Words(Words);
    }

    public static ObjectRecord Read(ref WireReader reader) => new()
    {
        Id = reader.Unsigned(),
        Template = reader.Signed(),
        NestedCount = reader.Count(Limits.NestedObjects),
        Succession = reader.Choice<Succession>(),
        Authority = reader.Count(ObjectIds.LastPlayer),
        Term = reader.Signed(),
        Quota = ObjectQuota.Read(ref reader),
        Position = new Vector3(reader.Float(), reader.Float(), reader.Float()),
        Rotation = new Quaternion(reader.Float(), reader.Float(), reader.Float(), reader.Float()),
        Words = reader.Words(),
    };
}
