/*
 * Plays the optional work beside the story in a running game and checks what it counts and pays:
 * errands, milestones, daily quests and story steps that end during a talk. The scenarios share
 * one setup and reach their starting point through StartAfter or PlaySolo, then act by clicks,
 * presses and direct calls on the game's controllers. Errands go through Reroll, which brings up
 * an offer of the wanted kind, and TakeErrand, which accepts it from an islander. Progress lives
 * in the controllers and the character save, so later asserts in a scenario depend on what its
 * earlier lines left there.
 */
using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

public class SideQuestScenarios
{
    private static readonly GameSetup Alone = new() { HasRelay = false };

    /// <summary>
    /// Looked up at each use, since a static field would outlive the run in which it was read.
    /// </summary>
    private static BackpackController Backpack => BackpackController.Instance;
    private static List<GenericQuestProgress> Offered => GenericQuestsController.Instance.CurrentQuests;

    [Fact]
    public Task ADeliveryCountsWhatIsHeldPaysOnceAndIsReplaced() => Scenario.Run(Alone, async game =>
    {
        await StartAfter(game, HavenChapter.FirstPistol);
        Assert.Equal(3, Offered.Count);
        // Single also fails the scenario if two of the three offers are deliveries.
        var errand = Offered.Single(offer => offer.GenericQuest is GenericDeliveryQuest);
        var (target, pay) = (errand.GenericQuest.MainStoryQuestStep.ProgressToComplete, errand.GenericQuest.RewardGivers[0].amount);
        // Progress follows what is held, down as well as up. With a target of 10, adding 9 and
        // removing 2 leaves 7, which is target - 3, although the errand has not been taken yet.
        Backpack.AddItem(errand.TargetId, target - 1);
        Backpack.RemoveItem(errand.TargetId, 2);
        Assert.Equal(target - 3, errand.Progress);

        await TakeErrand(game, Islanders.Jack, errand);
        var gold = game.Character.CurrencyBasic;
        // Four more on top of target - 3 make one too many: 7 + 4 = 11 for a target of 10. The
        // errand is active now, so it closes without another talk, takes its 10 and leaves 1.
        Backpack.AddItem(errand.TargetId, 4);

        // The exact sum shows that the errand paid once, and the remainder of 0 that its pay is a
        // multiple of five.
        Assert.Equal((gold + pay, 0), (game.Character.CurrencyBasic, pay % 5));
        Assert.Equal(1, Backpack.GetAmountOfItem(errand.TargetId));
        // Still three offers without the finished one, so another has taken its place.
        Assert.Equal(3, Offered.Count);
        Assert.DoesNotContain(errand, Offered);
        // The view may be closed at this point, hence the search among inactive objects. Its badge
        // has to agree with the number of quests in progress that are still marked as new.
        Assert.Equal(
            game.Character.QuestInProgress.Count(quest => quest.IsNew),
            Stage.Find<QuestsView>(includeInactive: true)!.notificationNode.Count);
        Assert.Equal(HavenChapter.FieldMedicine.Quest, Story.ActiveQuest);
        await LearnWithoutAPoint(game, HavenChapter.FieldMedicine);

        // Who has gone back to the story meanwhile hands it over in person.
        var story = Story.ActiveQuest;
        // Read after LearnWithoutAPoint has completed a story quest, so it is the quest that
        // follows. The hand-over below must leave it active.
        var next = Reroll<GenericDeliveryQuest>();
        await TakeErrand(game, Islanders.Jack, next);
        await game.Click("Hud_BackToStory");
        // The full amount is in the backpack, yet the offer stays, because the errand is no longer
        // the active quest. Compare the first errand, which was active and closed by itself.
        Backpack.AddItem(next.TargetId, next.GenericQuest.MainStoryQuestStep.ProgressToComplete);
        Assert.Contains(next, Offered);
        await game.Address(Islanders.Jack);
        await game.Click("Npc_Action_Errand");
        await game.Until(() => !Offered.Contains(next));
        Assert.Equal(story, Story.ActiveQuest);
    });

    [Fact]
    public Task ErrandsMarkAreasAndBuryFinds() => Scenario.Run(Alone, async game =>
    {
        await StartAfter(game, SouthChapter.Meridian);
        var story = Story.ActiveQuest;
        // The kind of errand on offer is random, so Reroll forces a hunt before its marked areas
        // can be counted.
        await TakeErrand(game, Islanders.Mike, Reroll<GenericKillSpecificEnemiesQuest>());
        Assert.InRange(GenericKillQuestController.TargetSpawners.Count, 1, 3);
        await game.CheckScreen("errand");
        var task = Story.ActiveQuest!.questSteps[GenericQuest.GenericStepIndex].Step;
        // The same step object has to give another title after the switch, so a text kept from the
        // moment the errand was taken would fail here. English comes back before the scenario goes
        // on.
        var inEnglish = task.Title;
        LocalizationController.Instance.ChangeLanguage(Language.Spanish);
        Assert.NotEqual(inEnglish, task.Title);
        LocalizationController.Instance.ChangeLanguage(Language.English);
        await game.Click("Hud_BackToStory");
        Assert.Equal(story, Story.ActiveQuest);

        var salvage = Reroll<GenericMetalDetectorQuest>();
        await TakeErrand(game, Islanders.Christie, salvage);
        // The hunt was left unfinished, and its marked areas must be gone once another errand is
        // active.
        Assert.Empty(GenericKillQuestController.TargetSpawners);
        await game.TakeInHand(GameItems.MetalDetector);
        var field = Stage.Find<GenericMetalDetectorQuestController>()!;
        var finds = field.Object.GetAllInChildren<TopDownDetectableObject>();
        Assert.Equal(salvage.GenericQuest.MainStoryQuestStep.ProgressToComplete, finds.Count);

        // A daily quest may have put its generator into the midst of them. Nowhere do they lie nearer to it than here.
        var area = EnemySpawnersController.Instance.randomEnemySpawners.FindAll(area => area.unitTypes.Contains(UnitType.BasicEnemy))
            .MinBy(area => area.spawnPoints.Min(spot => Vector3.Distance(spot, area.centerSpawnPoint)))!;
        // The field is moved along with the finds, so that its centre, the generator and the spots
        // all belong to the same area.
        var middle = field.Transform.Position = area.centerSpawnPoint;
        // The generator needs its spawner before it starts to live in the world, so the area is
        // assigned in the callback that receives the copy.
        var generator = area.Runner.Spawn(
            HordeEvents.Protect.Get<ProtectTargetFromHordeController>(), middle, null, copy => copy.AssignEnemySpawner(area));
        // Spots are handed out nearest first, which crowds the finds around the generator as
        // closely as the area allows. Zip stops at the shorter list, so finds beyond the number of
        // spots would stay where they were.
        foreach (var (find, spot) in finds.Zip(area.spawnPoints.OrderBy(spot => Vector3.Distance(spot, middle))))
            find.Transform.Position = spot;
        foreach (var find in finds)
        {
            var spot = find.Transform.Position;
            await game.TeleportTo(Vector3.Approach(spot, middle, 1.2f), facing: spot);
            // F goes to whatever is selected, so it is pressed only when the find, and not the
            // generator beside it, is the target.
            await game.Until(() => game.SelectedTarget == find.pointerTarget, timeout: 5);
            await game.Press(Key.F);
        }

        // Had any of the presses gone to the generator, it would be running now.
        Assert.False(generator.IsActivated);
        Assert.DoesNotContain(salvage, Offered);
    });

    [Fact]
    public Task AStepDoneDuringATalkCompletesAfterItAndAShopEndsWithAFarewell() => Scenario.Run(Alone, async game =>
    {
        await StartAfter(game, HavenChapter.FirstPistol);
        await game.Address(Islanders.Camila);
        await game.Finish(Islanders.Camila.TalkStep);
        var gate = HavenChapter.FieldMedicine["Gate"];

        // Whoever falls out there counts, wherever they came from.
        await game.TeleportTo(Places.Camp.Anchor(AnchorKind.Gathering).Position);
        foreach (var stranger in (Template[])[EnemyTemplates.Spitter, EnemyTemplates.Deer])
            game.Strike(EnemySteps.Summon(stranger, game.Position + Vector3.Right * 6).EnemyStats, 10);
        await game.Frames(5);
        // Two creatures of different kinds were struck and the count is exactly 1, so the kind
        // matters even though the place they come from does not.
        Assert.Equal(1, Story.GetActiveStepProgress(gate));
        // Adds what is missing after the one already counted: 4 for a step that wants 5.
        Story.UpdateStepProgress(gate, gate.ProgressToComplete - 1);
        await game.HearOut();
        var jack = NPCList.Instance.GetNpcData(NPCName.Jack)!.Talker;
        // Jack has to be speaking before the cloth arrives. The step then stays open although its
        // condition is met, and closes when he is done. HearOut would skip his line and spoil the
        // check, so the wait below only watches.
        jack.PlayToLocalPlayer(Islanders.Jack.Says("NPC_Jack_Idle1"));
        Backpack.AddItem(GameItems.Cloth, 2);
        Assert.True(Story.IsQuestStepInProgress(HavenChapter.FieldMedicine["Cloth"]));
        await game.Until(() => !Story.IsQuestStepInProgress(HavenChapter.FieldMedicine["Cloth"]), timeout: 20);

        await game.Address(Islanders.Mike);
        await game.Until(() => !UiWindow.IsUIClosed());
        await game.Press(Key.Escape);
        // The entry may be empty until someone has said farewell, hence the null check. Mike must
        // do so within two seconds of his window closing.
        await game.Until(() => NpcSmallTalksSystem.Instance.LastDialogues[DialogueType.Farewell]?.NPCName == NPCName.Mike, timeout: 2);

        await game.TeleportTo(Places.Camp.Arrival.Position + Vector3.Left * 6);
        // Campers begin their actions in their own time, so the wait for four of them at once is
        // long.
        await game.Until(() => Stage.FindAll<NPCAnimatorController>().Count(camper => camper.IsAction) >= 4, timeout: 90);
        await game.Seconds(1);
        game.Screenshot("campers");
    });

    [Fact]
    public Task AMilestoneIsClaimedFromItsPatron() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        var wall = Stage.Find<ClimbingRoute>()!;
        await game.Interact(wall.holds, distance: 0.8f);
        // Two uses of the holds are one climb in the statistics, and that single climb completes
        // the milestone.
        await game.Interact(wall.holds, distance: 0.8f);
        Assert.Equal(1, game.Character.Stats[SideActivityType.Climbing]);
        await game.UntilShown("High Ground Completed");

        await game.OpenTab(MenuViewType.Quests);
        await game.Click("Activities");
        await game.Until(() => ScreenSearch.Labels().Any(label => ScreenSearch.WordsOf(label) == "Return to Mike"), timeout: 1);
        game.Screenshot("activities");
        await game.Press(Key.Escape);

        // Greetings depend on chance. At 1 the greeting is certain, so the remark can be waited
        // for.
        NpcSmallTalksSystem.Instance.ChanceToGreet = 1;
        await game.TeleportBeside(Islanders.Mike.Post.Position, 0.8f);
        await game.Until(() => HUDManager.Instance.NpcBadgeController.remark.IsActive, timeout: 1);
        game.Screenshot("greeting");

        // A greeting gives way at once. The cross and the stick, which elsewhere open the quest log and walk, move along the row.
        var badge = HUDManager.Instance.NpcBadgeController;
        await game.Press(GamepadButton.South);
        await Marks(NpcInteractionType.SideActivity);
        await game.Press(GamepadButton.Right);
        await Marks(NpcInteractionType.Trade);
        var standing = game.Position;
        // Pushing the stick to the left must bring the mark back from Trade to the side activity
        // and leave the player standing, which the distance below confirms.
        await game.Hold(game.Pad.LeftStick, -Vector2.UnitX, () => IsMarked(NpcInteractionType.SideActivity), timeout: 0.2f);
        game.Screenshot("npc-menu");
        Assert.InRange(Vector3.Distance(standing, game.Position), 0, 0.02f);
        await game.Press(GamepadButton.East);
        // Leaving the row has to bring the prompt back, or the person could not be addressed
        // again.
        Assert.True(badge.OpenChoice is null && badge.Prompt is not null);

        // Keys do the same, even in a tap between two frames, and whoever keeps pushing leaves.
        await game.Press(Key.F);
        await Marks(NpcInteractionType.SideActivity);
        // Press and release follow each other without a wait, so no frame sees the key held down.
        // The mark has to move all the same.
        Inputs.Keyboard.Press(Key.D);
        Inputs.Keyboard.Release(Key.D);
        await Marks(NpcInteractionType.Trade);
        await game.Press(Key.Escape);
        // Escape may only close the row. If it also reached the rest of the interface, a window
        // would be open here.
        Assert.True(badge.OpenChoice is null && UiWindow.IsUIClosed());
        await game.Press(Key.F);
        await Marks(NpcInteractionType.SideActivity);
        await game.Hold(Key.A, () => badge.OpenChoice is null, timeout: 3);

        // Holding A ended the choice by walking off, so the player has to be put back beside Mike.
        await game.TeleportBeside(Islanders.Mike.Post.Position, 0.8f);
        await game.Until(() => badge.Prompt == "Interact", timeout: 1);
        await game.Press(Key.F);

        // A second press that comes too soon takes nothing that nobody has read.
        await game.Press(Key.F);
        await Marks(NpcInteractionType.SideActivity);
        Assert.False(Backpack.HasItem(GameItems.MovementKit.Id));
        // After this pause the same press counts, takes the marked offer and hands over the kit.
        await game.Seconds(0.4f);
        await game.Press(Key.F);
        Assert.True(Backpack.HasItem(GameItems.MovementKit.Id));
        // Claiming moves the tracking on: one climb was enough before, and the next milestone
        // wants 3.
        Assert.Equal(3, SideActivitiesController.Instance.GetTrackedMilestone(SideActivityType.Climbing)!.TargetCount);

        // The mark is recognised by the name of the focused object, such as Npc_Action_Trade, so
        // renaming a button or an enum value breaks this check.
        bool IsMarked(NpcInteractionType offer) => Focus.IsShown && Focus.Current?.Object.Name == $"Npc_Action_{offer}";
        Task Marks(NpcInteractionType offer) => game.Until(() => IsMarked(offer), timeout: 1, $"{offer} is marked");
    });

    [Fact]
    public async Task DailyQuestsPayOnceSurviveARestartAndChangeAfterADay()
    {
        // One scenario is played three times, and the save carries over from each run to the next.
        // That is what makes the second and third runs restarts.
        using var scenario = new Scenario(Alone);
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            var dailies = DailyQuestsController.Instance;
            Assert.Empty(dailies.ActiveQuests);
            // Daily quests open up with experience, so it is added in steps of 100 until they are
            // available.
            while (!PlayerSaveController.IsDailyQuestsAvailable())
                PlayerSaveController.AddFlatExperience(100);

            Assert.Equal(5, dailies.ActiveQuests.Count);
            var gifts = 0;
            dailies.OnQuestUpdated += quest => gifts += quest.IsClaimed ? 1 : 0;
            var first = dailies.ActiveQuests.First();
            // Nothing has been done yet, so neither the quest nor the bonus may be given out.
            dailies.ClaimQuest(first.Id);
            dailies.ClaimBonusRewards();
            Assert.False(first.IsClaimed || dailies.IsBonusRewardClaimed);

            foreach (var quest in dailies.ActiveQuests.Select(progress => progress.DailyQuest))
            {
                // The weapon kind is passed for quests that ask for one and is null for the
                // others.
                dailies.QuestProgressUpdate(
                    quest.DailyQuestType, quest.ProgressToComplete, (quest as KillEnemiesWithWeaponType)?.weaponType);
            }

            await game.Click("OpenDailyQuests");
            await game.Seconds(0.5f);
            await game.CheckScreen("daily-quests");
            // The list is joined to itself, so each of the five quests is claimed twice. Ten
            // claims must still give five gifts.
            foreach (var quest in dailies.ActiveQuests.Concat(dailies.ActiveQuests))
                dailies.ClaimQuest(quest.Id);

            dailies.ClaimBonusRewards();
            Assert.Equal((5, true), (gifts, dailies.IsBonusRewardClaimed));
        });
        await scenario.Play(async game =>
        {
            await game.ReachMenu();
            Assert.Equal(5, DailyQuestsController.Instance.NumberOfClaimedDailyQuests());
            // Moving the timestamp back by one day makes the next run find quests of yesterday. It
            // has to be saved, as this run ends at the menu.
            game.Character.DailyQuestsTimestamp -= TimeSpan.SecondsPerDay;
            UserSaveManager.Save();
        });
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            var dailies = DailyQuestsController.Instance;
            Assert.Equal((5, 0), (dailies.ActiveQuests.Count, dailies.CompletedQuestsCount));

            // The next day comes while the game is running.
            var first = dailies.ActiveQuests.First();
            // One quest is completed first, so that the count of 0 after the change proves a
            // reset.
            dailies.UpdateProgress(first, first.DailyQuest.ProgressToComplete);
            game.Character.DailyQuestsTimestamp -= TimeSpan.SecondsPerDay;
            LobbyManager.Instance.LeaveSession();
            await game.Until(() => Stage.Find<LobbyMainView>() is not null, timeout: 120);
            Assert.Equal((5, 0), (dailies.ActiveQuests.Count, dailies.CompletedQuestsCount));
        });
    }

    [Fact]
    public Task AShotAndTheGunsmithCountForTheDay() => Scenario.Run(Alone, async game =>
    {
        await StartAfter(game, HavenChapter.FirstPistol);
        var dailies = DailyQuestsController.Instance;
        while (!PlayerSaveController.IsDailyQuestsAvailable())
            PlayerSaveController.AddFlatExperience(100);
        await game.DrawPistol();
        // The pool is cut down to the two kinds under test before new quests are drawn from it,
        // which makes the draw predictable.
        dailies.dailyQuests =
            DailyQuests.All.FindAll(quest => quest is WeaponLevelUpDailyQuest or KillEnemiesWithWeaponType { weaponType: WeaponTypes.Pistol });
        dailies.InitializeNewQuests();
        Assert.Equal([0, 0], dailies.ActiveQuests.Select(quest => quest.Progress));

        await game.Kill(await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 5));

        var bench = Stage.Find<WeaponUpgrader>(includeInactive: true)!;
        bench.SetData(PlayerSaveController.GetFirstItemSaveDataById(GameItems.Pistol.Id)!, GameItems.Pistol);
        // The price depends on the weapon on the bench, so SetData has to come first. The gold is
        // set to exactly that price.
        game.Character.CurrencyBasic = bench.GetUpgradePrice();
        bench.GetLevelUpItems().ForEach(entry => Backpack.AddItem(entry.obj, entry.amount));
        bench.LevelUpWeapon();
        Assert.Equal([1, 1], dailies.ActiveQuests.Select(quest => quest.Progress));
    });

    private static async Task StartAfter(PlayedGame game, QuestScript last)
    {
        await game.ReachMenu();
        // Counts every quest from 1 up to the given one as done, which relies on ids that follow
        // the story. The save is changed at the menu, before PlaySolo enters the world with it.
        game.Character.CompletedQuests.AddRange(Enumerable.Range(1, last.Quest.Id));
        game.Character.Level = last.Level + 4;
        await game.PlaySolo();
        game.CannotBeHurt();
    }

    private static GenericQuestProgress Reroll<T>() where T : GenericQuest
    {
        // Completing the first offer makes room for a new one, and this goes on until the wanted
        // kind turns up. Other offers are used up on the way.
        while (!Offered.Exists(offer => offer.GenericQuest is T))
            GenericQuestsController.Instance.OnQuestCompleted(Offered[0].GenericQuest);

        return Offered.Single(offer => offer.GenericQuest is T);
    }

    /// <summary>No quest may wait for a point that has gone into another skill.</summary>
    private static async Task LearnWithoutAPoint(PlayedGame game, QuestScript script)
    {
        Assert.False(PlayerSkillsManager.Instance.IsSkillUnlocked(PlayerSkillType.Gatherer));
        game.Character.Skills.AvailablePoints = 0;
        // The last step is left open for the story to close. Dropping it from the end keeps the
        // indices of the others valid.
        foreach (var (index, entry) in script.Quest.QuestSteps.SkipLast(1).Index())
            game.Character.SetStepProgress(script.Quest.Id, index, entry.Step.ProgressToComplete);
        // The progress was written straight into the save, so the story has to be told to read it
        // again.
        Story.RefreshSteps(script.Quest.Id);

        await game.HearOut();
        await game.Until(() => script.Quest.IsCompleted);
        Assert.True(PlayerSkillsManager.Instance.IsSkillUnlocked(PlayerSkillType.Gatherer));
        // The skill was unlocked with no point to spend, and the count must not have gone below 0
        // either.
        Assert.Equal(0, game.Character.Skills.AvailablePoints);
    }

    private static async Task TakeErrand(PlayedGame game, Islander giver, GenericQuestProgress errand)
    {
        await game.Address(giver);
        // The click is left out if Address has already made the errand the active quest.
        if (Story.ActiveQuest != errand.GenericQuest)
            await game.Click("Npc_Action_NewErrand");

        await game.HearOut();
        var task = errand.GenericQuest.MainStoryQuestStep;
        Assert.True(Story.IsQuestStepInProgress(task));
        // The text of the step must show its target, so a step that wants 8 has to contain "8".
        Assert.Contains($"{task.ProgressToComplete}", Story.GetActiveQuestStepInfo(task).GetStoryQuestStepName());
    }
}
