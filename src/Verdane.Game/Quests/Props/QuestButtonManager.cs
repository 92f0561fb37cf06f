namespace Verdane.Game.Quests;

/// <summary>Lets buttons outside the HUD open and tidy its quest panel.</summary>
public sealed class QuestButtonManager : Component
{
    public void HideCompletedQuests() => GUIPanelsController.Instance.HideCompletedQuests();

    public void ShowQuestPanel() => GUIPanelsController.Instance.ShowQuestPanel();
}
