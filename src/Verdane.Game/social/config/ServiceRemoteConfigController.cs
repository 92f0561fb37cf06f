/*
 * Answers config lookups from one JSON object, which starts as the shipped values and is then
 * overlaid with a file from the data folder. SetDefaultValues has to run before RunStep, because
 * it replaces the whole object and would drop the overrides. RunStep reads the file before it
 * returns and ends as Successful with or without it.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Verdane.Game.Social;

/// <summary>The values that the build ships, overridden key by key from a JSON file in the data folder.</summary>
public sealed class ServiceRemoteConfigController : RemoteConfigController
{
    public const string FileName = "remote-config.json";

    /// <summary>A JSON object.</summary>
    internal string shippedValues = "{}";

    private JsonObject values = [];

    public override Task RunStep()
    {
        StepState = InitSequenceStepState.Running;
        FetchedValues(TryFetch(Path.Combine(App.DataFolder, FileName)));
        return Task.CompletedTask;
    }

    public override bool GetBool(string key) => Get(key, false);

    public override string GetString(string key) => Get(key, "");

    /// <summary>
    /// An object is serialised, and a string value is returned as it stands. Anything else, an
    /// array included, gives "{}".
    /// </summary>
    public override string GetJson(string key) => values[key] is JsonObject json ? json.ToJsonString() : Get(key, "{}");

    public override int GetInt(string key) => Get(key, 0);

    public override long GetLong(string key) => Get(key, 0L);

    public override float GetFloat(string key) => Get(key, 0f);

    protected override void SetDefaultValues() => values = Parse(shippedValues);

    /// <summary>
    /// Duplicate property names and a root that is not an object both end in a JsonException, so
    /// TryFetch handles them like malformed text.
    /// </summary>
    private static JsonObject Parse(string text) =>
        JsonNode.Parse(text, documentOptions: new JsonDocumentOptions { AllowDuplicateProperties = false }) as JsonObject
        ?? throw new JsonException("Not an object.");

    private bool TryFetch(string path)
    {
        if (!File.Exists(path))
            return false;
        try
        {
            // The file is parsed whole before the first key is written, so a malformed one changes
            // nothing. Each key replaces its shipped value entirely, nested objects included. The
            // clone is needed because a JSON node can have only one parent.
            foreach (var (key, value) in Parse(File.ReadAllText(path)))
                values[key] = value?.DeepClone();
            return true;
        }
        catch (Exception exception) when (exception is JsonException || AtomicFile.IsStorageFault(exception))
        {
            Log.Warning($"Failed getting remote config: {exception.Message}");
            return false;
        }
    }

    /// <summary>A failed fetch never stops start-up: the shipped values serve.</summary>
    private void FetchedValues(bool isFromFile)
    {
        Log.Info(isFromFile ? "RemoteConfig fetched Remote values" : "RemoteConfig fetched Default values");
        StepState = InitSequenceStepState.Successful;
        Log.Info("RemoteSettingsType: " + GetString(RemoteSettingsType));
    }

    /// <summary>
    /// A missing key or a value of another type gives the fallback, so 1.5 read as an int gives 0.
    /// </summary>
    private T Get<T>(string key, T fallback) => values[key] is JsonValue stored && stored.TryGetValue<T>(out var value) ? value : fallback;
}
