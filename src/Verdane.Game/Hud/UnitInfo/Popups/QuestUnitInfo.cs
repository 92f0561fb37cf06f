namespace Verdane.Game.Hud;

/// <summary>A marker over a quest's target, which also goes when a quest is completed.</summary>
public sealed class QuestUnitInfo : AliveUnitInfo
{
    public override void Setup(Transform target, string value, Action? done)
    {
        QuestsManager.Instance.OnQuestCompleted += OnQuestCompleted;
        base.Setup(target, value, done);
    }

    protected override void HideInfo()
    {
        QuestsManager.Current?.OnQuestCompleted -= OnQuestCompleted;
        base.HideInfo();
    }

    private void OnQuestCompleted(StoryQuest quest) => HideInfo();
}
