/*
 * Unlocks quest recipes in two ways: OnStart catches up with the progress already in the save, and
 * the activation event handles each step reached afterwards. Both hand a test to Unlock, which
 * passes the matching recipes to PlayerCraftingRecipesManager.
 */
namespace Verdane.Game.Items;

/// <summary>Teaches the recipes that the story has reached.</summary>
public sealed class QuestCraftingRecipiesUnlocker : Component
{
    [Wired] internal RecipesList recipesList;

    /// <summary>
    /// A requirement without a quest fails here, so recipes that need only a skill are not unlocked
    /// by this component.
    /// </summary>
    public static bool GetIsQuestRequirementFullfilled(RecipeRequirement requirement) => requirement.RequiredQuest is { } quest
        && (PlayerSaveController.CurrentPlayerSave.CompletedQuests.Contains(quest.Id) || GetIsRequiredQuestStepAchieved(requirement));

    /// <summary>The quest is under way, and every step before the required one is done.</summary>
    public static bool GetIsRequiredQuestStepAchieved(RecipeRequirement requirement)
    {
        if (requirement.RequiredQuest is not { } quest || !PlayerSaveController.IsQuestInProgress(quest))
            return false;
        // For a required step at index 2, the first two states must be done. With no required step
        // the index is -1, Take yields nothing and All is true, so it is enough that the quest is
        // under way.
        var stepsBefore = quest.questSteps.FindIndex(entry => entry.Step.Id == requirement.RequiredQuestStep?.Id);
        return PlayerSaveController.GetQuestStepsState(quest).Take(stepsBefore).All(isDone => isDone);
    }

    /// <summary>
    /// Ids are compared, and a requirement without a step never matches, because null equals no id.
    /// </summary>
    public static bool GetIsRequiredStepActivated(RecipeRequirement requirement, StoryQuestStep activated) =>
        requirement.RequiredQuest is { } quest
        && quest.Id == QuestsManager.Instance.ActiveQuest?.Id
        && activated.Id == requirement.RequiredQuestStep?.Id;

    public void OnQuestStepActivation(StoryQuestStep activatedQuestStep) =>
        Unlock(requirement => GetIsRequiredStepActivated(requirement, activatedQuestStep));

    protected override void OnEnable() => QuestsManager.Instance.OnQuestStepActivation += OnQuestStepActivation;

    protected override void OnStart() => Unlock(GetIsQuestRequirementFullfilled);

    protected override void OnDisable() => QuestsManager.Current?.OnQuestStepActivation -= OnQuestStepActivation;

    private void Unlock(Predicate<RecipeRequirement> isMet)
    {
        // A recipe may match more than once over time; UnlockRecipe ignores those already known.
        foreach (var requirement in recipesList.RecipesRequirement.FindAll(isMet))
            PlayerCraftingRecipesManager.Instance.UnlockRecipe(requirement.CraftingRecipe);
    }
}
