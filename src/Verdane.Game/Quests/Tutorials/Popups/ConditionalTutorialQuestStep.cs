namespace Verdane.Game.Quests;

/// <summary>Offers popup tutorials as quest steps become active.</summary>
public sealed class ConditionalTutorialQuestStep : ConditionalTutorial<StoryQuestStep>
{
    protected override void OnEnable() => QuestsManager.Instance.OnQuestStepActivation += ShowTutorialOnCondition;

    protected override void OnDisable() => QuestsManager.Current?.OnQuestStepActivation -= ShowTutorialOnCondition;
}
