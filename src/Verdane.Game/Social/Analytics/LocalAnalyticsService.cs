/*
 * Serializes each event as it is recorded, holds the lines in Pending and appends them to the file
 * in batches. Initialize must supply the folder first, since a flush without a path discards what
 * is pending.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Verdane.Game.Social;

/// <summary>Keeps analytics events in a file of the data folder, a JSON object a line. Nothing leaves the machine.</summary>
public static class LocalAnalyticsService
{
    public const string FileName = "analytics.jsonl";

    private const int BatchSize = 50;

    /// <summary>A longer file is begun anew.</summary>
    private const long LongestFile = 4 << 20;

    /// <summary>
    /// Lets NaN and infinite numbers be written as strings; by default the serializer throws on
    /// them.
    /// </summary>
    private static readonly JsonSerializerOptions Format = new() { NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };
    private static readonly List<string> Pending = [];
    private static string? path;

    /// <summary>Without the user's consent, events are dropped.</summary>
    public static bool IsCollecting { get; set; }

    public static void Initialize(string folder) => path = Path.Combine(folder, FileName);

    public static void Record(string name, Dictionary<string, object> parameters)
    {
        if (!IsCollecting)
            return;
        Pending.Add(JsonSerializer.Serialize(new { time = Time.UtcNow, name, parameters }, Format));
        // The fiftieth line triggers a write; while quitting, each event is written at once.
        if (Pending.Count >= BatchSize || App.IsQuitting)
            Flush();
    }

    public static void Flush()
    {
        try
        {
            if (path is null || Pending.Count == 0)
                return;
            // Checked before appending, so the file can pass 4,194,304 bytes by one batch before
            // it is deleted.
            if (new FileInfo(path) is { Exists: true, Length: > LongestFile })
                File.Delete(path);
            File.AppendAllLines(path, Pending);
        }
        catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
        {
            Log.Warning($"Could not store analytics: {exception.Message}");
        }
        finally
        {
            // Runs after a failed write too: those events are lost, but Pending cannot grow
            // without limit.
            Pending.Clear();
        }
    }
}
