/*
 * While enabled, runs ShowTutorialOnCondition on each completed quest, on top of the subscriptions
 * of the base class.
 */
namespace Verdane.Game.Quests;

/// <summary>Offers popup tutorials as quests are completed.</summary>
public sealed class ConditionalTutorialQuest : ConditionalTutorial<StoryQuest>
{
    protected override void OnEnable()
    {
        base.OnEnable();
        QuestsManager.Instance.OnQuestCompleted += ShowTutorialOnCondition;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Current can be null once the manager is gone, and then nothing is left to unsubscribe
        // from.
        QuestsManager.Current?.OnQuestCompleted -= ShowTutorialOnCondition;
    }
}
