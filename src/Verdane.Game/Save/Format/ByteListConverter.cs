using System.Text.Json;
using System.Text.Json.Serialization;

namespace Verdane.Game.Save;

/// <summary>Bytes as an array of numbers, where the serialiser would write Base64.</summary>
internal sealed class ByteListConverter : JsonConverter<byte[]>
{
    public override byte[] Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        [.. JsonSerializer.Deserialize<List<byte>>(ref reader, options)!];

    public override void Write(Utf8JsonWriter writer, byte[] value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, new List<byte>(value), options);
}
