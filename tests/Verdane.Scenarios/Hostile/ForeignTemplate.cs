using Verdane.Protocol;

namespace Verdane.Scenarios;

/// <summary>What a modified game knows of a template: how to spawn it without having a copy, and what it can refer to.</summary>
internal sealed class ForeignTemplate
{
    private readonly Template template;
    private readonly NetObject[] family;
    private readonly List<(int Member, StateMap Map)> maps;

    public ForeignTemplate(Template template)
    {
        this.template = template;
        family = template.Prototype.Require<NetObject>().Family;
        Parts = [.. family.SelectMany(static (member, place) => PartsOf(member).Select(part => (place, part)))];
        maps = Parts.ConvertAll(static part => (part.Member, new StateMap(part.Part)));
    }

    public string Name => template.Name;

    public int Id => NetSettings.Templates.IdOf(template);

    public bool HasReferences => maps.Exists(static part => part.Map.HasReferences);

    public bool IsFigure => family[0].WhenAuthorityLeaves == Succession.Never;

    public bool OutlivesItsPlayer => family[0].WhenAuthorityLeaves is Succession.Master or Succession.Nobody;

    /// <summary>How many ids a copy takes.</summary>
    public int Size => family.Length;

    /// <summary>What the relay counts for a copy.</summary>
    public int Cost => family.Sum(static member => 16 + member.State.Defaults.Length);

    /// <summary>With the place in the family of what each is on.</summary>
    public List<(int Member, NetComponent Part)> Parts { get; }

    /// <summary>
    /// Spawns a copy that looks like one of the room's, if it has any. All that can refer to something refers to what is given for its type.
    /// </summary>
    public uint Spawn(HostileLine line, HostileView view, Vector3 place, Func<Type, KnownPart>? refer = null)
    {
        var id = line.ReserveIds(family.Length);
        var example = view.Examples.GetValueOrDefault(Id) ?? Array.ConvertAll(family, static member => member.State.Defaults);
        var words = Array.ConvertAll(example, static state => state.ToArray());
        foreach (var (member, map) in maps)
        {
            map.Place(words[member], place);
            if (refer is not null)
                map.Refer(words[member], refer);
        }

        // The root goes last, as the relay wants to know first what is nested in it.
        for (var index = family.Length - 1; index >= 0; index--)
        {
            line.Spawn(new ObjectRecord
            {
                Id = id + (uint)index,
                Template = index == 0 ? Id : ObjectRecord.NoTemplate,
                NestedCount = index == 0 ? family.Length - 1 : 0,
                Succession = index == 0 ? family[0].WhenAuthorityLeaves : IsFigure ? Succession.Never : Succession.Master,
                Quota = index == 0 ? family[0].Quota : default,
                Position = place,
                Words = words[index],
            });
        }

        line.Own.Add(id);
        return id;
    }

    /// <summary>Where a copy of this has a part of that type, or else its first one: what is looked up is spawned all the same.</summary>
    public int PlaceOf(Type type) => Math.Max(0, PartsOf(family[0]).FindIndex(type.IsInstanceOfType));

    private static List<NetComponent> PartsOf(NetObject member)
    {
        // Laying out the state finds the parts.
        _ = member.State;
        var parts = new List<NetComponent>();
        while (member.PartAt(parts.Count) is { } part)
            parts.Add(part);

        return parts;
    }
}
