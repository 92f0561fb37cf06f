namespace Verdane.Game.Quests;

/// <summary>Gates a step's progress, and acts when the step is done or refused.</summary>
public interface IStoryQuestStepConditional : IConditional
{
    void AfterConditionFulfilled();

    void AfterConditionNotFulfilled();
}
