using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Verdane.Game.Social;

/// <summary>
/// The values that the build ships, overridden key by key from a JSON file in the data folder. While that file cannot be read, the
/// last one that could stands in for it.
/// </summary>
public sealed class ServiceRemoteConfigController : RemoteConfigController
{
    public const string FileName = "remote-config.json";

    private const string CacheFileName = "remote-config.cache.json";

    /// <summary>A JSON object.</summary>
    internal string shippedValues = "{}";

    private JsonObject values = [];

    private enum Origin
    {
        Default,
        Cached,
        Remote,
    }

    private static string CachePath => Path.Combine(App.DataFolder, CacheFileName);

    public override Task RunStep()
    {
        StepState = InitSequenceStepState.Running;
        FetchedValues(Fetch(Path.Combine(App.DataFolder, FileName)));
        return Task.CompletedTask;
    }

    public override bool GetBool(string key) => Get(key, false);

    public override string GetString(string key) => Get(key, "");

    public override string GetJson(string key) => values[key] is JsonObject json ? json.ToJsonString() : Get(key, "{}");

    public override int GetInt(string key) => Get(key, 0);

    public override long GetLong(string key) => Get(key, 0L);

    public override float GetFloat(string key) => Get(key, 0f);

    protected override void SetDefaultValues() => values = Parse(shippedValues);

    private static JsonObject Parse(string text) =>
        JsonNode.Parse(text, documentOptions: new JsonDocumentOptions { AllowDuplicateProperties = false }) as JsonObject
        ?? throw new JsonException("Not an object.");

    private static void Cache(string text)
    {
        try
        {
            AtomicFile.Write(CachePath, Encoding.UTF8.GetBytes(text));
        }
        catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
        {
            Log.Warning($"Failed caching remote config: {exception.Message}");
        }
    }

    /// <summary>Taking the file away is how an operator goes back to the shipped values, so the cache does not serve then.</summary>
    private Origin Fetch(string path)
    {
        if (!File.Exists(path))
            return Origin.Default;
        if (TryApply(path) is not { } text)
            return File.Exists(CachePath) && TryApply(CachePath) is not null ? Origin.Cached : Origin.Default;

        Cache(text);
        return Origin.Remote;
    }

    /// <summary>Returns the file's text, or null if it is of no use.</summary>
    private string? TryApply(string path)
    {
        try
        {
            var text = File.ReadAllText(path);
            foreach (var (key, value) in Parse(text))
                values[key] = value?.DeepClone();
            return text;
        }
        catch (Exception exception) when (exception is JsonException || AtomicFile.IsStorageFault(exception))
        {
            Log.Warning($"Failed getting remote config: {exception.Message}");
            return null;
        }
    }

    /// <summary>A failed fetch never stops start-up: the cached or the shipped values serve.</summary>
    private void FetchedValues(Origin origin)
    {
        Log.Info(origin switch
        {
            Origin.Remote => "RemoteConfig fetched Remote values",
            Origin.Cached => "RemoteConfig fetched Cached values",
            _ => "RemoteConfig fetched Default values",
        });
        StepState = InitSequenceStepState.Successful;
        Log.Info("RemoteSettingsType: " + GetString(RemoteSettingsType));
    }

    private T Get<T>(string key, T fallback) => values[key] is JsonValue stored && stored.TryGetValue<T>(out var value) ? value : fallback;
}
