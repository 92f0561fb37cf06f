namespace Verdane.Content.Data;

/// <summary>One of the people who speak. Their texts are keyed by "NPC_" and their name.</summary>
/// <param name="Pitch">Of the voice, in hertz.</param>
public sealed record Islander(NPCName Name, Figure Figure, float Pitch, Sprite Emblem, QuestSite Post, MotionClip[] Pastimes)
{
    private const int FirstTalkStepId = 9000;

    /// <summary>The step that talking to this person advances, in any quest.</summary>
    public StoryQuestStep TalkStep { get; } = new()
    {
        id = FirstTalkStepId + (int)Name,
        AssetName = $"Talk to {Name}",
        titleLocKey = $"NPC_{Name}_Talk",
    };

    public InteractableWindowType Shop { get; init; }
    public SideActivityType SideActivity { get; init; }

    /// <summary>What this person does when a player comes up.</summary>
    public MotionClip Greeting { get; init; } = SocialClips.Greeting;

    public VoiceLineDialogues Says(string key, float delay = 0) => new(Voices(key), Name, delay);

    /// <summary>The subtitles are the texts key_1, key_2 and so on, as many as there are.</summary>
    public Phrase Voices(string key) => new(() => Speak(key)) { AssetName = key };

    private (SoundClip, IReadOnlyList<PhraseTiming>) Speak(string key)
    {
        List<string> keys = [$"{key}_1"];
        while (LocalizationController.Instance.IsKeyInDictionary($"{key}_{keys.Count + 1}"))
            keys.Add($"{key}_{keys.Count + 1}");

        var (clip, timings) = Speech.Say(Pitch, keys.ConvertAll(LocalizationController.Text));
        return (clip, [.. timings.Zip(keys, (timing, textKey) => new PhraseTiming(timing.Start, timing.End, textKey))]);
    }
}
