/*
 * Checks that a quest step can still be finished after the player has lost what it needs. In the
 * first test the firebombs vanish, and the quest marker must move to a spare and return once that
 * is picked up. In the second, corn taken from the backpack must bring the gathering step back
 * until enough is picked again. Each test skips ahead in its own scenario and makes the player
 * immune to harm, so that only the missing items can hold up the quest.
 */
using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

/// <summary>Players who have wasted what a quest needs are shown where there is more.</summary>
public class WayOnScenarios
{
    private static BackpackController Backpack => BackpackController.Instance;

    [Fact]
    public Task WhoHasThrownEveryFirebombIsLedToAnother() => Scenario.Run(async game =>
    {
        await game.SkipTo(7);
        game.CannotBeHurt();
        await game.HearOut();

        // Whoever has all of these at hand still finds the firebombs there.
        var slots = PlayerSaveController.GetEquipmentSlotsNumbers().Where(slot => slot >= ItemsCollection.GetEquipmentSlotsToType(WeaponTypes.Bow));
        foreach (var (slot, item) in slots.Zip([GameItems.HuntingBow, GameItems.Canteen, GameItems.Bandage]))
        {
            game.Give((item, 1));
            PlayerSaveController.SetItemToEquipmentSlot(slot, PlayerSaveController.GetItemPointer(item.Id, item.Rarity));
        }

        var burn = SouthChapter.BadSeed["Burn"];
        await game.Address(Islanders.Bill);
        for (var tries = 0; tries < 10 && !Story.IsQuestStepInProgress(burn); tries++)
            await game.HearOut();
        Assert.Contains(PlayerSaveController.GetAllItemsInEquipmentSlots(), held => held.Id == GameItems.Molotov.Id);

        var spare = SupplyOf(GameItems.Molotov);
        var mark = Stage.FindAll<QuestMarkerSetter>().Single(setter => setter.storyQuestSteps.Contains(burn)).Transform;
        // Noted before the firebombs are removed, since both waits below compare with it: first
        // for the marker to leave this place, then for it to come back.
        var nest = mark.Position;
        Backpack.RemoveAcrossRecords(GameItems.Molotov, Backpack.GetAmountOfItem(GameItems.Molotov.Id));
        await game.Until(() => mark.Position != nest, timeout: 15, "the way leads to the spare");
        await game.Until(() => NPCTalkController.IsAnyNPCTalking, timeout: 3);
        await game.TeleportBeside(spare.Nearest!.Value, 4);
        await game.HearOut();
        await game.Seconds(2);
        game.Screenshot("spare-firebomb");
        await game.PickUpFrom(spare);
        await game.Until(() => mark.Position == nest, timeout: 3, "the way leads to the nest again");
    });

    [Fact]
    public Task CornThatWasEatenIsPickedAgain() => Scenario.Run(async game =>
    {
        await game.SkipTo(6);
        game.CannotBeHurt();
        await game.HearOut();
        var (corn, quest) = (SouthChapter.Harvest["Corn"], SouthChapter.Harvest.Quest);
        Backpack.AddItem(GameItems.Corn, 5);
        // Fills each step except the last, which stays open as the talk with Riley. The refresh
        // afterwards makes the story take up the new progress.
        for (var index = 0; index < quest.QuestSteps.Count - 1; index++)
            game.Character.SetStepProgress(quest.Id, index, quest.QuestSteps[index].Step.ProgressToComplete);
        Story.RefreshSteps(quest.Id);
        Assert.True(Story.IsQuestStepActive(Islanders.Riley.TalkStep));

        // Five less two leaves three: the corn step must be the first active one again, with
        // progress 3. Picking two more makes up the loss and reopens the talk.
        Backpack.RemoveItem(GameItems.Corn, 2);
        Assert.Equal((corn, 3), (Story.GetFirstActiveStep(), Story.GetActiveStepProgress(corn)));
        await game.TeleportBeside(Places.Farm.Anchor(AnchorKind.Gathering).Position, 6);
        await game.Seconds(6);
        game.Screenshot("corn-again");
        for (var picked = 0; picked < 2; picked++)
            await game.PickUpFrom(SupplyOf(GameItems.Corn));
        await game.Until(() => Story.IsQuestStepActive(Islanders.Riley.TalkStep), timeout: 10);
    });
}
