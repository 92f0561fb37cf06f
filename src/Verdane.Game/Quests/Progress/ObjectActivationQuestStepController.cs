namespace Verdane.Game.Quests;

/// <summary>Counts every time its object is switched on.</summary>
public sealed class ObjectActivationQuestStepController : QuestStepController
{
    protected override void OnEnable() => UpdateQuestStep();
}
