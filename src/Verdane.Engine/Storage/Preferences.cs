/*
 * Keeps named values in one JSON object in memory and stores it as a text file. Open loads the
 * object and names the file; until then Flush has no path and writes nothing. The typed getters
 * and setters pass through Get and Set, which hold Gate just for the access to the object. Flush
 * holds FileGate throughout, takes Gate briefly to turn the values into text, and writes outside
 * Gate. Only changed values are written.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Verdane.Engine.Storage;

/// <summary>Small values that survive a restart. They reach the disk on <see cref="Flush"/> and when the game quits.</summary>
public static class Preferences
{
    private static readonly Lock Gate = new();
    /// <summary>
    /// Taken before Gate, never while Gate is held. It keeps an older text from landing on top of a
    /// newer one when two threads flush.
    /// </summary>
    private static readonly Lock FileGate = new();
    private static JsonObject values = [];
    private static string? path;
    private static bool hasChanges;

    public static bool Has(string key)
    {
        lock (Gate)
            return values.ContainsKey(key);
    }

    public static int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Get(key, fallback) is var value && float.IsFinite(value) ? value : fallback;

    public static string GetString(string key) => Get(key, "");

    public static void SetInt(string key, int value) => Set(key, value);

    /// <summary>
    /// JSON has no number for NaN or infinity, and turning one into text would throw in Flush, so 0
    /// is stored.
    /// </summary>
    public static void SetFloat(string key, float value) => Set(key, float.IsFinite(value) ? value : 0);

    public static void SetString(string key, string value) => Set(key, value);

    public static void DeleteAll()
    {
        lock (Gate)
        {
            values.Clear();
            hasChanges = true;
        }
    }

    /// <summary>Can be called from any thread. Nobody who reads or sets a value waits for the disk.</summary>
    public static void Flush()
    {
        lock (FileGate)
        {
            // TakeChanges lowers the flag before the write, so a value set during the write raises
            // it again and goes out with the next flush.
            if (path is null || TakeChanges() is not { } text)
                return;
            try
            {
                AtomicFile.Write(path, System.Text.Encoding.UTF8.GetBytes(text));
            }
            catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
            {
                // The text did not reach the disk, so the next flush has to try again.
                lock (Gate)
                    hasChanges = true;
                Log.Error($"Could not store the preferences: {exception.Message}");
            }
        }
    }

    internal static void Open(string file)
    {
        path = file;
        values = [];
        hasChanges = false;
        if (!File.Exists(file))
            return;
        try
        {
            var strict = new JsonDocumentOptions { AllowDuplicateProperties = false };
            values = JsonNode.Parse(AtomicFile.Read(file), documentOptions: strict) as JsonObject
                ?? throw new JsonException("Not an object.");

            // Texts are decoded only when they are needed, and one that cannot be would fail whoever asks for it.
            _ = values.ToString();
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException || AtomicFile.IsStorageFault(exception))
        {
            Log.Warning($"The preferences cannot be read, and the defaults are used: {exception.Message}");
            values = [];
            // Moved away because the next flush would write over it. Only the latest damaged file
            // is kept.
            SetAside(file);
        }
    }

    private static string? TakeChanges()
    {
        lock (Gate)
        {
            if (!hasChanges)
                return null;
            hasChanges = false;
            return values.ToString();
        }
    }

    private static void SetAside(string file)
    {
        try
        {
            File.Move(file, file + ".damaged", overwrite: true);
        }
        catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
        {
            Log.Warning($"They could not be set aside either: {exception.Message}");
        }
    }

    private static T Get<T>(string key, T fallback)
    {
        // A missing key, a JSON null, an object or a value that cannot be read as T gives the
        // fallback: GetInt on a stored text "abc" does.
        lock (Gate)
            return values[key] is JsonValue stored && stored.TryGetValue<T>(out var value) ? value : fallback;
    }

    private static void Set(string key, JsonNode value)
    {
        lock (Gate)
        {
            values[key] = value;
            hasChanges = true;
        }
    }
}
