/*
 * Parses the whole text, then builds the asset map by map: ReadAction makes a map's actions, and
 * ReadBindings attaches bindings to them by name. Absent properties read as empty text, false or
 * no items, so a file need only state what differs from that.
 */
using System.Text.Json;

namespace Verdane.Engine.Input;

/// <summary>Turns the JSON form of an action asset into a live one.</summary>
internal static class ActionAssetReader
{
    public static ActionAsset Read(string json)
    {
        using var document = JsonDocument.Parse(json);
        var root = document.RootElement;
        var asset = new ActionAsset(Text(root, "name"));
        // The map gets its actions before any binding is read, because each binding looks its
        // action up in the map.
        foreach (var map in Items(root, "maps"))
            ReadBindings(asset.AddMap(Text(map, "name"), [.. Items(map, "actions").Select(ReadAction)]), Items(map, "bindings"));

        return asset;
    }

    private static BoundAction ReadAction(JsonElement action)
    {
        var name = Text(action, "name");
        // A type must be given: an absent one reads as empty text, which does not parse, and so
        // throws. Case is ignored.
        if (!Enum.TryParse<ActionKind>(Text(action, "type"), ignoreCase: true, out var kind))
            throw new FormatException($"Action '{name}' has the unknown type '{Text(action, "type")}'.");

        return new BoundAction(name, kind)
        {
            Interactions = Text(action, "interactions"),
            Processors = Text(action, "processors"),
            SeesHeldControls = kind == ActionKind.Value || Flag(action, "initialStateCheck"),
        };
    }

    private static void ReadBindings(ActionMap map, JsonElement[] bindings)
    {
        for (var index = 0; index < bindings.Length; index++)
        {
            var binding = bindings[index];
            var parts = new List<(string Name, string Path)>();
            // A composite's parts are the entries directly after it. Taking them here moves the
            // shared index, so the outer loop skips them: with a composite at 0 and parts at 1 to
            // 4, index ends at 4 and the next binding read is 5.
            while (Flag(binding, "isComposite") && index + 1 < bindings.Length && Flag(bindings[index + 1], "isPartOfComposite"))
            {
                index++;
                parts.Add((Text(bindings[index], "name"), Text(bindings[index], "path")));
            }

            // An action name the map lacks throws and ends the reading, whereas a binding that
            // Bind cannot understand is only logged and left out.
            map[Text(binding, "action")].Bind(new BindingDescription(Text(binding, "path"))
            {
                Interactions = Text(binding, "interactions"),
                Processors = Text(binding, "processors"),
                Groups = Text(binding, "groups"),
                Parts = parts,
            });
        }
    }

    private static JsonElement[] Items(JsonElement parent, string name) =>
        parent.TryGetProperty(name, out var array) ? [.. array.EnumerateArray()] : [];

    /// <summary>
    /// A JSON null also gives empty text, but a number or an object throws.
    /// </summary>
    private static string Text(JsonElement parent, string name) => parent.TryGetProperty(name, out var text) ? text.GetString() ?? "" : "";

    private static bool Flag(JsonElement parent, string name) => parent.TryGetProperty(name, out var flag) && flag.GetBoolean();
}
