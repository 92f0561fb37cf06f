using System.Text.Json;
using System.Text.Json.Serialization;

namespace Verdane.Game.Save;

/// <summary>A number as <c>{"value":2}</c>.</summary>
internal sealed class BoxedConverter<T> : JsonConverter<T>
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<Box<T>>(ref reader, options).value;

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        writer.WritePropertyName("value"u8);

        // The converter by itself would refuse what is no number, and with it the whole save.
        JsonSerializer.Serialize(writer, value, options);
        writer.WriteEndObject();
    }
}
