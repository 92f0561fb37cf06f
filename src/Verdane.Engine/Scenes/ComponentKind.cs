/*
 * Finds by reflection which hooks a component type overrides and what run order it carries, and
 * keeps the answer per type. Of is the way in: the first request walks the inheritance chain,
 * later ones are a lookup.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Verdane.Engine.Scenes;

/// <summary>What the engine needs to know of a component type, found by reflection once.</summary>
internal sealed class ComponentKind
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, ComponentKind> Kinds = new();

    private static readonly Dictionary<string, Hooks> HooksByMethod = Enum.GetValues<Hooks>().ToDictionary(hook => "On" + hook);

    private ComponentKind(Type type)
    {
        Order = type.GetCustomAttribute<RunOrderAttribute>()?.Order ?? 0;
        for (var level = type; level != typeof(Component); level = level.BaseType!)
        {
            foreach (var method in level.GetMethods(Declared))
            {
                // The base definition must lie in Component, so a method that merely shares a
                // hook's name, through new or another signature, sets no bit.
                if (HooksByMethod.TryGetValue(method.Name, out var hook) && method.GetBaseDefinition().DeclaringType == typeof(Component))
                    Hooks |= hook;
            }
        }
    }

    public int Order { get; }

    public Hooks Hooks { get; }

    public bool Has(Hooks hooks) => (Hooks & hooks) != 0;

    public static ComponentKind Of(Type type) => Kinds.GetOrAdd(type, static type => new ComponentKind(type));
}
