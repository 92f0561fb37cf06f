/*
 * Builds the quest window with its daily and story tabs, and the card shown when a story quest
 * ends. Tabs assembles the window on an object it first makes inactive; AddToLobby and AddToMenu
 * each add a button that opens a quest window. Daily and Story build the two pages, which lie in
 * the same layers as the notice about the required level, and the tabs controller receives both
 * pages with their buttons. The notification node passed into Tabs goes on to the daily tab's
 * badge and so ties it to the button outside.
 */
namespace Verdane.Content.Screens;

/// <summary>The HUD's window of the day's quests, and the card that closes a story quest.</summary>
internal static class QuestPanels
{
    /// <summary>No story quest pays in more ways.</summary>
    private const int MostRewards = 5;

    private static readonly Template DailyRow = new("DailyQuest", root =>
    {
        // The row component must exist before the card, whose labels are written into it and whose
        // claim button calls its ClaimQuest.
        var row = root.Add(new DailyQuestPanel { doneSprite = Icons.Check, defaultColor = Theme.Text, doneColor = Theme.Good });
        var card = Ui.Row(
            Ui.Layers(Ui.Icon(size: 16).Colored(Theme.Good).As(out row.stateImage)).Sized(26)
                .Filled(Theme.Well).Rounded().Bordered(Theme.Line),
            Ui.Text().Grow().As(out row.titleText),
            Ui.Strong().RightAligned().Width(96).As(out row.progressText),
            Giver().Part(out row.rewardAmountText).Width(84).As(out row.rewardGiverDisplay),
            Ui.Layers(
                Ui.Primary("Hud_Claim").Height(34).OnClick(row.ClaimQuest).As(out var claim),
                Ui.Chip("Hud_Claimed", Theme.Good).Centered().As(out var claimed)).Width(112)).Gap(14)
                    .Pad(12, 0).Height(50).Filled(Theme.Card);
        (row.claimButton, row.claimedText) = (claim.Object, claimed.Object);
        (row.notificationNode, row.notificationNodeClaimButton) = (Badges.On(card, null), Badges.On(claim, null));
        root.Shows(card);
    });

    /// <summary>
    /// Giver already puts a display on its own row. The tile's root gets a second one that shares
    /// the same icon and label, so the display can be found on the root itself.
    /// </summary>
    private static readonly Template BonusReward = new("DailyBonus", root =>
    {
        root.Shows(Giver().As(out var shown));
        root.Add(new RewardGiverDisplay { icon = shown.icon, description = shown.description });
    });

    /// <summary>
    /// This display has neither icon nor label set, so the tile keeps its fixed help emblem and
    /// does not reveal the reward.
    /// </summary>
    private static readonly Template MysteryReward = new("MysteryBonus", root =>
        root.Shows(Ui.Emblem(Icons.Help, Theme.Epic, 36)).With(new RewardGiverDisplay()));

    /// <summary>Puts the window among the lobby's shortcuts.</summary>
    public static void AddToLobby(SceneDraft scene)
    {
        var window = scene.Child("QuestPanel");
        var button = scene.Find<LobbyRail>().Add("Menu_Quests", Icons.Quest, () => window.SetActive(true));
        var news = Badges.On(button, null);
        // The lobby button's badge is passed in as the parent of the daily tab's badge. The
        // controller is also stored in the menu manager, which gives other code the same instance.
        var tabs = scene.Find<MainMenuManagerBase>().questsTabsController = Tabs(window, news).Require<QuestsTabsController>();

        // What the badge on the button counts is among the day's quests.
        button.OnClick(() =>
        {
            // This handler comes on top of the one that activates the window. With a count of 0 it
            // leaves the choice of tab alone.
            if (news.Count > 0)
                tabs.EnableDailyQuestTab();
        });
    }

    /// <summary>Puts a button for the day's quests into the menu.</summary>
    public static Button AddToMenu(MenuFrame menu, GUIPanelsController panels)
    {
        // The panel is looked up at the click, not while the menu is built, so questPanel need not
        // be set yet at this point. Unlike the lobby's button, this one goes to the daily tab
        // whatever the badge counts.
        var button = menu.AddOffer("Hud_DailyQuests", Icons.Calendar).OnClick(() =>
        {
            panels.ShowQuestPanel();
            panels.questPanel.Require<QuestsTabsController>().EnableDailyQuestTab();
        });
        panels.Object.Add(new DailyQuestsEntrance { button = button.Object });
        return button;
    }

    public static SceneObject Tabs(SceneObject root, NotificationNode badge)
    {
        // The root is made inactive before anything is added to it, so the window stays closed
        // until a caller activates it.
        var window = root.Inactive().Add(new UiWindow());
        var tabs = root.Add(new QuestsTabsController());
        root.Screen(HudOrders.Panels, Ui.Modal(Ui.Panel(
            Ui.Header("Menu_Quests", Ui.CloseButton().Named("CloseQuests").OnEscape().OnClick(window.CloseWindow)),
            Ui.Tabs(
                Ui.Tab(new SelectableButton(), "Hud_DailyQuests", Icons.Calendar).Grow()
                    .OnClick(tabs.EnableDailyQuestTab).As(out var dailyButton),
                Ui.Tab(new SelectableButton(), "Hud_StoryQuest", Icons.Quest).Grow()
                    .OnClick(tabs.EnableStoryQuestTab).As(out var storyButton)),
            Ui.Layers(
                Daily(Badges.On(dailyButton, badge)).As(out var daily),
                Story().As(out var story),
                Ui.EmptyNote(Icons.Lock, default).Part(out Label locked).Hidden().As(out var levelNotice)).Grow())
                    .Pad(22).Sized(720, 540).Grow(0)));
        Badges.On(dailyButton, badge).notificationDot!.Docked(Dock.Right, 12);
        // The level is read once, while the window is built, and fills the placeholder in the
        // text. A minimum of 5, for example, is passed as "5".
        Ui.Formatted(locked, "Hud_DailyQuestsLocked").defaultValues = [$"{GameBalance.Project.minimumLevelToDailyQuests}"];
        (daily.buttonSelectionController, story.buttonSelectionController) = (dailyButton, storyButton);
        // The order here is the reverse of the buttons on screen, where daily comes first. A page
        // is tied to its button by the assignment above, not by its position in this list.
        tabs.questsTabs = [story, daily];
        tabs.minimumLevelInfo = levelNotice.Object;
        return root;
    }

    /// <summary>A click puts it away. A narrow one has its rewards below the text.</summary>
    public static QuestCompletionPanelController Completion(SceneObject root, Dock place, Vector2 shift, float width)
    {
        // The views are made up front, and the same five objects go into the row below. A quest
        // with more than MostRewards rewards would have no view for the rest.
        var panel = new QuestCompletionPanelController { rewardsViews = [.. Enumerable.Range(0, MostRewards).Select(_ => Ui.Reward())] };
        var icon = Ui.Icon(size: 52).As(out panel.icon);
        var heading = Ui.Strong().TextSize(17).Grow().As(out panel.title);
        var story = Ui.Text().TextSize(15).TopAligned().MinHeight(40);
        var rewards = Ui.Row([.. panel.rewardsViews]).Gap(8);
        // A width of 399 gets the stacked form and 400 the wide one. Only the chosen branch runs,
        // which matters because both would place the same icon, heading, story and rewards, and a
        // component can have just one parent.
        Component[] content = width < 400
            ? [Ui.Column(Ui.Row(icon, heading).Gap(14), story, rewards).Gap(8).Grow()]
            : [icon, Ui.Column(Ui.Row(heading, rewards), story).Gap(4).Grow()];
        var card = Ui.Pressable(new Button(), ButtonStyle.Hud, content)
            .Named("QuestEnding").Pad(14).Gap(14).Width(width).Rounded(Theme.PanelRadius).Silent()
            .OnClick(root.Add(new QuestButtonManager()).HideCompletedQuests).Hidden();
        // The panel is given the typewriter and not the story label, so the quest's text reaches
        // the label through this effect.
        panel.questTypewriter = card.Object.Add(new TypewriterEffect { description = story });
        root.Add(new QuestEndings());
        // The group is on the root, above the card, so giving way to something else in this place
        // is separate from the card's own hidden state.
        root.Add(new YieldingGroup { group = root.Add(new UiGroup()), isPlaceTaken = () => QuestEndings.IsPlaceTaken });
        root.Hud(HudOrders.Dialogue, card.Docked(place, 0).Shifted(shift.X, shift.Y));
        return card.Object.Add(panel);
    }

    /// <summary>
    /// The out variables are set while the row is being built. C# evaluates that part before the
    /// argument of Add, so the initializer can already read them.
    /// </summary>
    private static RewardGiverDisplay Giver() => Ui.Row(Ui.Icon(size: 28).As(out var icon), Ui.Strong().As(out var amount)).Gap(5)
        .Object.Add(new RewardGiverDisplay { icon = icon, description = amount });

    /// <summary>
    /// The badge given here is the one on the daily tab's button, and it is passed on to the
    /// container that makes the quest rows.
    /// </summary>
    private static DailyQuestsWindowController Daily(NotificationNode badge)
    {
        var tab = new DailyQuestsWindowController { questTabType = QuestTabType.DailyQuests, bonusRewardsTitleLocKey = "Hud_DailyBonus" };
        var page = Ui.Column(
            Ui.Scroll().Gap(6).Into(out tab.scrollbar),
            Ui.Row(
                Ui.Icon(Icons.Gift, 26).Colored(Theme.Accent),
                Ui.Text().Grow().As(out tab.bonusRewardsTitle),
                Rewards(BonusReward).As(out tab.rewardGiverContainerController),
                Rewards(MysteryReward).As(out tab.mysteryRewardGiverContainerController),
                Ui.Primary("Hud_Claim").Named("ClaimBonus").Hidden().OnClick(tab.ClaimBonusRewards).As(out var claim),
                Ui.Chip("Hud_Claimed", Theme.Good).Hidden().As(out var claimed)).Gap(14).Pad(14, 0)
                    .Height(60).Filled(Theme.Accent.WithAlpha(0.1f)));
        (tab.claimBonusRewardsButton, tab.claimedText) = (claim.Object, claimed.Object);
        // This has to follow the layout above, which sets tab.scrollbar. Rows go into the scroll's
        // content, while the scroll as a whole counts as the window.
        tab.dailyQuestContainerController = page.Object.Add(new DailyQuestContainerController
        {
            playerPanelPrefab = DailyRow,
            playerPlanelsContainer = tab.scrollbar.Content.Object,
            window = tab.scrollbar.Object,
            notificationNode = badge,
        });
        return page.Named("DailyQuests").Hidden().Object.Add(tab);
    }

    /// <summary>
    /// The row is both the container for the tiles and the window, so the controller shows or hides
    /// the tiles together with their row.
    /// </summary>
    private static RewardGiverContainerController Rewards(Template tile)
    {
        var row = Ui.Row().Object;
        return row.Add(new RewardGiverContainerController { playerPanelPrefab = tile, playerPlanelsContainer = row, window = row });
    }

    private static StoryQuestTab Story()
    {
        // Both objects have a location label: the chapter's is the small heading over the title,
        // the card's is the line beside the flag at the bottom.
        var card = new QuestInfoBase();
        var chapter = new LocationInfo();
        // The quest's column and the centred text for having no quest lie on top of each other,
        // and the tab receives both so that it can switch between them.
        return Ui.Layers(
            Ui.Column(
                Ui.Layers(
                    Backdrop(),
                    Ui.Row(
                        Ui.Icon(size: 56).As(out card.avatar),
                        Ui.Column(Ui.Section().As(out chapter.location).With(chapter), Ui.Heading().As(out card.title)).Gap(2).Grow())
                        .Gap(14).Pad(18, 0)).Height(104).Masked(Theme.Radius),
                Ui.Scroll(Ui.Text().Muted().TopAligned().As(out card.backgroundStory)),
                Ui.Card(Ui.Row(Ui.Icon(Icons.Flag).Colored(Theme.Accent), Ui.Text().Grow().As(out card.location))))
                    .Gap(14).Pad(0, 6).With(card),
            Ui.Text().Muted().Centered().As(out var empty)).Named("StoryQuest").Hidden()
            .Object.Add(new StoryQuestTab
            {
                questTabType = QuestTabType.StoryQuest,
                questList = Campaign.All,
                card = card,
                chapter = chapter,
                emptyText = empty,
            });
    }

    /// <summary>
    /// A wash is 96 by 16, so at the banner's height of 104 it would be only 624 wide with its
    /// proportions kept. Letting it stretch fills the banner, and the blur hides the distortion.
    /// </summary>
    private static Image Backdrop() => Ui.Icon().Stretched().Do(image => image.KeepsAspect = false).As(out var backdrop)
        .With(new RandomQuestBlur { image = backdrop, blur = QuestBackdrops.All });
}
