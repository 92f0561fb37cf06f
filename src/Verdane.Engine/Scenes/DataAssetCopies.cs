/*
 * Copies a data asset field by field through reflection. CopyFields clones an object and hands its
 * field values to CopyValue, which returns shared things as they are, reuses a copy already made,
 * or recurses. One dictionary keyed by identity serves a whole Copy call, so two references to one
 * list still meet in one copied list.
 */
using System.Collections;
using System.Reflection;

namespace Verdane.Engine.Scenes;

public static class DataAssetCopies
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Func<object, object> ShallowCopy = typeof(object)
        .GetMethod(nameof(MemberwiseClone), Declared)!.CreateDelegate<Func<object, object>>();

    /// <summary>
    /// Lists and records are copied deeply; other assets and the engine's own things are shared; plain events start empty.
    /// </summary>
    public static T Copy<T>(this T asset) where T : DataAsset =>
        (T)CopyFields(asset, new Dictionary<object, object>(ReferenceEqualityComparer.Instance));

    private static object CopyFields(object original, Dictionary<object, object> copies)
    {
        // The copy is recorded before its fields are followed, so that a cycle finds it and ends.
        // MemberwiseClone runs no constructor, so a copied asset is not added to the registry.
        var copy = copies[original] = ShallowCopy(original);
        // GetFields omits the private fields of base types, so each level is asked for its own.
        for (var type = original.GetType(); type is not null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(Declared))
            {
                // A field-like event's backing field bears the event's name.
                var isEvent = type.GetEvent(field.Name, Declared) is not null;
                field.SetValue(copy, isEvent ? null : CopyValue(field.GetValue(original), copies));
            }
        }

        return copy;
    }

    private static object? CopyValue(object? value, Dictionary<object, object> copies)
    {
        if (value is null || IsShared(value))
            return value;
        if (copies.TryGetValue(value, out var known))
            return known;
        if (value is not Array array)
            return CopyFields(value, copies);

        var elements = (Array)array.Clone();
        copies[array] = elements;
        // With more than one dimension only the array is cloned, and its elements stay shared.
        for (var index = 0; array.Rank == 1 && index < array.Length; index++)
            elements.SetValue(CopyValue(array.GetValue(index), copies), index);
        return elements;
    }

    private static bool IsShared(object value) =>
        value is string or Enum or Delegate or MemberInfo or DataAsset or Component or IEqualityComparer
        || value.GetType().IsPrimitive
        || (value.GetType().Assembly == typeof(DataAsset).Assembly && value is not IWiredEvent);
}
