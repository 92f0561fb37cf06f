namespace Verdane.Game.Items;

/// <summary>A recipe and what unlocks it: a tier of a skill, or a step of the story.</summary>
public sealed class RecipeRequirement
{
    [Wired] internal CraftingRecipe craftingRecipe;
    internal PlayerSkillType requiredSkill;

    /// <summary>-1 when no skill is needed.</summary>
    internal int requiredSkillTier = -1;

    internal StoryQuest? requiredQuest;
    internal StoryQuestStep? requiredQuestStep;

    public CraftingRecipe CraftingRecipe => craftingRecipe;

    public PlayerSkillType RequiredSkill => requiredSkill;

    public int RequiredSkillTier => requiredSkillTier;

    public StoryQuest? RequiredQuest => requiredQuest;

    public StoryQuestStep? RequiredQuestStep => requiredQuestStep;
}
