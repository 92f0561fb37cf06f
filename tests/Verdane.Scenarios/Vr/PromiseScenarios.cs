/*
 * Plays one solo game in a headset build and checks each promise by the state it changes: distance
 * walked, health, active bonuses, quest progress. The single test prepares the player and then
 * runs four steps on the same PlayedGame, so skills, wounds, bonuses and quest counts carry over
 * from one step to the next. Walking comes first and compares strides with each other. Gathering,
 * talking and rummaging each move one daily quest, and the last step claims one, which is checked
 * as the first claim of the game.
 */
using Verdane.Game.Pellam;

namespace Verdane.Scenarios;

/// <summary>What is found, sold and dealt out does in a headset what it says.</summary>
public class PromiseScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task KitsSpeedAndBonusesWorkInAHeadset() => Scenario.Run(Alone, async game =>
    {
        await game.ReachMenu();
        // The skill is set before the game starts, so WalkFaster can measure the trained stride
        // first and take the training away afterwards.
        game.Character.Skills.SetSkill(0, 0, PlayerBalance.Stats.MaxStatLevel(SkillPointType.MovementSpeed));
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        await game.Seconds(1);
        EnemySteps.KeepOnly(null);
        game.Character.CurrencyPremium = 20;
        game.RaiseLevelTo(10);

        await WalkFaster(game);
        await UseEveryKit(game);
        await GatherTalkAndRummage(game);
        await TakeABonus(game);
    });

    private static async Task WalkFaster(PlayedGame game)
    {
        // The quest is taken before the first stride and read straight after it, so it has only
        // that stride to count. With a stride of 9, progress from 7 to 10 passes.
        var travel = game.TakeTravelQuest();
        var trained = await Stride(game);
        Assert.InRange(travel.Progress, trained - 2, trained + 1);

        game.Character.Skills.SetSkill(0, 0, 0);
        // Changing the skill in a running game is followed by this call, so that the walking speed
        // is worked out again from the save before the next stride.
        game.Player.Speed.UpdateFromSaveMovementSpeed();
        var plain = await Stride(game);
        // With a plain stride of 8, the trained one has to lie between 10.8 and 11.6.
        Assert.Equal(1.4f, trained / plain, 0.05f);

        game.Give((GameItems.SpeedImprovement, 1));
        game.Character.ChangeImprovement(PlayerSaveController.GetFirstItemSaveDataById(GameItems.SpeedImprovement.Id)!.Pointer, equip: true);
        // The skill is still at zero here, so the improvement is measured by itself. With a plain
        // stride of 8, the new one has to lie between 8.24 and 8.56.
        Assert.Equal(1.05f, await Stride(game) / plain, 0.02f);
    }

    /// <summary>
    /// Returns the level distance covered in two seconds of walking. The pauses keep the teleport
    /// out of the measure and let the walker come to rest, and Flat leaves out any climb.
    /// </summary>
    private static async Task<float> Stride(PlayedGame game)
    {
        await game.TeleportToOpenGround();
        await game.Seconds(0.5f);
        var start = game.Position;
        await game.Hold(Key.W, seconds: 2);
        await game.Seconds(0.5f);
        return (game.Position - start).Flat.Length();
    }

    /// <summary>A hand brings them to the mouth, as it does a bandage.</summary>
    private static async Task UseEveryKit(PlayedGame game)
    {
        var health = game.Player.Health;
        // Without a wound the medicine kit would have no room to heal by more than 0.45 of MaxHp,
        // which is checked below.
        health.Change(-0.6f);
        foreach (var kit in GameItems.Released.GetItemsByType(ItemType.FoodNotEdible))
        {
            // Both values are read anew for each kit, because bonuses from earlier kits may still
            // be running. With two active, the next kit must make it three.
            var (hp, effects) = (health.Hp, Bonuses());
            await game.TakeInHand(kit);

            // A trigger that works a panel leaves the kit alone.
            await game.Press(Key.Escape);
            await game.Click(Stage.Find<MenuFrame>()!.TabOf(MenuViewType.Inventory)!);
            await game.Click("Resume");
            await game.Seconds(0.5f);
            // The clicks in the menu must not have used up the kit, so one is still owned before
            // the real press.
            Assert.Equal(1, game.Owned(kit));
            await game.Press(Inputs.Mouse.Left);
            await game.Seconds(0.4f);
            game.Screenshot($"vr-{kit}");
            // The kit can be gone while the hand is still moving, and the next one needs that hand
            // free.
            await game.Until(() => game.Owned(kit) == 0 && !game.Headset.Right.IsBusy, timeout: 8);
            Assert.True(kit == GameItems.MedicineKit ? health.Hp > hp + health.MaxHp * 0.45f : Bonuses() == effects + 1, $"{kit}");
        }

        static int Bonuses() => Enum.GetValues<BonusType>().Count(PlayerBonusesController.Instance.HasActiveBonus);
    }

    private static async Task GatherTalkAndRummage(PlayedGame game)
    {
        var eyes = Camera.Main!.Transform;
        var box = LootController.Instance.DropItemAtPosition(LootBoxes.Common, game.Position + eyes.Forward.Flat.Normalized);
        await game.Seconds(2);
        game.Screenshot("vr-loot-box");
        // Each call of Use waits for another daily quest, so a thing that opens but is not counted
        // still fails.
        await Use(box.Transform.Position, DailyQuestType.DropResources);

        // Only somebody with a window to show will do, since the next steps close that window and
        // then check that loading a gun does not open it.
        var trader = Stage.FindAll<NpcInteractionsController>().First(npc => npc.uiWindowDisplayer is not null);
        await game.TeleportBeside(trader.Transform.Position, 1.6f);
        await Use(trader.Transform.Position + Vector3.Up * 1.5f, DailyQuestType.MakeFriends);
        await game.Click("Close");
        await LoadBefore(game, trader);

        var chest = game.SpawnChest(game.Position + eyes.Forward.Flat.Normalized * 1.2f, [new(GameItems.Bread.Id, 1, RarityType.Common)]);
        await game.Seconds(1);
        await Use(chest.Transform.Position + Vector3.Up * 0.2f, DailyQuestType.OpenFreeLootBox);
        await game.Press(Key.Escape);
        await game.Until(UiWindow.IsUIClosed);

        // Single throws unless exactly one active quest has this type. Progress must then be
        // exactly 1, so a quest that had already moved, or that counts one use twice, runs into
        // the timeout.
        async Task Use(Vector3 thing, DailyQuestType counts)
        {
            var quest = DailyQuestsController.Instance.ActiveQuests.Single(quest => quest.DailyQuest.DailyQuestType == counts);
            await game.LookAt(() => thing);
            await game.Seconds(0.7f);
            await game.Press(Key.F);
            await game.Until(() => quest.Progress == 1, 5, $"{counts} moves");
            game.Headset.Head.LookAt(null);
        }
    }

    /// <summary>The button that tops up a long gun is the one that opens a trader's window.</summary>
    private static async Task LoadBefore(PlayedGame game, NpcInteractionsController trader)
    {
        game.Give((GameItems.ShotgunAmmo, 12));
        var shotgun = (FirearmBehavior)await game.TakeInHand(GameItems.PumpShotgun);
        var gun = shotgun.Require<PLMGunBase>();
        await game.LookAt(() => trader.Transform.Position + Vector3.Up * 1.5f);
        // The trader has to be on offer before the key is held, or the check that no window opens
        // would prove nothing.
        await game.Until(() => game.Player.GetInChildren<PlayerInteracter>() is { Offer: not null }, timeout: 3);
        await game.Hold(Key.R, until: () => gun.IsBulletChambered, timeout: 8);
        await game.Seconds(1);
        await game.Press(Inputs.Mouse.Left);
        await game.Seconds(1.5f);
        // Counted after the shot has had time to finish, so that the rise awaited next comes from
        // loading.
        var rounds = shotgun.BulletsInMag;
        await game.Hold(Key.R, until: () => shotgun.BulletsInMag > rounds, timeout: 6);
        Assert.True(UiWindow.IsUIClosed() && HUDManager.Instance.NpcBadgeController.OpenChoice is null);
        game.Player.Inventory.UnequipItem(true, false);
    }

    private static async Task TakeABonus(PlayedGame game)
    {
        // Found before the bonus is bought, and by its class where the other steps go by quest
        // type.
        var quest = DailyQuestsController.Instance.ActiveQuests.Single(quest => quest.DailyQuest is UseBonusDailyQuest);
        var window = Stage.Find<BonusWindowController>(includeInactive: true)!;
        await game.Until(() => window.openBonusWindowIcon.IsActive, timeout: 100);
        await game.Press(Key.Escape);
        await game.Seconds(0.5f);
        game.Screenshot("vr-bonus-in-menu");
        await game.Click("Bonus_Offer");
        await game.Seconds(0.5f);
        game.Screenshot("vr-bonus-offer");
        await game.Click("Bonus_Buy");
        await game.Until(() => quest.IsCompleted);
        await game.Seconds(0.5f);
        game.Screenshot("vr-bonus-taken");
        await game.Frames(2);

        await game.Press(Key.Escape);
        await game.Click("Hud_DailyQuests");
        await game.Seconds(0.5f);
        game.Screenshot("vr-daily-quests");
        await game.Click("Hud_Claim");
        // Exactly one claim is expected, so no earlier step of this scenario may claim a quest.
        await game.Until(() => DailyQuestsController.Instance.NumberOfClaimedDailyQuests() == 1);
    }
}
