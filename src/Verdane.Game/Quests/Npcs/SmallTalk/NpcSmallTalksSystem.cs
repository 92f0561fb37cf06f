namespace Verdane.Game.Quests;

/// <summary>The chances, cooldowns and last lines that all NPCs share, so that the camp does not chatter.</summary>
public sealed class NpcSmallTalksSystem : SceneSingleton<NpcSmallTalksSystem>, IAutoFindSingleton
{
    private readonly Dictionary<DialogueType, float> cooldownEnds = [];

    public float ChanceToGreet { get; set; } = 0.1f;
    public float ChanceToFarewell { get; set; } = 1;
    public float GreetCooldownInSeconds { get; set; } = 30;
    public float FarewellCooldownInSeconds { get; set; }

    public Dictionary<DialogueType, SmallTalkVoiceLineDialogues?> LastDialogues { get; } = new()
    {
        [DialogueType.Greeting] = null,
        [DialogueType.Farewell] = null,
    };

    /// <summary>The number of enabled small-talkers. The cooldowns end with the last of them.</summary>
    public int Instances
    {
        get;
        set
        {
            field = Math.Max(0, value);
            if (field == 0)
                cooldownEnds.Clear();
        }
    }

    public void ActivateCooldown(DialogueType type, float seconds) => cooldownEnds[type] = Time.Now + seconds;

    /// <summary>Rolls for a line of the type. When one is picked, its cooldown starts.</summary>
    public SmallTalkVoiceLineDialogues? TryPick(DialogueType type, List<SmallTalkVoiceLineDialogues> lines)
    {
        var isGreeting = type == DialogueType.Greeting;
        if (Time.Now < cooldownEnds.GetValueOrDefault(type) || (isGreeting ? ChanceToGreet : ChanceToFarewell) * 100 <= Rng.Range(0, 100))
            return null;

        var candidates = lines.FindAll(line => line.Type == type && line != LastDialogues[type]);
        if (candidates.Count == 0)
            return null;

        ActivateCooldown(type, isGreeting ? GreetCooldownInSeconds : FarewellCooldownInSeconds);
        return LastDialogues[type] = Rng.Pick(candidates);
    }
}
