namespace Verdane.Content.Data;

/// <summary>A skill as it is designed: where it stands in its tree, when each tier opens and what it does.</summary>
/// <param name="After">The skill that has to be learnt first.</param>
/// <param name="Levels">The character level that each tier asks for in the story.</param>
/// <param name="Effects">Makes the effects, anew for each scene and game mode.</param>
internal sealed record SkillSheet(
    PlayerSkillType Type, Sprite Icon, PlayerSkillType? After, int[] Levels, Func<SkillEffect[]> Effects)
{
    public PlayerSkillTreeType Tree { get; init; }

    public bool IsPercentage { get; init; }

    /// <summary>A quest that has to be done first in the story.</summary>
    public Func<StoryQuest>? TaughtIn { get; init; }

    public string NameKey => $"Skill_{Type}";

    public string DescriptionKey => $"Skill_{Type}_Info";
}
