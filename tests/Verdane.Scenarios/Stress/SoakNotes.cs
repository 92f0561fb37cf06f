using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Verdane.Scenarios;

/// <summary>What one player of a soak has done and found. It is kept as a note, and so outlives their process.</summary>
public sealed partial class SoakNotes
{
    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    /// <summary>The first of each sort, by its text less the numbers.</summary>
    public Dictionary<string, Entry> Findings { get; init; } = [];

    /// <summary>How often each thing happened, to show that the run got anywhere.</summary>
    public Dictionary<string, int> Tallies { get; init; } = [];

    /// <summary>How often the controls of each name were used.</summary>
    public Dictionary<string, int> Presses { get; init; } = [];

    public int Round { get; set; }

    public int LastSave { get; set; }

    public long SettledBytes { get; set; }

    public long FinalBytes { get; set; }

    /// <summary>The parts of which most were added after the heap had settled.</summary>
    public string Growth { get; set; } = "";

    [JsonIgnore]
    public IEnumerable<Entry> Faults => Findings.Values.Where(entry => entry.Kind < Finding.Error);

    public static string Topic(int peer) => $"soak-{peer}";

    public static SoakNotes Parse(string? note) => note is null ? new() : JsonSerializer.Deserialize<SoakNotes>(note)!;

    /// <param name="circumstances">What led to it, by which findings are not told apart.</param>
    public void Add(Finding kind, string text, string circumstances = "")
    {
        var sort = Numbers().Replace(text[..Math.Min(text.Length, 300)], "");
        Findings.TryAdd(sort, new Entry(kind, text + circumstances, Time.UnscaledNow));
        Findings[sort].Count++;
    }

    public void Tally(string what) => Tallies[what] = Tallies.GetValueOrDefault(what) + 1;

    public override string ToString() => JsonSerializer.Serialize(this, Readable);

    [GeneratedRegex(@"\d+")]
    private static partial Regex Numbers();

    public sealed record Entry(Finding Kind, string Text, float FirstSeen)
    {
        public int Count { get; set; }
    }
}
