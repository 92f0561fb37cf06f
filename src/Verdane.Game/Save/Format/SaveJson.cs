/*
 * Writes and reads save records with one shared set of serialiser options. When the serialiser
 * first meets a type, UseStoredMembers replaces its properties with the members that carry
 * StoredAttribute, and Describe gives each its key, order, accessors and, if boxed, its converter.
 * Types without such members keep their usual properties.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Verdane.Game.Save;

/// <summary>Between save records and their JSON text. A key that is missing or null leaves the value of a fresh record.</summary>
public static class SaveJson
{
    /// <summary>
    /// Private members can be stored too, but reflection leaves out those that are private to a
    /// base class.
    /// </summary>
    private const BindingFlags AllMembers = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new ByteListConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { UseStoredMembers } },
    };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Options);

    /// <exception cref="JsonException">The text is not such a record.</exception>
    public static T Read<T>(string text) =>
        JsonSerializer.Deserialize<T>(text, Options) ?? throw new JsonException("The text holds no record.");

    private static void UseStoredMembers(JsonTypeInfo record)
    {
        // Lists, numbers and types with a converter of their own have no properties to replace.
        if (record.Kind != JsonTypeInfoKind.Object)
            return;

        var members = record.Type.GetMembers(AllMembers).Where(member => member.IsDefined(typeof(StoredAttribute))).ToList();
        if (members.Count == 0)
        {
            // A plain pair is written by its fields, the inherited ones first.
            foreach (var property in record.Properties)
                property.Order = property.DeclaringType == record.Type ? 1 : 0;
            return;
        }

        // Allows a constructor that is not public, and running it supplies the defaults for keys
        // the text lacks.
        record.CreateObject = () => Activator.CreateInstance(record.Type, nonPublic: true)!;
        // From here on an unmarked member, even a public one, is neither written nor read.
        record.Properties.Clear();
        foreach (var member in members)
            record.Properties.Add(Describe(record, member));
    }

    private static JsonPropertyInfo Describe(JsonTypeInfo record, MemberInfo member)
    {
        var stored = member.GetCustomAttribute<StoredAttribute>()!;
        var (type, get, set) = Access(member);
        var property = record.CreateJsonPropertyInfo(type, stored.Key);
        property.Order = stored.Order;
        property.Get = get;
        property.Set = (owner, value) =>
        {
            if (value is not null)
                set(owner, value);
        };
        if (stored.Boxed)
            property.CustomConverter = BoxingConverterFor(type);
        return property;
    }

    /// <summary>
    /// A property without a getter gets no Get, so its key is still read from a save but not
    /// written again.
    /// </summary>
    private static (Type Type, Func<object, object?>? Get, Action<object, object?> Set) Access(MemberInfo member) => member switch
    {
        FieldInfo field => (field.FieldType, field.GetValue, field.SetValue),
        PropertyInfo { CanRead: true } property => (property.PropertyType, property.GetValue, property.SetValue),
        PropertyInfo property => (property.PropertyType, null, property.SetValue),
        _ => throw new ArgumentException($"{member} holds no value.", nameof(member)),
    };

    /// <summary>
    /// A list needs its own converter: the general one would write 2 and 3 as {"value":[2,3]} and
    /// not box each number.
    /// </summary>
    private static JsonConverter BoxingConverterFor(Type type) => type == typeof(List<int>)
        ? new BoxedListConverter()
        : (JsonConverter)Activator.CreateInstance(typeof(BoxedConverter<>).MakeGenericType(type))!;
}
