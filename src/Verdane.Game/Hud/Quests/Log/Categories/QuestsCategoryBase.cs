namespace Verdane.Game.Hud;

/// <summary>What one tab of the quest log lists, and how it keeps its badge.</summary>
public abstract class QuestsCategoryBase(NotificationNode? notificationNode)
{
    private const string NoQuestsText = "MainMenu_Empty";

    /// <summary>The tab comes back to it when it is opened again.</summary>
    public StoryQuest? LastSelectedQuest { get; private set; }

    protected static PlayerCharacterSave Save => PlayerSaveController.CurrentPlayerSave;

    protected QuestsView QuestsView { get; private set; } = null!;
    protected NotificationNode? NotificationNode => notificationNode;

    /// <summary>The kind of quest whose new ones the tab's badge counts.</summary>
    protected virtual QuestSaveType? BadgedType => null;

    public virtual string GetEmptyText() => LocalizationController.Text(NoQuestsText);

    /// <summary>Adds the tab's rows to the view.</summary>
    public abstract void SetQuests();

    public void SetVariables(QuestsView view) => QuestsView = view;

    public virtual void Setup()
    {
        QuestSave.OnNewStatusChanged += UpdateCategoryNotification;
        SetCategoryNotifications();
    }

    public virtual void SetCell(IListCell cell, QuestCell row)
    {
        var quest = row.Quest!;
        var button = row.ButtonCell = (SimpleButtonSelectableCell)cell;
        button.SetData(quest.Title, () => QuestsView.SelectQuestInProgress(row));
        button.ActivateIcon(Save.IsQuestActive(quest.Id));
        if (Save.GetQuestInProgress(quest.Id) is { IsNew: true })
            button.NotificationNode?.SetNotification(1);
    }

    public void ShowDescription(StoryQuest quest)
    {
        Save.GetQuestInProgress(quest.Id)?.IsNew = false;
        LastSelectedQuest = quest;
        QuestsView.QuestDescription.ShowQuestInfo(quest);
    }

    private void SetCategoryNotifications()
    {
        notificationNode?.ClaimAll();
        notificationNode?.SetNotification(Save.QuestInProgress.Count(quest => quest.IsNew && quest.QuestType == BadgedType));
    }

    private void UpdateCategoryNotification(QuestSave quest)
    {
        if (quest.QuestType != BadgedType)
            return;
        if (quest.IsNew)
            notificationNode?.SetNotification(1);
        else
            notificationNode?.ClaimNotification(1);
    }
}
