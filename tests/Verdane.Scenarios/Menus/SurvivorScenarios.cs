/*
 * Plays the menu and the solo game by turns with two survivors and checks that what is earned,
 * used up or chosen stays with the one concerned. Both scenarios begin with a veteran, create a
 * newcomer through the survivor list and then select the veteran again. The static properties at
 * the top read live game state without naming a survivor, so their answers follow the selected
 * one, whereas a PlayerCharacterSave kept in a variable stays with its survivor. Order matters:
 * amounts checked after the last PlaySolo rest on what was given before the menu and taken away in
 * it.
 */
namespace Verdane.Scenarios;

public class SurvivorScenarios
{
    /// <summary>
    /// Expected capacity with the backpack skill at its top level; a newcomer is expected to have
    /// 250.
    /// </summary>
    private const int Room = 500;

    private static int DailyBadge => Stage.Find<DailyQuestContainerController>(includeInactive: true)!.notificationNode.Count;

    private static int? ThingInSlot => PlayerSaveController.GetItemFromEquipmentSlot(SkillTrees.FirstExtraSlot)?.Id;

    /// <summary>
    /// Searched again on every read, so a read after the second PlaySolo sees the quest of that
    /// session. Null when no delivery is among the current quests.
    /// </summary>
    private static GenericQuestProgress? Delivery =>
        GenericQuestsController.Instance.CurrentQuests.Find(offer => offer.GenericQuest is GenericDeliveryQuest);

    [Theory]
    [InlineData(BuildKind.Pc)]
    [InlineData(BuildKind.Phone)]
    [InlineData(BuildKind.Vr)]
    public Task WhatIsGainedAndUsedInTheMenuCountsForTheSurvivorWhoDidIt(BuildKind build) =>
        Scenario.Run(new GameSetup { Build = build, HasRelay = false }, async game =>
        {
            await game.ReachMenu();
            var veteran = game.Character;
            veteran.CompletedQuests.AddRange(Enumerable.Range(1, HavenChapter.FirstPistol.Quest.Id));
            veteran.Skills[PlayerSkillType.HeavierBackpack] = SkillTrees.BackpackRoom.Length;
            // One level short of daily quests, so that the single level gained later in the menu
            // is the one that unlocks them.
            veteran.Level = ProjectPredefinedValuesController.Instance.Data.minimumLevelToDailyQuests - 1;
            Assert.Equal(GameItems.Bandage.Id, ThingInSlot);

            await game.PlaySolo();
            game.CannotBeHurt();
            var wanted = GameItems.Catalogue.GetItem(Delivery!.TargetId)!;
            game.Give((wanted, 3));
            game.Backpack.RemoveItem(GameItems.Bandage);
            Assert.Equal((3, null, Room), (Delivery.Progress, ThingInSlot, game.Backpack.BackpackCapacity));
            var purse = PurseOf(veteran);

            // The first day's gift is bandages.
            veteran.LastSupplyClaimTime = 0;
            LobbyManager.Instance.LeaveSession();
            await game.Click("Login_Claim", timeout: 120);
            await game.Click("Login_Close");
            Assert.Equal(GameItems.Bandage.Id, ThingInSlot);
            // Two of the three delivery items go while the menu is open. The next session must
            // therefore show a progress of 3 - 2 = 1, not the 3 reached before.
            game.Backpack.RemoveAcrossRecords(wanted, 2);
            await game.Click("Backpack");
            await game.UntilShown($"{game.Backpack.GetTakenSpaceInBackpack()}/{Room}");
            await game.CheckScreen($"backpack-{game.Setup.Build}");
            await game.Press(Key.Escape);

            Assert.Equal(0, DailyBadge);
            // Crossing the daily quest threshold in the menu has to pay 25 gold and 3 gems and
            // raise the badge from 0 to 5. The same purse is expected again after the next session
            // starts.
            game.RaiseLevelTo(veteran.Level + 1);
            purse = (purse.Gold + 25, purse.Gems + 3);
            Assert.Equal((purse, 5), (PurseOf(veteran), DailyBadge));

            await MeetANewcomer(game, veteran);
            await game.Click("Menu_Quests");
            await game.Click("Hud_DailyQuests");
            await game.CheckScreen($"daily-{game.Setup.Build}");
            await game.Click("CloseQuests");
            Assert.Equal(0, DailyBadge);

            await game.PlaySolo();
            Assert.Equal((1, GameItems.Bandage.Id, Room), (Delivery.Progress, ThingInSlot, game.Backpack.BackpackCapacity));
            Assert.Equal(purse, PurseOf(veteran));
        });

    /// <summary>A survivor leaves while bandages still work, and later from the death screen. Another one plays in between.</summary>
    [Fact]
    public Task WhatASurvivorUsedUpChoseAndHeldIsTheirsAfterLeaving() => Scenario.Run(new GameSetup { HasRelay = false }, async game =>
    {
        await game.PlayInPeace();
        var (veteran, health) = (game.Character, game.Player.Health);
        game.Give((GameItems.Hatchet, 1), (GameItems.Pistol, 1));
        var hatchet = PlayerSaveController.GetFirstItemSaveDataById(GameItems.Hatchet.Id)!;
        PlayerSaveController.SetItemToEquipmentSlot(0, hatchet.Pointer);
        PlayerSaveController.SetItemToEquipmentSlot(1, PlayerSaveController.GetFirstItemSaveDataById(GameItems.Pistol.Id)!.Pointer);
        game.Backpack.RemoveItem(GameItems.Knife);
        // While a knife lies in the stash, the survivor must come back without one at hand. Once
        // the stash has been emptied further down, a knife must be there again after the next
        // session.
        veteran.PlayerStash.usableItems.Add(new ItemSaveData(GameItems.Knife.Id));
        game.SwitchTo(GameItems.Pistol);
        health.ChangeHealth(health.MaxHp / 5);
        // The three bandages are applied with no wait between them and the session ends at once,
        // so the 90 percent expected in the save includes healing that was still to come.
        for (var bandage = 0; bandage < 3; bandage++)
            PlayerStatRestorer.Apply(GameItems.Bandage, game.Player.Object);
        await Leave();
        Assert.InRange(veteran.PlayerCurrentHp, health.MaxHp * 0.9f, health.MaxHp);
        Assert.False(PlayerSaveController.HasUsableItem(GameItems.Knife.Id));

        await game.Click("Lobby_Survivors");
        await game.Click("Create");
        await game.Click("Creation_Confirm");
        await game.PlayInPeace();
        await game.TakeInHand(GameItems.Pistol);
        // The newcomer ends with the knife in hand, so the pistol expected in the veteran's hand
        // later cannot stem from the last choice made.
        game.SwitchTo(GameItems.Knife);
        await Leave();

        veteran.PlayerStash.usableItems.Clear();
        await game.Click("Lobby_Survivors");
        await game.Click(Stage.FindAll<CharacterSaveSlotDisplay>().Find(display => display.selectContent.IsActive)!.selectButton);
        await game.Press(Key.Escape);
        await game.PlayInPeace();
        Assert.Equal((veteran, GameItems.Pistol.Id), (game.Character, game.Player.Inventory.DominantHandItem?.ItemId));
        health = game.Player.Health;
        health.IsImmortal = false;
        health.GiveDamage(new DamageInfo { damage = health.MaxHp });
        await game.Until(() => !health.IsAlive);
        await Leave();
        // Leaving from the death screen has to save three quarters of full health, such as 75 of
        // 100.
        Assert.Equal(Scalar.Round(health.MaxHp * 0.75f), veteran.PlayerCurrentHp);
        Assert.True(PlayerSaveController.HasUsableItem(GameItems.Knife.Id));
        Assert.Equal(hatchet, PlayerSaveController.GetItemFromEquipmentSlot(0));

        Task Leave()
        {
            LobbyManager.Instance.LeaveSession();
            return game.ReachMenu();
        }
    });

    private static (int Gold, int Gems) PurseOf(PlayerCharacterSave survivor) => (survivor.CurrencyBasic, survivor.CurrencyPremium);

    /// <summary>Each survivor's training is looked at after the other's.</summary>
    private static async Task MeetANewcomer(PlayedGame game, PlayerCharacterSave veteran)
    {
        var purse = PurseOf(veteran);
        veteran.TrainingLevels.AsSpan().Fill(GameBalance.Project.maxWeaponLevel);
        await game.Click("Training_Title");
        await game.UntilSaid("TrainingBadge_MaxLevel");
        await game.Press(Key.Escape);

        await game.Click("Lobby_Survivors");
        await game.Click("Create");
        await game.Click("Creation_Confirm");
        var newcomer = game.Character;
        Assert.NotEqual(veteran, newcomer);
        Assert.Equal((0, 250, GameItems.Bandage.Id), (DailyBadge, game.Backpack.BackpackCapacity, ThingInSlot));
        await game.Click("Training_Title");
        await game.UntilSaid("TrainingBadge_Title0");
        Assert.All(Stage.Find<TrainingBadgeView>()!.progressBars, bar => Assert.True(bar.IsLive));
        await game.CheckScreen($"training-{game.Setup.Build}");
        await game.Press(Key.Escape);

        // Set while the newcomer is selected, whose title is 0. The veteran's view must then show
        // title 3 without a level-up, since going from 0 to 3 here is a change of survivor and not
        // progress.
        veteran.TrainingLevels.AsSpan().Fill(3);
        await game.Click("Lobby_Survivors");
        await game.Click(Stage.FindAll<CharacterSaveSlotDisplay>().Find(display => display.selectContent.IsActive)!.selectButton);
        Assert.Equal(veteran, game.Character);
        await game.Press(Key.Escape);
        Assert.Equal((purse, 5), (PurseOf(veteran), DailyBadge));
        await game.Click("Training_Title");
        await game.UntilSaid("TrainingBadge_Title3");
        Assert.Null(Stage.Find<TrainingBadgeLevelUp>());
        await game.Press(Key.Escape);
    }
}
