/*
 * Plays through the menu that opens over a running game, and checks both the game's state and what
 * the screen shows. Every fact hands its script to Scenario.Run, which supplies the PlayedGame
 * that presses, clicks and waits. The film and the scoreboard start from the main menu, the others
 * from a solo game. OpenTab, OpenSettings and PressByGamepad act on whatever is open at that
 * moment, so the steps of a script only work in their order.
 */
namespace Verdane.Scenarios;

public class InGameMenuScenarios
{
    [Fact]
    public Task KeysOpenTheMenuAndAQualityChosenThereWaitsForTheRoomToBeLeft() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        // The camera's layers are noted before the menu opens: an open menu sets them to None, and
        // closing it has to bring back exactly this mask.
        var world = Camera.Main!.Layers;
        await game.Press(Key.I);
        Assert.False(UiWindow.IsUIClosed());
        Assert.Equal(LayerMask.None, Camera.Main.Layers);
        // With the menu already open, L only changes to the quests tab. Pressed again on the tab
        // that it selected, it closes the menu.
        await game.Press(Key.L);
        Assert.True(Stage.Find<MenuFrame>()!.TabOf(MenuViewType.Quests)!.IsSelected);
        await game.Press(Key.L);
        Assert.True(UiWindow.IsUIClosed());
        Assert.Equal(world, Camera.Main.Layers);

        await game.Press(GamepadButton.Start);
        await game.UntilShown("Solo");
        await game.Press(GamepadButton.East);
        Assert.False(game.IsMenuOpen);

        // The lower quality is held back while the room lasts, and calling off the departure must
        // not apply it either. From a quality of 3, the value is still 3 after Popup_Cancel and 2
        // once the lobby is reached.
        var before = Display.Quality;
        await game.OpenTab(MenuViewType.Settings);
        await game.OpenSettings(SettingsView.SettingsType.Video);
        await game.Click("Settings_Quality/Previous");
        await game.UntilShown("when you leave this room");
        await game.Click("Menu_Leave");
        await game.Click("Popup_Cancel");
        Assert.Equal(before, Display.Quality);

        await game.Click("Menu_Leave");
        await game.Click("ConfirmLeave");
        await game.Reach("Lobby_PlaySolo", timeout: 60);
        Assert.Equal(1, Atmosphere.Current.AmbientIntensity);
        Assert.Equal(before - 1, Display.Quality);
    });

    [Fact]
    public Task WhatAMouseClicksOnTheHudAGamepadFindsInTheMenu() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        game.RaiseLevelTo(15);
        // Three steps of climbing are to give a single piece of news, which the count of 1 further
        // down confirms.
        for (var steps = 0; steps < 3; steps++)
            SideActivitiesController.Instance.Increment(SideActivityType.Climbing);
        // The window has not been opened yet, so it is only found with inactive objects included.
        // Setting it up by hand provides the offer that the gamepad looks for in the menu as
        // Bonus_Offer.
        var bonus = Stage.Find<BonusWindowController>(includeInactive: true)!;
        bonus.SetupBonusWindow(BonusOffers.All.playerBonuses[0], "");
        await game.HearOut();

        await game.Press(GamepadButton.Start);
        await game.Seconds(0.6f);
        await game.CheckScreen("menu-offers");
        // Steers the focus there with the direction pad before pressing South, and fails if the
        // control is not reached within 20 steps.
        await game.PressByGamepad("Hud_DailyQuests");
        await game.Until(() => Stage.Find<DailyQuestPanel>() is not null, timeout: 5);
        await game.Press(GamepadButton.East);
        await game.Until(UiWindow.IsUIClosed, timeout: 5);

        await game.Press(GamepadButton.Start);
        await game.Seconds(0.6f);
        await game.PressByGamepad("Bonus_Offer");
        await game.Until(() => bonus.openedBonusWindow.IsActive, timeout: 5);
        await game.Press(GamepadButton.East);
        await game.Until(UiWindow.IsUIClosed, timeout: 5);

        // No window is open here, so Right acts as a shortcut to the quests instead of moving a
        // focus.
        await game.Press(GamepadButton.Right);
        await game.Seconds(0.6f);
        var news = Stage.Find<QuestsView>()!.categories.Find(tab => tab.type == QuestCategoryType.SideActivities)!.NotificationNode!;
        Assert.Equal(1, news.Count);

        // Past two of the menu's tabs, down to the page's own, and along them.
        foreach (var way in new[] { GamepadButton.Right, GamepadButton.Right, GamepadButton.Down, GamepadButton.Right, GamepadButton.Right })
            await game.Press(way);
        await game.Press(GamepadButton.South);
        // Moving the focus down the entries is what clears the badge. The loop also ends after 15
        // presses, so only the assertion after it tells whether the news was seen.
        for (var steps = 0; steps < 15 && news.Count > 0; steps++)
            await game.Press(GamepadButton.Down);
        game.Screenshot("side-activities-by-gamepad");
        await game.Frames();
        Assert.Equal(0, news.Count);

        // A waypoint goes to the middle of the map, and away again.
        await game.Press(GamepadButton.East);
        await game.Press(GamepadButton.Select);
        await game.Seconds(0.6f);
        game.Pad.RightStick.Write(new Vector2(1, 0));
        await game.Seconds(0.2f);
        // Lets go of the stick before West is pressed.
        game.Pad.RightStick.Write(default);
        // The same button places and removes: the first pass waits until an agent with the local
        // waypoint's tag exists, the second until none does.
        foreach (var isPlaced in new[] { true, false })
        {
            await game.Press(GamepadButton.West);
            await game.Until(() => Stage.FindAll<MapAgent>().Exists(agent => agent.Object.CompareTag(GameTags.WaypointLocal)) == isPlaced, timeout: 3);
        }
    });

    [Fact]
    public Task AWeaponIsPutInASlotAndTakenOutFromTheOverview() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        BackpackController.Instance.AddItem(GameItems.Machete.Id, rarity: RarityType.Rare);
        // The save data's own Id finds the cell in the overview, while its Pointer is what the
        // slots are asked about.
        var machete = PlayerSaveController.GetFirstItemSaveDataById(GameItems.Machete.Id)!;
        await game.OpenTab(MenuViewType.WeaponOverview);
        await game.Frames(3);
        await game.Click(Stage.FindAll<ItemCell>().Single(cell => cell.Id == machete.Id));
        await game.CheckScreen("weapon-overview");
        var swatch = Stage.Find<WeaponEquippableWithSkinController>()!.skinIcon;
        // Kept from before the click, because the check is only that another skin shows another
        // picture.
        var plain = swatch.Sprite;
        await game.Click("NextSkin");
        Assert.NotEqual(plain, swatch.Sprite);
        await game.Click("Weapons_Equip");
        await game.CheckScreen("weapon-overview-slots");
        // The selector is there to be found only after Weapons_Equip has been clicked. Its first
        // slot takes the weapon.
        await game.Click(Stage.Find<EquipmentSlotSelector>()!.Object.GetAllInChildren<EquipmentSlotButton>()[0]);
        Assert.True(PlayerSaveController.IsItemInEquipmentSlot(machete.Pointer));
        await game.Frames(3);
        await game.CheckScreen("weapon-overview-equipped");
        await game.Click("Weapons_Unequip");
        Assert.False(PlayerSaveController.IsItemInEquipmentSlot(machete.Pointer));
    });

    [Fact]
    public Task HoldingSkipJumpsToTheNextSceneAndThenEndsTheFilm() => Scenario.Run(async game =>
    {
        await game.ReachMenu();
        PopupResult? answer = null;
        // The film lasts 60 seconds and has marks at 1 and 30. The first hold goes to 30 and must
        // leave the window unanswered. No mark follows, so the second hold ends it with Skip.
        PopupWindowsManager.Instance.ShowPopup(
            new CutsceneWindowData(new Film("Long", 60, _ => _ => { }), [1, 30]), result => answer = result);
        var window = Stage.Find<CutsceneWindowController>()!;
        await game.Until(() => window.skipHint.Alpha == 1);
        await game.Hold([Key.Space], until: () => window.videoPlayer.Position >= 30);
        Assert.Null(answer);
        await game.Hold([Key.Space], until: () => answer is not null);
        Assert.Equal(PopupResult.Skip, answer);
    });

    [Fact]
    public Task ALonePlayerPastTheTutorialIsTakenToASharedRoom() => Scenario.Run(new GameSetup { RealTime = true }, async game =>
    {
        await game.PlaySolo();
        TutorialProgress.Complete(TutorialProgressionState.EquipPistol);
        await game.Press(Key.Escape);
        await game.Click("Menu_JoinOthers");
        await game.Until(() => Stage.Find<LobbyMenuController>() is not null);

        // On the way the menu is neither seen nor clicked.
        await game.Seconds(3);
        game.Screenshot("joining-others");
        Assert.True(LoadingScreenController.IsLoadingScreenEnabled);
        await game.UntilOnIsland();
        Assert.False(RoomSettingsController.Instance.IsSinglePlayer);
    });

    [Fact]
    public Task NamesakesEachHaveARowOnTheScoreboard() => Scenario.Run(SeeBothRows, SeeBothRows);

    /// <summary>
    /// Runs once for each of the two players. Both take the same nickname before they meet in the
    /// room, so a scoreboard that told players apart by name would show one row instead of two.
    /// </summary>
    private static async Task SeeBothRows(PlayedGame game)
    {
        await game.ReachMenu();
        UserSaveManager.CurrentUserSave.Nickname = "Twin";
        await game.MeetInRoom();
        await game.OpenTab(MenuViewType.Scoreboard);
        await game.Until(() => Stage.FindAll<ScoreboardPlayerCell>().Count(row => row.NickName == "Twin") == 2);
        await game.UntilShown("2/32");
        // The peer in the name keeps the two players' pictures apart.
        await game.CheckScreen($"scoreboard-{game.Peer}");
        // Neither player leaves before the other has seen both rows.
        await game.Meet("seen");
    }
}
