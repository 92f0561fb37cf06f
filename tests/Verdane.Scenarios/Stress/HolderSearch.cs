/*
 * Searches breadth first from the static fields of the loaded Verdane assemblies through the
 * instance fields and array elements of what they refer to. Reach records who first led to an
 * object and queues it, and Follow reads what a queued object refers to. As nearer objects are
 * read first, the first way found is a shortest one, and WayTo walks it back from holder to
 * holder.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Verdane.Scenarios;

/// <summary>Says what keeps an object in memory: the shortest way to it from a static field of ours.</summary>
internal sealed class HolderSearch
{
    /// <summary>
    /// GetFields on a derived type leaves out the private fields of its bases, so FieldsOf asks
    /// every base for its own.
    /// </summary>
    private const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> References = [];

    /// <summary>
    /// Compared by reference, so that two objects that count as equal stay two steps.
    /// </summary>
    private readonly Dictionary<object, (object? Holder, string Member)> reached = new(ReferenceEqualityComparer.Instance);
    private readonly Queue<object> unread = [];

    /// <summary>Nothing is found if only a thread or a handle holds it.</summary>
    public static string Describe(object held) => new HolderSearch().WayTo(held);

    private string WayTo(object held)
    {
        foreach (var type in AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => assembly.GetName().Name!.StartsWith("Verdane", StringComparison.Ordinal))
            .SelectMany(assembly => assembly.GetTypes()).Where(type => !type.ContainsGenericParameters))
        {
            // Constants hold no object of their own and are passed over.
            foreach (var field in type.GetFields(Declared | BindingFlags.Static).Where(field => !field.IsLiteral && MayRefer(field.FieldType)))
                Reach(field.GetValue(null), null, $"{type.Name}.{field.Name}");
        }

        while (!reached.ContainsKey(held) && unread.TryDequeue(out var next))
            Follow(next, next);
        if (!reached.ContainsKey(held))
            return "nothing static";

        List<string> way = [];
        // Static fields have no holder, which ends the walk. It starts at the held object, hence
        // the reversal.
        for (object? at = held; at is not null; at = reached[at].Holder)
            way.Add($"{reached[at].Member}: {at.GetType().Name}");
        way.Reverse();
        return string.Join(" > ", way);
    }

    private void Follow(object value, object holder)
    {
        if (value is Array array)
        {
            if (!MayRefer(array.GetType().GetElementType()!))
                return;
            foreach (var (index, element) in array.Cast<object?>().Index())
                Reach(element, holder, $"[{index}]");
            return;
        }

        foreach (var field in References.GetOrAdd(value.GetType(), FieldsOf))
            Reach(field.GetValue(value), holder, field.Name);
    }

    private void Reach(object? value, object? holder, string member)
    {
        if (value is null or string or Pointer or MemberInfo or Assembly)
            return;
        // A boxed struct is a copy without identity, so its fields count as its holder's. An array
        // of structs thus shows the field's name and not the index.
        if (value.GetType().IsValueType)
            Follow(value, holder!);
        else if (reached.TryAdd(value, (holder, member)))
            unread.Enqueue(value);
    }

    private static FieldInfo[] FieldsOf(Type type)
    {
        List<FieldInfo> fields = [];
        for (var declaring = type; declaring is not null; declaring = declaring.BaseType)
            fields.AddRange(declaring.GetFields(Declared | BindingFlags.Instance).Where(field => MayRefer(field.FieldType)));
        return [.. fields];
    }

    /// <summary>
    /// A struct counts only if some field in it may refer, however deep. This ends because
    /// primitives are ruled out first and no struct can contain itself.
    /// </summary>
    private static bool MayRefer(Type type) =>
        !type.IsPointer && !type.IsByRefLike && !type.IsPrimitive && !type.IsEnum && type != typeof(string)
        && (!type.IsValueType || References.GetOrAdd(type, FieldsOf).Length > 0);
}
