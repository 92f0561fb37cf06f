using System.Text.Json;
using System.Text.Json.Serialization;

namespace Verdane.Game.Save;

/// <summary>A number as <c>{"value":2}</c>.</summary>
internal sealed class BoxedConverter<T> : JsonConverter<T>
{
    private JsonConverter<T>? numbers;

    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<Box<T>>(ref reader, options).value;

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        numbers ??= (JsonConverter<T>)options.GetConverter(typeof(T));
        writer.WriteStartObject();
        writer.WritePropertyName("value"u8);
        numbers.Write(writer, value, options);
        writer.WriteEndObject();
    }
}
