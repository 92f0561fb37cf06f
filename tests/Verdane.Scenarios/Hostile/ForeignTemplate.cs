using System.Reflection;
using Verdane.Protocol;

namespace Verdane.Scenarios;

/// <summary>What a modified game knows of a template: how to spawn it without having a copy, and what it can refer to.</summary>
internal sealed class ForeignTemplate
{
    private readonly Template template;
    private readonly NetObject[] family;
    private readonly List<Reference> references = [];
    private readonly List<(int Member, Range Words, NetCodec<Vector3> Codec)> places = [];

    public ForeignTemplate(Template template)
    {
        this.template = template;
        family = template.Prototype.Require<NetObject>().Family;
        Parts = [.. family.SelectMany(static (member, place) => PartsOf(member).Select(part => (place, part)))];
        Parts.ForEach(part => Learn(part.Member, part.Part));
    }

    public string Name => template.Name;

    public bool HasReferences => references.Count > 0;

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
        var templateId = NetSettings.Templates.IdOf(template);
        var example = view.Examples.GetValueOrDefault(templateId) ?? Array.ConvertAll(family, static member => member.State.Defaults);
        var words = Array.ConvertAll(example, static state => state.ToArray());
        foreach (var (member, range, codec) in places)
            codec.Write(words[member].AsSpan(range), place);
        foreach (var reference in references)
        {
            if (refer?.Invoke(reference.Type) is not { } target)
                break;

            words[reference.Member][reference.Word] = (int)target.Owner;
            if (reference.HasPart)
                words[reference.Member][reference.Word + 1] = target.Index;
            if (reference.Counter >= 0)
                words[reference.Member][reference.Counter]++;
        }

        // The root goes last, as the relay wants to know first what is nested in it.
        for (var index = family.Length - 1; index >= 0; index--)
        {
            line.Spawn(new ObjectRecord
            {
                Id = id + (uint)index,
                Template = index == 0 ? templateId : ObjectRecord.NoTemplate,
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

    /// <summary>Reads where the state keeps places and references from what the generator has written into the component.</summary>
    private void Learn(int member, NetComponent part)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

        for (var type = part.GetType(); type != typeof(NetComponent); type = type.BaseType!)
        {
            foreach (var field in type.GetFields(Own))
            {
                if (!field.FieldType.IsAssignableTo(typeof(NetProperty)) || field.GetValue(part) is not NetProperty property)
                    continue;

                var target = field.FieldType.GenericTypeArguments[0];
                if (property is NetValue<Vector3>)
                    places.Add((member, property.Words, (NetCodec<Vector3>)field.FieldType.GetField("codec", Own)!.GetValue(property)!));
                else if (target == typeof(NetObject) || target.IsAssignableTo(typeof(NetComponent)))
                    Learn(member, property, target);
            }
        }
    }

    private void Learn(int member, NetProperty property, Type target)
    {
        // The last word of a list is its count.
        var isComponent = target != typeof(NetObject);
        var (start, end) = (property.Words.Start.Value, property.Words.End.Value);
        var counter = property.GetType().GetGenericTypeDefinition() == typeof(NetList<>) ? --end : -1;
        for (var word = start; word < end; word += isComponent ? 2 : 1)
            references.Add(new Reference(member, word, isComponent, counter, target));
    }

    /// <param name="Member">The place in the family of the object that holds it.</param>
    /// <param name="Word">Where it is in that object's state.</param>
    /// <param name="HasPart">Whether the next word says which component is meant.</param>
    /// <param name="Counter">Where a list keeps its count, or -1.</param>
    private readonly record struct Reference(int Member, int Word, bool HasPart, int Counter, Type Type);
}
