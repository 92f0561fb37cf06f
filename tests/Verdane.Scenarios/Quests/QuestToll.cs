namespace Verdane.Scenarios;

/// <summary>What a quest has cost somebody who can die.</summary>
public sealed class QuestToll(StoryQuest quest, int level)
{
    public const string Header =
        "quest               level  deaths  damage  lives  worst  seconds   rounds used/found  remedies used/found    spent     gold  gun";

    private readonly List<(float At, float Share)> blows = [];

    public int Deaths { get; set; }

    public int Damage { get; set; }

    /// <summary>The damage in whole healths.</summary>
    public float Lives { get; private set; }

    /// <summary>The most that was lost within two seconds, in whole healths.</summary>
    public float Worst { get; private set; }

    public float Seconds { get; set; }

    public (int Used, int Found) Rounds { get; set; }

    public (int Used, int Found) Remedies { get; set; }

    /// <summary>Whether a step had to be skipped.</summary>
    public bool IsGivenUp { get; set; }

    /// <summary>The gun that they went with.</summary>
    public string Gun { get; set; } = "";

    public int Spent { get; set; }

    public int Gold { get; set; }

    public void Suffer(float share)
    {
        blows.RemoveAll(blow => blow.At < Time.Now - 2);
        blows.Add((Time.Now, share));
        Lives += share;
        Worst = MathF.Max(Worst, blows.Sum(blow => blow.Share));
    }

    public override string ToString()
    {
        var fight = FormattableString.Invariant($"{level,5}{Deaths,8}{Damage,8}{Lives,7:0.0}{Worst,7:0.0}{Seconds,9:0}");
        var supplies = $"{Rounds.Used,13}/{Rounds.Found,-6}{Remedies.Used,11}/{Remedies.Found,-5}{Spent,9}{Gold,9}";
        return $"{quest.Id,2} {quest.AssetName,-17}{fight}{supplies}  {Gun}{(IsGivenUp ? " GIVEN UP" : "")}";
    }
}
