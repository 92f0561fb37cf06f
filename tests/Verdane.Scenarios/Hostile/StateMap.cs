using System.Reflection;

namespace Verdane.Scenarios;

/// <summary>What a component keeps where in the state of its object, read from what the generator has written into it.</summary>
internal sealed class StateMap
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private const BindingFlags Declared = Own | BindingFlags.Public;

    private readonly List<Reference> references = [];
    private readonly List<(Range Words, NetCodec<Vector3> Codec)> places = [];

    public StateMap(NetComponent part)
    {
        for (var type = part.GetType(); type != typeof(NetComponent); type = type.BaseType!)
        {
            foreach (var field in type.GetFields(Own))
            {
                if (!field.FieldType.IsAssignableTo(typeof(NetProperty)) || field.GetValue(part) is not NetProperty property)
                    continue;

                Start = End == 0 ? property.Words.Start.Value : Math.Min(Start, property.Words.Start.Value);
                End = Math.Max(End, property.Words.End.Value);
                var target = field.FieldType.GenericTypeArguments[0];
                if (property is NetValue<Vector3>)
                    places.Add((property.Words, (NetCodec<Vector3>)field.FieldType.GetField("codec", Own)!.GetValue(property)!));
                else if (target == typeof(NetObject) || target.IsAssignableTo(typeof(NetComponent)))
                    Learn(property, target);
            }
        }
    }

    /// <summary>Those of the game that declare any state.</summary>
    public static IEnumerable<Type> Types =>
        from type in typeof(RelayNetworkConnection).Assembly.GetTypes()
        where type.IsAssignableTo(typeof(NetComponent)) && SyncedBy(type).Any()
        orderby type.FullName
        select type;

    public bool HasReferences => references.Count > 0;

    /// <summary>The component's first word.</summary>
    public int Start { get; }

    /// <summary>The word after its last; 0 if it has none.</summary>
    public int End { get; }

    public static bool HoldsPlaces(Type component) => SyncedBy(component).Any(static property => property.PropertyType == typeof(Vector3));

    public static bool HoldsReferences(Type component) => SyncedBy(component)
        .Select(static property => property.PropertyType is { IsGenericType: true } list ? list.GenericTypeArguments[0] : property.PropertyType)
        .Any(static type => type == typeof(NetObject) || type.IsAssignableTo(typeof(NetComponent)));

    public void Place(int[] state, Vector3 place)
    {
        foreach (var (words, codec) in places)
            codec.Write(state.AsSpan(words), place);
    }

    /// <summary>Has all that can refer to something refer to what is given for its type.</summary>
    public void Refer(int[] state, Func<Type, KnownPart> refer)
    {
        foreach (var reference in references)
        {
            var target = refer(reference.Type);
            state[reference.Word] = (int)target.Owner;
            if (reference.HasPart)
                state[reference.Word + 1] = target.Index;
            if (reference.Counter >= 0)
                state[reference.Counter]++;
        }
    }

    private static IEnumerable<PropertyInfo> SyncedBy(Type component) =>
        component.GetProperties(Declared).Where(static property => property.IsDefined(typeof(SyncedAttribute)));

    private void Learn(NetProperty property, Type target)
    {
        // The last word of a list is its count.
        var isComponent = target != typeof(NetObject);
        var (start, end) = (property.Words.Start.Value, property.Words.End.Value);
        var counter = property.GetType().GetGenericTypeDefinition() == typeof(NetList<>) ? --end : -1;
        for (var word = start; word < end; word += isComponent ? 2 : 1)
            references.Add(new Reference(word, isComponent, counter, target));
    }

    /// <param name="HasPart">Whether the next word says which component is meant.</param>
    /// <param name="Counter">Where a list keeps its count, or -1.</param>
    private readonly record struct Reference(int Word, bool HasPart, int Counter, Type Type);
}
