/*
 * Builds the menu's quest log: tabs and lists on the left, the chosen quest's description on the
 * right. Add creates the view, gives it four categories, lays them out and puts the view into the
 * menu frame. The row templates describe how one entry looks and attach the cell component that
 * holds its parts. The lists recycle their rows, so a row's content belongs to its cell and must
 * not be fixed in the template.
 */
namespace Verdane.Content.Screens;

/// <summary>The quest log in the in-game menu.</summary>
internal static class QuestLogScreen
{
    private static readonly Template QuestRow = new("QuestRow", root =>
    {
        var button = Ui.Pressable(
            new SelectableButton(),
            ButtonStyle.Choice,
            Ui.Strong().Grow().As(out var title),
            Ui.Icon(Icons.Pin, 18).Colored(Theme.Accent).As(out var followed)).Height(46);
        root.Shows(button);
        root.Add(new SimpleButtonSelectableCell
        {
            button = button,
            textField = title,
            Icon = followed,
            notificationNode = Badges.On(button, null),
        });
    });

    /// <summary>
    /// The checkbox only displays whether a step is done: it neither blocks the pointer nor takes
    /// focus, so a player cannot tick it.
    /// </summary>
    private static readonly Template StepRow = new("QuestStepRow", root =>
    {
        root.Shows(Ui.Checkbox().Part(out Label text).Group(out var group).As(out var box));
        (group.BlocksPointer, box.TakesFocus) = (false, false);

        // It is only read, so a thumb needs no room on it.
        box.Rect.Sizing = box.Rect.Sizing with { Min = new Vector2(0, 32) };
        root.Add(new CheckboxWithExpandableTextCell { toggle = box, descriptionText = text.Grow() });
    });

    /// <summary>
    /// The cell is created before the card, since the card's parts are written into its fields and
    /// its four reward views are placed in the card's last column.
    /// </summary>
    private static readonly Template ActivityRow = new("SideActivityRow", root =>
    {
        var cell = root.Add(new SideActivityCell
        {
            colorPalette = GamePalette.Colors,
            rewardViews = [Ui.Reward(), Ui.Reward(), Ui.Reward(), Ui.Reward()],
        });
        var card = Ui.Row(
            Ui.Emblem(null, Theme.Accent, 48).IconAs(out cell.icon),
            Ui.Column(Ui.Strong().As(out cell.titleText), Ui.Small().As(out cell.descriptionText)).Gap(2).Along(Align.Center).Grow(),
            Ui.Bar(Theme.Accent * 0.85f, 20, Ui.Strong().TextSize(12).Centered().Outlined().Into(out cell.progressText))
                .Width(230).As(out cell.slider),
            Ui.Column(Ui.Row([.. cell.rewardViews]).Along(Align.End), Ui.Small().RightAligned().As(out cell.rewardDescriptionText))
                .Gap(2).Along(Align.Center).Width(300)).Gap(18).Pad(14, 0).Height(70).Filled(Theme.Card);
        (cell.activityInfo, cell.notificationNode, cell.place) = (card.Object, Badges.On(card, null), card.Object.Add(new RestingPlace()));
        // Beside the card, the row carries a heading that starts hidden and is reached through the
        // cell's aboveText.
        root.Shows(card, Ui.Section().Height(34).Hidden().As(out cell.aboveText));
    });

    public static void Add(MenuFrame frame)
    {
        // The 4 equals the number of categories assigned below; a category added or removed there
        // needs the same change here.
        var view = new QuestsView { sideActivityQuests = Milestones.All, categoriesController = Ui.CategoryTabs(4) };
        view.categories =
        [
            Category(QuestCategoryType.StoryQuests, QuestRow),
            Category(QuestCategoryType.Errands, QuestRow),
            Category(QuestCategoryType.SideActivities, ActivityRow),
            Category(QuestCategoryType.Completed, QuestRow),
        ];
        // The categories must be assigned before this call, which reads them to add the badges.
        view.categoriesController.AddBadges(view.categories, null);
        // The lists and the text for an empty category share one layered panel. The lists start
        // hidden, so they can take turns in the same place.
        var lists = view.categories.Select(category => category.contentScrollRect);
        Ui.Column(
            Ui.Row(Ui.Heading().Grow().As(out view.categoryNameText), view.categoriesController),
            Ui.Row(
                Ui.Panel(Ui.Layers([.. lists, Ui.Text().Muted().Centered().As(out view.emptyText)])).MinHeight(120).Grow().Aligned(Align.Start),
                Description().Width(760).Aligned(Align.Start).As(out view.questDescription)).Gap(14).Grow()).Named("QuestLog").With(view);
        frame.Add(view);
        // The tab is looked up only after the view has joined the frame. The ! asserts that a
        // Quests tab exists, as a badge needs something to sit on.
        view.notificationNode = Badges.On(frame.TabOf(MenuViewType.Quests)!, null).AtIcon();
    }

    /// <summary>
    /// The type names both the tab's text key and the list: Errands gives "Quests_Tab_Errands" and
    /// a list called "Errands".
    /// </summary>
    private static QuestsCategory Category(QuestCategoryType type, Template row) => new($"Quests_Tab_{type}")
    {
        type = type,
        contentScrollRect = Ui.List(row, new RecyclingList { FitsEachRow = true }).Named($"{type}").Hidden(),
    };

    /// <summary>
    /// The reward list is created first because the header takes it as an argument. The page starts
    /// hidden, and its title is left at default here, with the label handed over as questName.
    /// </summary>
    private static QuestDescription Description()
    {
        var page = new QuestDescription { rewardList = Ui.RewardList() };
        return Ui.Panel(
            Ui.Header(default, page.rewardList, Ui.Primary("Quests_Follow", Icons.Pin).As(out page.followButton)).Part(out page.questName),
            Ui.Text().Muted().TopAligned().MaxHeight(130).As(out page.questDescription),
            Ui.Section("Quests_Objectives"),

            // The step to do is the last, and a phone may have room for no more than that.
            Ui.List(StepRow, new RecyclingList { FitsEachRow = true, FollowsEnd = true }).Gap(2).As(out page.checkboxList))
            .Named("QuestDescription").Pad(20, 12).Gap(6).Hidden().Object.Add(page);
    }
}
