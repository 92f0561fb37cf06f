namespace Verdane.Game.Hud;

/// <summary>The tab that shows the followed quest on a card.</summary>
public sealed class StoryQuestTab : QuestTab
{
    [Wired] internal QuestInfoBase card;
    [Wired] internal Label emptyText;

    protected override void OnEnable() => Initialize();

    protected override void Initialize()
    {
        if (QuestsManager.Current is not { } quests)
            return;
        var quest = quests.ActiveQuest;
        card.Object.SetActive(quest is not null);
        emptyText.Object.SetActive(quest is null);
        if (quest is null)
            emptyText.Text = quests.GetNoQuestsInfo();
        else
            card.DisplayQuestInfo(quest.Icon, quest.Title, quest.BackgroundStory, MiniMapQuestPanel.Describe(quests.GetFirstActiveStep()));
    }
}
