/*
 * Passes each quest completed while the component is enabled to ShowTutorialOnCondition.
 */
namespace Verdane.Game.Quests;

/// <summary>Offers popup tutorials as quests are completed.</summary>
public sealed class ConditionalTutorialQuest : ConditionalTutorial<StoryQuest>
{
    protected override void OnEnable() => QuestsManager.Instance.OnQuestCompleted += ShowTutorialOnCondition;

    /// <summary>
    /// The null check lets the component be disabled when there is no current manager.
    /// </summary>
    protected override void OnDisable() => QuestsManager.Current?.OnQuestCompleted -= ShowTutorialOnCondition;
}
