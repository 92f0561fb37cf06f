/*
 * Boxes each number on writing and unboxes it on reading, keeping order and count; the options
 * must include fields, because Box holds its number in one.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Verdane.Game.Save;

/// <summary>A list as <c>[{"value":2},{"value":3}]</c>.</summary>
internal sealed class BoxedListConverter : JsonConverter<List<int>>
{
    public override List<int> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<List<Box<int>>>(ref reader, options)!.ConvertAll(box => box.value);

    public override void Write(Utf8JsonWriter writer, List<int> value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, value.ConvertAll(number => new Box<int>(number)), options);
}
