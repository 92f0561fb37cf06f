/*
 * Each enabling of the tab redraws the card from the active quest, or shows a text in its place
 * when there is none; without a quests manager the tab stays as it was.
 */
namespace Verdane.Game.Hud;

/// <summary>The tab that shows the followed quest on a card.</summary>
public sealed class StoryQuestTab : QuestTab
{
    [Wired] internal QuestInfoBase card;
    [Wired] internal LocationInfo chapter;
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
        {
            emptyText.Text = quests.GetNoQuestsInfo();
            return;
        }

        card.DisplayQuestInfo(quest.Icon, quest.Title, quest.BackgroundStory, MiniMapQuestPanel.DescribeSteps());
        // The first quest list that contains the quest names the chapter; a quest in no list gets
        // an empty name.
        chapter.SetLocationName(quests.questList.FirstOrDefault(list => list.Quest.Contains(quest))?.LocationNameLocalizationKey ?? "");
    }
}
