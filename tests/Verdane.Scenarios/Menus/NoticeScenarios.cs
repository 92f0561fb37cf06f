namespace Verdane.Scenarios;

/// <summary>Whatever wears a badge on the island can be opened there, and has none afterwards.</summary>
public class NoticeScenarios
{
    private const int MostClicks = 60;

    [Theory]
    [InlineData(BuildKind.Pc)]
    [InlineData(BuildKind.Phone)]
    [InlineData(BuildKind.Vr)]
    public Task EveryBadgeLeadsToWhatItTellsOf(BuildKind build) =>
        Scenario.Run(new GameSetup { Build = build, HasRelay = false }, async game =>
        {
            // What was reached in an earlier play is still to be seen, and counts once, however much more is done.
            await game.ReachMenu();
            game.Character.Stats[SideActivityType.Climbing] = 1;
            await game.PlaySolo();
            await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
            Assert.Equal(1, Stage.Find<QuestsView>(includeInactive: true)!.categories
                .Find(tab => tab.type == QuestCategoryType.SideActivities)!.NotificationNode!.Count);
            await game.Toughen();
            await CauseNews(game);
            await ClaimDailyQuests(game);
            await OpenMenu(game);
            var frame = Stage.Find<MenuFrame>()!;
            foreach (var tab in frame.Manager.views.Select(view => frame.TabOf(view.Type)).OfType<SelectableButton>().Where(IsMarked))
            {
                await game.Click(tab);
                for (var clicks = 0; clicks < MostClicks && MarkedWithin() is { } news; clicks++)
                {
                    var place = news.Require<UiRect>().ToScreen(new Vector2(0.5f));
                    await (game.IsTouch ? game.TapAt(place) : game.ClickAt(place));
                }

                game.Screenshot($"news-{game.Setup.Build}-{tab.Object.Name}");
            }

            // A bonus lies in the menu where nothing on the HUD can be pressed.
            if (ScreenSearch.Matches("Bonus_Offer").Count > 0)
            {
                await game.Click("Bonus_Offer");
                await game.Click("Bonus_Skip");
            }

            // The count on the portrait stays until the points are spent.
            while (game.Character.Skills.AvailablePoints > 0)
                game.Character.Skills.SpendSkillPoint();
            await game.Frames(2);
            var left = Stage.FindAll<NotificationNode>(includeInactive: true).Where(node => node.Count > 0);
            Assert.True(!left.Any(), string.Join('\n', left.Select(node => $"{node.Object}: {node.Count}")));
        });

    private static async Task ClaimDailyQuests(PlayedGame game)
    {
        if (game.Setup.Build == BuildKind.Vr)
            await OpenMenu(game);
        await game.Click(game.Setup.Build == BuildKind.Vr ? "Hud_DailyQuests" : "OpenDailyQuests");
        await game.Seconds(0.6f);
        while (ScreenSearch.Matches("Hud_Claim").Count > 0)
            await game.Click("Hud_Claim");
        await game.Press(Key.Escape);
        await game.Until(UiWindow.IsUIClosed);
    }

    private static async Task OpenMenu(PlayedGame game)
    {
        await game.Press(Key.Escape);
        await game.Until(() => game.IsMenuOpen);
        await game.Seconds(0.6f);
    }

    private static bool IsMarked(Component widget) => widget.Get<NotificationNode>() is { Count: > 0 };

    /// <summary>What a player would look at next on the open page: the marked things there, and then what the other marked tabs show.</summary>
    private static Component? MarkedWithin()
    {
        var news = Stage.FindAll<NotificationNode>().FindAll(node => node.Count > 0 && node.GetInParents<MenuViewBase>() is { IsLive: true });
        return news.Find(node => node.Get<SelectableButton>() is null) ?? news.Find(node => node.Get<SelectableButton>() is not null);
    }

    private static async Task CauseNews(PlayedGame game)
    {
        game.RaiseLevelTo(15);
        game.Backpack.IsBackpackLimitOn = false;
        foreach (var kind in GameItems.Released.Items.GroupBy(item => item.itemType))
            game.Backpack.AddItem(kind.First(), 1, RewardModifiers.IgnoreLimit);
        PlayerSkillsManager.Instance[PlayerSkillType.AdvancedCook]!.Tier = 1;
        for (var steps = 0; steps < 3; steps++)
            SideActivitiesController.Instance.Increment(SideActivityType.Climbing);
        foreach (var quest in DailyQuestsController.Instance.ActiveQuests)
            DailyQuestsController.Instance.QuestProgressUpdate(quest.DailyQuest.DailyQuestType, quest.DailyQuest.ProgressToComplete);
        await game.HearOut();
    }
}
