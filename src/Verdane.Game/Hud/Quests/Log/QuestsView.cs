/*
 * Keeps one list of rows, QuestCells, which the chosen tab fills and the recycling list reads back
 * through GetItemCount and SetCell. Setup has to run before enabling has any effect; from then on
 * each enabling renews the save, picks the tab again and listens for quest changes until
 * disabling. A change of tab, a new quest and milestone progress all go through ChangeCategory,
 * which rebuilds the rows from nothing. The selection lives in two fields: selectedRow for the
 * present rows, selectedQuest for finding the quest again after a rebuild.
 */
namespace Verdane.Game.Hud;

/// <summary>The quest log: a tab for each kind of quest, its list, and the description of the chosen one.</summary>
public sealed class QuestsView : MenuViewBase, IListSource
{
    private const string CategoryNameLocalizationPrefix = "QuestView_";

    [Wired] internal CategoryListController categoriesController;
    [Wired] internal QuestDescription questDescription;
    [Wired] internal Label categoryNameText;
    [Wired] internal SideActivityQuestList sideActivityQuests;
    [Wired] internal Label emptyText;

    /// <summary>The badge of the log's entry in the menu.</summary>
    [Wired] internal NotificationNode notificationNode;

    internal List<QuestsCategory> categories = [];

    private QuestsCategory? selectedCategory;
    private QuestCell? selectedRow;
    private Quest? selectedQuest;
    private PlayerCharacterSave? save;

    public override MenuViewType Type => MenuViewType.Quests;
    public SideActivityQuestList SideActivityQuests => sideActivityQuests;
    public QuestDescription QuestDescription => questDescription;
    public List<QuestCell> QuestCells { get; } = [];

    public override void Setup()
    {
        QuestSave.OnNewStatusChanged += UpdateStoryQuestNotification;
        categoriesController.SetupCategories(categories);
        // Subscribed after SetupCategories, so a change raised during that call does not reach
        // ChangeCategory, which needs save.
        categoriesController.OnCategoryChanged += ChangeCategory;
        // At least one tab is required here; with none, the index throws.
        selectedCategory = categories[0];
        foreach (var tab in categories)
        {
            tab.Category.SetVariables(this);
            tab.Category.Setup();
        }

        save = PlayerSaveController.CurrentPlayerSave;
        // Two new quests and CheckSideActivitiesRewards set give 3: the rewards add one at most.
        notificationNode.SetNotification(save.QuestInProgress.Count(quest => quest.IsNew) + (save.CheckSideActivitiesRewards ? 1 : 0));
    }

    public int GetItemCount() => QuestCells.Count;

    public void SetCell(IListCell cell, int index)
    {
        // A recycled cell no longer shows the row it showed before.
        QuestCells.Find(other => ReferenceEquals(other.ButtonCell, cell))?.ButtonCell = null;
        var row = QuestCells[index];
        selectedCategory!.Category.SetCell(cell, row);
        // Cells are recycled, so the highlight is given again whenever the chosen row gets a cell.
        if (row == selectedRow)
            row.ButtonCell?.Select();
    }

    public void AddSideActivitiesNotification() => notificationNode.SetNotification(1);

    public void RemoveSideActivitiesNotification() => notificationNode.ClaimNotification(1);

    public void SelectQuestInProgress(QuestCell row)
    {
        if (row.Quest is not StoryQuest quest)
            return;
        if (selectedRow != row)
            selectedRow?.ButtonCell?.Deselect();
        selectedRow = row;
        selectedQuest = quest;
        selectedCategory!.Category.ShowDescription(quest);
        row.ButtonCell?.NotificationNode?.ClaimNotification(1);
    }

    protected override void OnEnable()
    {
        // Until Setup has run there is no save, and nothing is subscribed.
        if (save is null)
            return;

        // A death in PVP may have replaced the character since.
        save = PlayerSaveController.CurrentPlayerSave;
        CheckUnclaimedRewards();
        categoriesController.SelectCategory(selectedCategory);
        save.OnActiveQuestChanged += ChangeActiveQuest;
        save.OnNewQuestAdded += RefreshQuests;
        SideActivitiesController.Instance.OnMilestoneProgressUpdate += RefreshQuests;
    }

    protected override void OnDisable()
    {
        // The field still holds the object OnEnable subscribed to, even if the current save has
        // been replaced since.
        save?.OnActiveQuestChanged -= ChangeActiveQuest;
        save?.OnNewQuestAdded -= RefreshQuests;
        // Current, checked for null, lets the log close when the controller is already gone.
        SideActivitiesController.Current?.OnMilestoneProgressUpdate -= RefreshQuests;
    }

    /// <summary>The log and its tabs are the only listeners.</summary>
    protected override void OnDiscard() => QuestSave.ClearNewStatusListeners();

    private void CheckUnclaimedRewards()
    {
        if (SideActivitiesController.Instance.TryCheckUnclaimedRewards())
            notificationNode.ClaimNotification(1);
    }

    private void SetupGameObjects(CategoryData data)
    {
        categories.ForEach(category => category.contentScrollRect.Object.SetActive(category == data));
        categoryNameText.Text = LocalizationController.Text(CategoryNameLocalizationPrefix + data.CategoryName);
        questDescription.Object.SetActive(false);
    }

    /// <summary>
    /// selectedQuest stays, so that SelectInitialQuestCell can find its row among the new ones.
    /// </summary>
    private void ResetVariables()
    {
        QuestCells.Clear();
        selectedRow = null;
    }

    /// <summary>
    /// Tries the quest last chosen in the log, then the tab's own last one, then the active quest,
    /// and takes the first row when none of them is listed; an empty list leaves null.
    /// </summary>
    private void SelectInitialQuestCell() => selectedRow = RowOf(selectedQuest?.Id)
        ?? RowOf(selectedCategory!.Category.LastSelectedQuest?.Id)
        ?? RowOf(save!.ActiveQuestId)
        ?? QuestCells.FirstOrDefault();

    private void ChangeCategory(CategoryData data)
    {
        selectedCategory = (QuestsCategory)data;
        SetupGameObjects(data);

        ResetVariables();
        selectedCategory.Category.SetQuests();
        // The choice falls between filling and reloading: it searches the new rows, and SetCell
        // then highlights the row it found.
        SelectInitialQuestCell();
        selectedCategory.contentScrollRect.Reload(this);

        emptyText.Object.SetActive(QuestCells.Count == 0);
        if (QuestCells.Count == 0)
            emptyText.Text = selectedCategory.Category.GetEmptyText();
    }

    /// <summary>
    /// Rows without a quest never match, and a null id finds nothing.
    /// </summary>
    private QuestCell? RowOf(int? questId) => QuestCells.Find(row => row.Quest is not null && row.Quest.Id == questId);

    private void RefreshQuests(Quest changed) => ChangeCategory(selectedCategory!);

    private void ChangeActiveQuest(byte id) => QuestCells.ForEach(row => row.ButtonCell?.ActivateIcon(row.Quest?.Id == id));

    private void UpdateStoryQuestNotification(QuestSave quest)
    {
        if (quest.IsNew)
            notificationNode.SetNotification(1);
        else
            notificationNode.ClaimNotification(1);
    }
}
