/*
 * Plays the game and checks what its HUD shows, by the state of panels, by the texts in sight and
 * by named screens. Each test hands one or two functions to Scenario.Run. Two tests pass the same
 * function twice, and its two games take their roles from game.Peer and keep in step through Tell
 * and Hear. The tour of the panels is a chain of helpers in one game, where later helpers build on
 * the level, quest progress and closed windows that earlier ones leave. Game state is reached
 * through shared instances such as HUDManager.Instance, and conditions are mostly awaited with
 * Until, since the HUD follows the game some frames later.
 */
using Verdane.Game.TopDown;

namespace Verdane.Scenarios;

public class HudScenarios
{
    /// <summary>
    /// Looked up at each use, so nothing is kept from one test to the next.
    /// </summary>
    private static BackpackController Backpack => BackpackController.Instance;

    [Fact]
    public Task WoundsShowAndDeathOffersAWayBack() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var health = game.Player.Health;
        // The wounds below have to count, so the zombie is raised only once the player can be
        // hurt.
        await game.Until(() => !health.IsImmortal);
        await game.TeleportToOpenGround();
        var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 4, level: 3);
        // Learned before the shooting, because the panel awaited below must have
        // ShouldDisplayHealth set. The "3" it must show is the level that the zombie was raised
        // with.
        PlayerSkillsManager.Instance.LearnSkill(PlayerSkillsManager.Instance[PlayerSkillType.EnemyHealthUI]!);
        await game.DrawPistol();
        await game.Hold(Key.K, until: () => zombie.Hp < zombie.MaxHp);
        await game.Until(() => Stage.FindAll<EnemyHealthUI>().Exists(panel => panel is { ShouldDisplayHealth: true, level.Text: "3" }));
        await game.CheckScreen("hud-enemy");
        // This wound comes from the zombie itself and not from the test, hence the long timeout.
        // The direction indicator needs such a hit.
        await game.Until(() => health.Hp < health.MaxHp && Stage.Find<HitDirectionIndicator>() is not null, timeout: 60);
        Assert.True(game.Shows($"{health.Hp}/{health.MaxHp}"));
        // Asks for the damage that leaves 25 health: 55 at 80 health. At 20 health Math.Max makes
        // it 0 instead of -5.
        health.GiveDamage(new DamageInfo { damage = Math.Max(0, health.Hp - 25), from = zombie.Transform });
        await game.Until(() => Stage.Find<BloodOnScreenController>()!.bloodEffectImage.IsLive);
        await game.Seconds(0.2f);
        await game.CheckScreen("hud-wounded");

        // Level and gems are set to just what the offer to get up here asks for. Paying once
        // therefore has to bring the gems to exactly 0, which is asserted after the respawn.
        game.Character.Level = GameBalance.Project.minimumLevelToBuyByGems;
        game.Character.CurrencyPremium = GameBalance.Prices.RespawnHerePrice;
        await game.Click("OpenPlayers");
        health.GiveDamage(new DamageInfo { damage = 9999, from = zombie.Transform });
        // Kept to prove that the paid respawn happens where the player fell: after the fight and
        // five more seconds they must still be within 10 units of it.
        var grave = game.Position;
        await game.UntilShown("Killed by Zombie");
        await game.UntilShown("Get up here");
        await game.CheckScreen("hud-dead");
        Assert.Empty(ScreenSearch.Matches("Respawn_WatchAd"));
        await game.Click("Respawn_Here");

        await game.Until(() => game.Player.IsAlive && ScreenFilter.Current.Greyscale == 0);
        Assert.Equal(0, game.Character.CurrencyPremium);
        Assert.False(game.Shows("You died"));
        await game.DrawPistol();
        // The indicator is expected to vanish once the one who dealt the hits is dead, so the kill
        // comes before that wait.
        await game.Kill(zombie);
        await game.Until(() => Stage.Find<HitDirectionIndicator>() is null);
        await game.Seconds(5);
        Assert.InRange(Vector3.Distance(grave, game.Position), 0, 10);
    });

    [Fact]
    public Task AHordeLeavesThePlayerInSight() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        EnemySpawnersController.Instance.DisableAllSpawners();
        await game.TeleportTo(Places.Town.Center);
        await game.Toughen();
        await game.DrawPistol();
        // Twelve zombies at steps of 30 degrees, from 0 to 330, close a ring with a radius of 5
        // around the player.
        for (var i = 0; i < 12; i++)
            EnemySteps.Summon(EnemyTemplates.Basic, game.Position + Quaternion.FromYaw(i * 30) * Vector3.Forward * 5, level: 9);

        var outline = game.Player.ModelData.Get<Outline>()!;
        // The outline has to be live and wider than 2 while the player is hemmed in. Leaving the
        // horde must switch it off again, as the last wait checks.
        await game.Hold(Key.K, until: () => outline is { IsLive: true, Width: > 2 });
        game.Screenshot("hud-horde");
        await game.Frames(2);
        // Only badges at full opacity count, so those that have begun to fade are left out. Of a
        // dozen zombies, at most three may keep theirs.
        Assert.InRange(Stage.FindAll<CrowdedBadgeFader>().Count(fader => fader.panel.Alpha == 1), 0, 3);

        await game.TeleportToOpenGround();
        await game.Until(() => !outline.IsLive);
    });

    [Fact]
    public Task TheWheelEquipsCountsAndRefills() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var pistol = await game.DrawPistol(rounds: 40);
        // A slot refers to one saved item by its pointer, not to a kind of item, so it takes the
        // pointer of the very pistol that is drawn.
        PlayerSaveController.SetItemToEquipmentSlot(1, pistol.ItemSaveData!.Pointer);
        var counter = MobileGUIManager.Instance.itemInfo.Ammo;
        await game.Hold(Key.K, until: () => pistol.BulletsInMag < pistol.WeaponStats.BulletsPerMag);
        // The counter keeps the magazine and the rest apart, while the wheel below shows their
        // sum: with 7 in the magazine and 30 besides, it reads 7 and 30 here and 37 there.
        await game.Until(() => counter.numbers.Text == $"{pistol.BulletsInMag}" && counter.totalNumber.Text == $"{pistol.Ammo}");

        await game.Press(Key.Q);
        await game.PointAtSector("Slot1");
        await game.UntilShown(GameItems.Pistol.GetName());
        Assert.Equal($"{pistol.BulletsInMag + pistol.Ammo}", HudSteps.Sector("Slot1").amount.Text);
        await game.CheckScreen("hud-wheel");
        Backpack.AddItem(GameItems.Knife);
        // The lookup finds the knife by its id among the saved items and its result is used
        // unchecked, so the knife must be in the backpack before this line.
        PlayerSaveController.SetItemToEquipmentSlot(4, PlayerSaveController.GetFirstItemSaveDataById(GameItems.Knife.Id)!.Pointer);
        await game.PointAtSector("Slot4");
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => !HUDManager.Instance.IsWheelOpened && game.Player.Inventory.DominantHandItem is MeleeBehavior);

        Backpack.AddItem(GameItems.Tomato);
        PlayerSaveController.SetItemToEquipmentSlot(5, PlayerSaveController.GetFirstItemSaveDataById(GameItems.Tomato.Id)!.Pointer);
        await game.Press(Key.Tab);
        // Takes away as many as there are, so that the label must fall to 0. The slot keeps its
        // assignment: adding three more has to bring the label to 3 without setting the slot
        // again.
        Backpack.RemoveItem(GameItems.Tomato, Backpack.GetAmountOfItem(GameItems.Tomato.Id));
        await game.Until(() => HudSteps.Sector("Slot5").amount.Text == "0");
        await game.CheckScreen("hud-wheel-usables");
        Backpack.AddItem(GameItems.Tomato, 3);
        await game.Until(() => HudSteps.Sector("Slot5").amount.Text == "3");

        // Escape closes the wheel and no more.
        await game.Press(Key.Escape);
        await game.Until(() => !HUDManager.Instance.IsWheelOpened);
        Assert.False(game.IsMenuOpen);
        await game.Press(Key.Tab);

        // A window closes the wheel, and the next press opens it again at once.
        await game.Press(Key.I);
        await game.Until(() => !HUDManager.Instance.IsWheelOpened);
        await game.Press(Key.Escape);
        await game.Press(Key.Tab);
        await game.PointAtSector("EmptyHands");
        // The knife was chosen with a click, but here the key that opened the wheel also confirms
        // the sector pointed at. Closing alone is not enough, the hands must be empty too.
        await game.Press(Key.Tab);
        await game.Until(() => !HUDManager.Instance.IsWheelOpened && !game.Player.Inventory.IsHoldingAnything);
    });

    [Fact]
    public Task OnAPhoneASectorIsChosenWithOneTap() => Scenario.Run(new GameSetup { Build = BuildKind.Phone }, async game =>
    {
        await game.PlaySolo();
        await game.TapControl("Equipment");
        await game.TapControl("SwitchWheel");
        await game.Frames(2);
        await game.CheckScreen("hud-wheel-phone");
        // A single tap has to do both things that are awaited next: close the wheel and equip the
        // canteen. The slot is not filled by this test, so it relies on what a new game puts
        // there.
        await game.TapAt(HudSteps.Sector("Slot5").Transform.Position.XY);
        await game.Until(() => !HUDManager.Instance.IsWheelOpened
            && game.Player.Inventory.GetEquippedItem(GameItems.Canteen.Id) is not null);
    });

    [Theory]
    [InlineData(BuildKind.Pc, "en-GB")]
    [InlineData(BuildKind.Phone, "es-ES")]
    public Task NewsAndPanelsFit(BuildKind build, string language) =>
        Scenario.Run(
            new GameSetup { Build = build, LanguageTag = language, Width = build == BuildKind.Phone ? 1600 : 1280 },
            TourThePanels);

    [Theory]
    [InlineData(BuildKind.Pc, 1280)]
    [InlineData(BuildKind.Phone, 1600)]
    public Task TheWayIsNeverMarkedBehindAPanel(BuildKind build, int width) =>
        Scenario.Run(new GameSetup { Build = build, Width = width }, TurnTheGoalAround);

    [Fact]
    public Task AnNpcOffersTheirTalkAndItsSubtitlesCanBeSkipped() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var (badge, subtitles) = (HUDManager.Instance.NpcBadgeController, HUDManager.Instance.DialogueDisplayer);
        // Picks somebody who has a story quest to offer right now. First throws if there is
        // nobody, which ends the test here instead of at a later timeout.
        var stranger = Stage.FindAll<NpcUIController>().First(npc => npc.IsInteractionActive(NpcInteractionType.StoryQuest));
        await game.TeleportBeside(stranger.Transform.Position, distance: 1.5f);
        await game.Until(() => badge.IsShown);
        Assert.Equal(GamePalette.Colors.Yellow, badge.imageContainer.Color);
        await game.Seconds(1);
        await game.CheckScreen("hud-npc");

        var fire = Nearby.Nearest<TopDownCampfireBakingTargetSetter>(game.Position).Transform.Position;
        var prompt = badge.GetInChildren<OutbidPromptHider>()!.prompt;
        var talking = game.Position;
        // Stands 35% of the way from the fire to the stranger and faces the fire. Both are then
        // near, but the fire is the selected target, so the talk prompt has to give way while the
        // badge stays.
        await game.TeleportTo(Vector3.Lerp(fire, stranger.Transform.Position, 0.35f), facing: fire);
        // An invisible prompt could still swallow clicks, so its pointer blocking is checked along
        // with its opacity.
        await game.Until(() => game.SelectedTarget is not null && badge.IsShown && prompt is { Alpha: 0, BlocksPointer: false });
        game.Screenshot("hud-npc-outbid");
        var partner = stranger.Transform.Position;
        // The point faced mirrors the partner through the player: with the partner at 2 and the
        // player at 0, it is -2. Starting with their back turned, the player must really turn
        // round for the check of direction after the talk begins.
        await game.TeleportTo(talking, facing: talking + (talking - partner));
        await game.Until(() => prompt.Alpha == 1);

        await game.Press(Key.F);
        await game.Until(() => subtitles.CurrentDialogue is not null);
        await game.Seconds(0.5f);
        // Both directions have length 1, so the dot product is the cosine of the angle between
        // them. Above 0.95 means less than about 18 degrees off.
        Assert.True(Vector3.Dot(game.Player.MovementTransformRoot.Forward, (partner - game.Position).Flat.Normalized) > 0.95f);
        await game.CheckScreen("hud-dialogue");
        var firstLine = subtitles.description.Text;
        await game.Press(Key.O);
        // The short timeout ties the new line to the key press. The rest of the talk is left to
        // run by itself, with up to 90 seconds for it.
        await game.Until(() => subtitles.description.Text != firstLine, timeout: 1);
        await game.Until(() => !subtitles.dialoguePanel.IsActive && !game.Shows("Talk to the stranger"), timeout: 90);
        await game.Seconds(1);
        await game.CheckScreen("hud-next-step");

        await game.TeleportToOpenGround();
        await game.Until(() => !badge.nameBadge.IsActive);
    });

    [Fact]
    public Task AFarGoalOffersTravelToTheNearestOpenPlace() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.TeleportTo(Places.Lighthouse.Anchor(AnchorKind.Arrival).Position);
        var button = Stage.Find<MiniMapQuestFastTravel>()!;
        await game.Until(() => button.canvasGroup.Alpha == 1);
        await game.Seconds(1);
        await game.CheckScreen("hud-fast-travel");

        await game.DrawPistol(rounds: 40);
        var (trail, rounds) = (Stage.Find<PulsLine>()!, Stage.Find<FirearmAmmoDisplayer>()!.ammoText);
        // Shows that the counter is on while the pistol is drawn. Without this, its absence below
        // could not be put down to the setting.
        Assert.True(rounds.Enabled);
        // The flags are joined, so one call clears both the ammo counter and the trail.
        InterfaceSettingsValueChanger.ClearInterfaceDisplaySetting(
            UserInterfaceDisplaySettings.AmmoCounter | UserInterfaceDisplaySettings.PathIndicator);
        UserGameSettings.Save();
        await game.Seconds(0.5f);
        game.Screenshot("hud-no-trail");
        Assert.False(rounds.Enabled || trail.Object.IsActive);
        await game.Click("Hud_FastTravel");
        // The test names no destination: arriving within the camp's radius is what shows that the
        // offer chose it. Having arrived, the button must be fully hidden again.
        await game.Until(() => Vector3.Distance(game.Position, Places.Camp.Center) < Places.Camp.Radius);
        Assert.Equal(0, button.canvasGroup.Alpha);
    });

    [Fact]
    public Task TheLobbyShowsWhatWentOnSaleAndPaysForTheDaysQuests() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var gems = game.Character.CurrencyPremium;
        // Each pass adds the experience for the current level until daily quests are open. The
        // loop awaits nothing, so no frame is awaited between the level-ups.
        while (game.Character.Level < GameBalance.Project.minimumLevelToDailyQuests)
            PlayerSaveController.AddFlatExperience(LevelFunction.GetExpForLevel(game.Character.Level));
        await game.UntilShown($"{LocalizationController.Text("Level")} {game.Character.Level}", timeout: 1);
        // The panel must show the gain of all levels together: with 20 gems before and 35 after,
        // it reads +15.
        Assert.Equal($"+{game.Character.CurrencyPremium - gems}", Stage.Find<LevelUpPanel>()!.GemNumber!.Text);
        // Kept before leaving, because the shop button in the lobby must show the same number. It
        // may not be 0, or that comparison would prove little.
        var onSale = WeaponNotificationsController.Instance.NewItems.Count;
        Assert.NotEqual(0, onSale);

        await game.Press(Key.Escape);
        await game.Click("Menu_Leave");
        await game.Click("ConfirmLeave");
        await game.ReachMenu();
        Assert.Equal(onSale, Stage.FindAll<Button>().Single(button => button.Object.Name == "Menu_Shop").Get<NotificationNode>()!.Count);

        // Progress is written straight into the quests, without playing them.
        // InvokeAllQuestUpdateEvents then has to be called before the prizes can be expected in
        // the window.
        foreach (var daily in DailyQuestsController.Instance.ActiveQuests)
            daily.Progress = daily.DailyQuest.ProgressToComplete;
        await game.Click("Menu_Quests");
        await game.CheckScreen("hud-lobby-quests");
        await game.Click("Hud_DailyQuests");
        DailyQuestsController.Instance.InvokeAllQuestUpdateEvents();
        // There is one prize more than there are quests: with three quests the loop claims four
        // times. Afterwards no button to claim may be left.
        for (var prizes = DailyQuestsController.Instance.NumberOfQuests + 1; prizes > 0; prizes--)
            await game.Click("Hud_Claim");
        Assert.Empty(ScreenSearch.Matches("Hud_Claim"));
        await game.CheckScreen("hud-lobby-dailies");
        // The window stays open during the change. The title is read after it, so the text awaited
        // is the Spanish one.
        LocalizationController.Instance.ChangeLanguage(Language.Spanish);
        await game.UntilShown(DailyQuestsController.Instance.ActiveQuests.First().DailyQuest.Title);
        await game.Click("CloseQuests");
    });

    [Fact]
    public Task WhatHangsOverThingsFollowsTheLanguage() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.TeleportBeside(Places.Camp.Anchor(AnchorKind.Stash).Position, 1.3f);
        // Each text is looked up after the change, so it is awaited in the language just set.
        // Spanish comes last and stays on for the steps below, until English is set beside Riley.
        foreach (var language in (Language[])[Language.English, Language.Spanish])
        {
            LocalizationController.Instance.ChangeLanguage(language);
            foreach (var key in (string[])["Storage_Stash", "Place_Camp", "Hud_FastTravel"])
                await game.UntilShown(LocalizationController.Text(key));
        }

        // Half a name beside the vitals would only puzzle.
        var name = FastTravelManager.Instance.fastTravelUIController;
        Assert.Equal(1, name.Require<UiGroup>().Alpha);
        // Moves the name instead of the player, so that it is cut off at a known place. Two frames
        // later it must be gone entirely, not just fading.
        name.Transform.Position = game.Position + new Vector3(-8, 0, 8);
        await game.Frames(2);
        Assert.Equal(0, name.Require<UiGroup>().Alpha);

        await game.TeleportBeside(Islanders.Riley.Post.Position, 1);
        await game.UntilShown(LocalizationController.Text("NPC_Riley_Role"));
        LocalizationController.Instance.ChangeLanguage(Language.English);
        await game.UntilShown(LocalizationController.Text("NPC_Riley_Role"));

        // News that waits for a window to close is told in the language of that moment.
        await game.OpenTab(MenuViewType.Inventory);
        // The window holds the notice back. The two frames let the game take note of the item
        // while English is still set, so the Spanish name awaited later cannot come from a late
        // start.
        Backpack.AddItem(GameItems.Firewood);
        await game.Frames(2);
        LocalizationController.Instance.ChangeLanguage(Language.Spanish);
        await game.Press(Key.Escape);
        await game.Until(() => !game.IsMenuOpen);
        await game.UntilShown(GameItems.Firewood.GetName(), timeout: 3);
    });

    /// <summary>
    /// Two games run the same function, and game.Peer decides which of them shoots and which one
    /// falls.
    /// </summary>
    [Fact]
    public Task AKillInPvpIsAnnouncedAndCannotBePaidOff() => Scenario.Run(Duel, Duel);

    [Fact]
    public Task AFriendHasANamePlateThatShowsThemSpeaking() => Scenario.Run(SeeEachOther, SeeEachOther);

    /// <summary>
    /// The order matters. GatherNews needs a level at which daily quests are locked, and BuyABonus
    /// then raises it. ClaimTheDailies uses the quests that this opens, and FinishTheErrand
    /// completes the errand whose first steps FollowTwoStepsAtOnce has done.
    /// </summary>
    private static async Task TourThePanels(PlayedGame game)
    {
        await game.PlaySolo();
        await game.Seconds(1);
        await CheckPanel(game, "start");
        await GatherNews(game);
        await BuyABonus(game);
        await ClaimTheDailies(game);
        await ReadTheLog(game);
        await FollowTwoStepsAtOnce(game);
        await SitByTheFire(game);
        await FinishTheErrand(game);
    }

    /// <summary>
    /// The build is part of the name, so that the two runs of the tour do not share a screen: the
    /// phone's first is hud-Phone-start.
    /// </summary>
    private static Task CheckPanel(PlayedGame game, string name) => game.CheckScreen($"hud-{game.Setup.Build}-{name}");

    private static async Task GatherNews(PlayedGame game)
    {
        Backpack.AddItem(GameItems.Scrap);
        await game.UntilShown(GameItems.Scrap.GetName());
        // The button is not offered at this level, so the window is opened by a direct call.
        // Inside it, the tab must name the level that is needed.
        Assert.Empty(ScreenSearch.Matches("OpenDailyQuests"));
        GUIPanelsController.Instance.ShowQuestPanel();
        await game.Click("Hud_DailyQuests");
        await game.UntilShown(LocalizationController.Text("Hud_DailyQuestsLocked", GameBalance.Project.minimumLevelToDailyQuests));
        await game.Click("Hud_StoryQuest");
        await CheckPanel(game, "story");
        Backpack.AddItem(GameItems.Scrap);

        // Longer than a notice lasts: both have to wait for the window, or the next would find nothing to add to.
        await game.Seconds(6);
        await game.Click("CloseQuests");

        Backpack.AddItem(GameItems.Scrap);
        var hunger = game.Player.PlayerNeedsController.GetController(PlayerStatType.Hunger)!;
        // A fall and two small rises, one of them after the news is up, must share one
        // notification. Assert.Single below fails if each change adds its own.
        hunger.Change(-0.5f);
        hunger.Change(0.1f);
        Backpack.AddItem(GameItems.RawSteak);
        game.Character.GiveCurrency(25, CurrencyType.Basic);
        PlayerSaveController.AddFlatExperience(LevelFunction.GetExpForLevel(game.Character.Level));
        // The three scraps were added before the window opened, while it was open and after it
        // closed. The line must add them up to 3 instead of starting anew.
        await game.UntilShown($"{GameItems.Scrap.GetName()} (3)");
        await game.UntilShown(GameItems.RawSteak.GetName());
        hunger.Change(0.1f);
        await game.Seconds(0.5f);
        Assert.Single(Stage.FindAll<PlayerNeedNotification>());
        await CheckPanel(game, "news");
        Assert.Equal(game.Character.Skills.AvailablePoints, Stage.Find<NotificationNewSkillPoints>()!.notificationTarget.Count);
    }

    /// <summary>Small news fills its place, and leaves the offer and the key hints in sight.</summary>
    private static async Task FindMuch(PlayedGame game)
    {
        Item[] finds = [GameItems.Gears, GameItems.Tomato, GameItems.Wire, GameItems.Corn];
        foreach (var found in finds)
            Backpack.AddItem(found);
        // The assertion inside runs at each poll, so it also covers the moments when lines are
        // moving. Offsets are divided by 10 and rounded: 40 and 42 both give 4 and fail as one
        // row, while 40 and 60 give 4 and 6. Lines that have almost faded out are ignored. The
        // wait ends with the last find.
        await game.Until(() =>
        {
            var lines = Stage.FindAll<PlayerNotification>().FindAll(static line => line.canvasGroup.Alpha > 0.05f);
            Assert.Equal(lines.Count, lines.DistinctBy(static line => MathF.Round(line.rectTransform.Offset.Y / 10)).Count());
            return game.Shows(finds[^1].GetName());
        });
        await game.Seconds(0.5f);
        await CheckPanel(game, "finds");
        // By now the lines have settled, so each one's area is compared with what else the HUD has
        // there.
        Assert.All(
            Stage.FindAll<PlayerNotification>().Select(line => line.rectTransform.ScreenArea),
            line => Assert.False(HUDManager.Instance.IsCrowded(line.Min, line.Max), $"Something lies under the news at {line}."));
    }

    private static async Task TurnTheGoalAround(PlayedGame game)
    {
        await game.PlaySolo();
        EnemySteps.KeepOnly(null);
        await game.TeleportToOpenGround();
        await game.DrawPistol();
        if (!game.IsTouch)
        {
            // The view moves towards the mouse, which brings the player near the panels in the other corner.
            await game.PointAt(Display.Size * 0.1f);
            Inputs.Mouse.Right.Write(true);
        }

        // Somebody speaks all the while.
        var talk = HUDManager.Instance.DialogueDisplayer;
        talk.SetDialoguePanelState(true);
        var goal = new SceneObject("Goal").At(game.Position).Tagged(GameTags.Quest);
        // The complement sets each flag but Map, so the goal is marked everywhere except on the
        // map.
        goal.Add(new MapAgent { showtype = ~MapAgent.ShowOn.Map });
        await game.Seconds(2);
        // Goes round twice in steps of 10 degrees, 72 steps in all: first with the goal 11 units
        // away, then 13. It is placed anew from the player's position each time, so the distance
        // holds even if they move.
        for (var turn = 0; turn < 720; turn += 10)
        {
            goal.Transform.Position = game.Position + Quaternion.FromYaw(turn) * Vector3.Forward * (turn < 360 ? 11 : 13);
            await game.Frames(12);
            // Marks are known by their SpecificMarker or, for the trail's, by the object's name.
            // Renaming that object would silently take it out of this check.
            Assert.All(
                ScreenSearch.Visible().Where(mark => mark.Get<SpecificMarker>() is not null || mark.Object.Name == "PathMarker"),
                mark =>
                {
                    // The area is made one unit smaller on each side, here and for the dialogue
                    // panel, so that a mark may touch a panel's edge but not reach under it.
                    Assert.False(HUDManager.Instance.IsCrowded(mark.ScreenArea.Min + Vector2.One, mark.ScreenArea.Max - Vector2.One));
                    Assert.False(UiRect.Of(talk.dialoguePanel).ScreenArea.Overlaps(mark.ScreenArea.Grown(-1)));
                });
        }
    }

    private static async Task BuyABonus(PlayedGame game)
    {
        while (game.Character.Level < GameBalance.Project.minimumLevelToBuyByGems)
            PlayerSaveController.AddFlatExperience(LevelFunction.GetExpForLevel(game.Character.Level));
        // Set after the levels, which may bring gems of their own, so that the purchase starts
        // from a known sum.
        game.Character.CurrencyPremium = 100;
        await game.Click("OpenDailyQuests");
        await game.Click("Hud_DailyQuests");
        await game.Until(() => Stage.Find<DailyQuestPanel>() is not null);
        await CheckPanel(game, "dailies");
        await game.Click("CloseQuests");

        // Nothing here calls up the offer, it comes in its own time, hence the long timeout.
        // FindMuch runs while it is showing, so that the news is tested beside it.
        await game.Reach("Bonus_Offer", timeout: 200);
        await FindMuch(game);
        await game.Click("Bonus_Offer");
        await CheckPanel(game, "bonus");
        await game.Click("Bonus_Buy");
        await game.Until(() => Stage.Find<BonusWindowController>()!.lastBonusDurationPanel.IsActive);
        await CheckPanel(game, "bonus-running");
    }

    private static async Task ClaimTheDailies(PlayedGame game)
    {
        await game.Click("OpenDailyQuests");
        foreach (var daily in DailyQuestsController.Instance.ActiveQuests)
            daily.Progress = daily.DailyQuest.ProgressToComplete;
        // The window is already open when progress is written, so the update events are raised by
        // hand before the reward is awaited.
        DailyQuestsController.Instance.InvokeAllQuestUpdateEvents();
        await game.Until(() => Stage.Find<DailyQuestsWindowController>()!.rewardGiverContainerController.IsLive);
        await CheckPanel(game, "dailies-done");
        await game.Click("ClaimBonus");
        await game.UntilShown(LocalizationController.Text("Hud_Claimed"));
        await game.Click("CloseQuests");
    }

    private static async Task ReadTheLog(PlayedGame game)
    {
        await game.Click("QuestStep");
        await game.Until(() => Stage.Find<QuestDescription>() is not null);
        await CheckPanel(game, "log");
        foreach (var tab in new[] { "Tab1", "Tab2", "Tab3" })
        {
            await game.Click($"QuestLog/{tab}");
            await CheckPanel(game, $"log-{tab}");
        }

        await game.Click("CloseMenu");
    }

    private static async Task FollowTwoStepsAtOnce(PlayedGame game)
    {
        var errand = HavenChapter.FieldMedicine.Quest;
        game.Character.ActiveQuestId = (byte)errand.Id;
        // A step can be updated only once it is active, so each is awaited before it gets its full
        // progress. This leads to the point where two further steps run side by side.
        foreach (var done in errand.QuestSteps.Take(2).Select(info => info.Step))
        {
            await game.Until(() => QuestsManager.Instance.ActiveSteps.ContainsKey(done));
            QuestsManager.Instance.UpdateStepProgress(done, done.progressToComplete);
        }

        // The label has one line for each step: a text such as "A\nB" splits into two parts.
        await game.Until(() => Stage.Find<MiniMapQuestPanel>()!.questNameLabel.Text.Split('\n').Length == 2);
        await CheckPanel(game, "parallel-steps");
        await game.Click("OpenMap");
        await game.Until(() => MainMenuManager.Instance.CurrentView == MenuViewType.Map);
        await game.Click("CloseMenu");
        // Waits until the HUD is back from the map, so that the next helper does not start behind
        // a closing menu.
        await game.Until(() => MobileGUIManager.Instance.minimap.IsActive);
    }

    private static async Task SitByTheFire(PlayedGame game)
    {
        var fire = Nearby.Nearest<TopDownCampfireBakingTargetSetter>(Places.Camp.Center);
        await game.TeleportBeside(fire.Transform.Position);
        await game.Seconds(1);
        await CheckPanel(game, "prompt");
        await game.Interact(fire.Require<PointerTarget>());
        await game.UntilShown(LocalizationController.Text("Campfire_Title"));
        await game.Seconds(1.5f);
        await CheckPanel(game, "campfire");

        // Nothing else can be done before getting up.
        Assert.Empty(ScreenSearch.Matches(game.IsTouch ? "OnFoot/QuickSlots" : "ControlHints"));
        await game.Click("Campfire_Travel");
        // No destination has been picked yet, so the button to confirm must not react.
        Assert.False(Stage.Find<CampfireFastTravelView>()!.confirmButton.Interactable);
        await CheckPanel(game, "campfire-travel");
        // With touch, walking away must close the view, so no button is pressed. Elsewhere the
        // close button is used.
        if (game.IsTouch)
            await game.Until(WalkOff, timeout: 3);
        else
            await game.Click("CloseCampfire");
        // A zero push lets go of the stick. Otherwise the player would walk on into the next
        // helper.
        game.Push(default);

        // Acts and tests at once: each poll pushes the stick again and reports whether the
        // campfire's view is gone.
        bool WalkOff()
        {
            game.Push(Vector2.UnitY);
            return Stage.Find<CampfireViewController>() is null;
        }
    }

    private static async Task FinishTheErrand(PlayedGame game)
    {
        var errand = HavenChapter.FieldMedicine.Quest;
        // Completes the quest directly, whatever steps are still open, since only its ending is
        // looked at here.
        QuestsManager.Instance.CompleteQuest(errand);

        // After the news, of which there may be several.
        await game.UntilShown(errand.Description, timeout: 30);
        await CheckPanel(game, "ending");

        // Whoever speaks has the ending's place until they are done.
        var line = Islanders.Jack.Says("NPC_Jack_Idle1");
        NPCList.Instance.GetNpcData(line.NPCName)!.Talker.PlayToLocalPlayer(line);
        await game.UntilSaid("NPC_Jack_Idle1_1");
        Assert.False(game.Shows(errand.Description));
        // The ending has to come back after the speech, not just be hidden by it. Only then is the
        // log opened, where the finished errand is listed under the third tab.
        await game.UntilShown(errand.Description, timeout: 30);
        await game.Press(Key.L);
        await game.Click("QuestLog/Tab3");
        await game.Click(errand.Title);
        await CheckPanel(game, "log-ending");
    }

    private static async Task Duel(PlayedGame game)
    {
        await game.MeetInRoom(pvp: true);
        await game.TeleportToOpenGround();
        // Peer 0 adds nothing and peer 1 adds 4 units, which sets them that far apart if both were
        // sent to the same open ground.
        await game.TeleportTo(game.Position + Vector3.Right * 4 * game.Peer);
        await game.UntilShown($"0/{PvpSkillsManager.ZombiesToKillForSkillPoint}");
        // Exactly one marker: the map must not give away where the rival is.
        Assert.Single(Stage.Find<MiniMapController>()!.Object.GetAllInChildren<PlayerMarker>());
        if (game.Peer == 1)
        {
            // Peer 0 waits for this word before it draws, so no shots are spent while the victim
            // cannot be hurt.
            await game.Until(() => !game.Player.Health.IsImmortal);
            game.Tell("ready");
            await game.UntilShown($" - {GameItems.Pistol.GetName()}", timeout: 120);
            // The panel must be there and its paid respawn hidden. The pattern also fails while
            // there is no panel yet, so the wait covers both.
            await game.Until(() => Stage.Find<DeathPanelController>() is { respawnHereContainer.IsActive: false });
            await game.CheckScreen("hud-pvp-dead");
            await game.Click("DeathPanel/Respawn");
            await game.Until(() => game.Player.IsAlive);
            // Stays in the room until the other game has checked its announcement, as returning
            // would end this side early.
            await game.Hear("announced");
            return;
        }

        await game.Hear("ready");
        await game.DrawPistol();
        // The key is held until the announcement itself appears, so the kill and its news are
        // awaited together.
        await game.Hold(Key.K, until: () => game.Shows("You killed"), timeout: 120);
        await game.Seconds(0.5f);
        await game.CheckScreen("hud-pvp-kill");
        game.Tell("announced");
    }

    private static async Task SeeEachOther(PlayedGame game)
    {
        await game.MeetInRoom();
        await game.TeleportTo(Places.Camp.Anchor(AnchorKind.Arrival).Position + Vector3.Right * 2 * game.Peer);
        if (game.Peer == 1)
        {
            // Not awaited on purpose: the task is polled in the condition below, so that the talk
            // key stays down until the friend has seen the indicator.
            var seen = game.Hear("seen");
            Microphone.Device = new Hum();
            // Both must hold: the friend is done, and this player's own indicator is fully lit.
            await game.Hold(Key.V, until: () => seen.IsCompleted && Stage.Find<VoiceChatIndicator>()!.canvasGroup.Alpha == 1, timeout: 120);
            return;
        }

        await game.Until(() => Stage.Find<PlayerInfoAboveHeadUI>() is { voiceChatIndicator.Alpha: 1 }, timeout: 120);
        await game.Seconds(1);
        game.Screenshot("hud-name-plate");

        // The way's own marks yield to it, but only there.
        var (plate, map) = (Stage.Find<FriendPlateFader>()!.plate.Object, Stage.Find<MiniMapController>()!.Object);
        // Compares two areas in one go: the name plate must count as covering a name and the
        // minimap must not, hence true and then false.
        Assert.Equal([true, false], new[] { plate, map }.Select(shown => UnitInfoViewManager.Instance.CoversName(UiRect.Of(shown))));
        var arrows = map.GetAllInChildren<PlayerMarker>();
        // The arrow with the highest sibling index must have the local player's colour, so the
        // friend's arrow comes before it.
        Assert.Equal(GamePalette.Colors.MapLocal, arrows.MaxBy(arrow => arrow.Object.SiblingIndex)!.marker.Color);
        // Sent after the last check, because it lets the other game release the key and leave.
        game.Tell("seen");
    }
}
