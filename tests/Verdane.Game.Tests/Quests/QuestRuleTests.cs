/*
 * Checks the rules for quest progress and quest rewards. Progress is compared between a stored
 * record and the quest's present definition, while rewards are followed from their settings to the
 * amount offered or to the items that arrive. Tests that hand out items call AddBackpack first,
 * because the rewards go to the shared BackpackController instance and the current character's
 * save.
 */
using Verdane.Game.Tests.Saves;

namespace Verdane.Game.Tests.Quests;

public class QuestRuleTests : SaveTest
{
    /// <summary>
    /// Both rows lie exactly between two whole numbers and go to the even one: 12.5 falls to 12 and
    /// 13.5 rises to 14.
    /// </summary>
    [Theory]
    [InlineData(12.5f, 12)]
    [InlineData(13.5f, 14)]
    public void GoldIsRoundedHalfToEven(float curve, float gold) =>
        Assert.Equal(gold, new ScalableRewards { goldCurve = Curve.Constant(curve) }.GetGoldReward(7, includeMultiplier: false));

    [Fact]
    public void ARecordKeepsItsProgressUnlessTheQuestHasChangedItsLength()
    {
        var step = new StoryQuestStep { id = 7 };
        // Both entries use the same step, so the id 7 cannot tell their counters apart;
        // SameStepOrder, 0 and 1, does.
        var quest = new StoryQuest { questSteps = [new(step), new(step)] };
        var record = new QuestSave(quest);
        record.SetStepsProgress([new(1), new(0)]);

        // True means that the record was changed: here ids and orders were filled in while the
        // progress stayed. The second call finds nothing to change and returns false.
        Assert.True(ActiveQuestsStepsConverter.VerifyQuestSteps(record, quest));
        Assert.Equal([(1, 7, 0), (0, 7, 1)],
            record.QuestStepProgress.Select(counter => (counter.Progress, counter.QuestStepId, counter.SameStepOrder)));
        Assert.False(ActiveQuestsStepsConverter.VerifyQuestSteps(record, quest));

        PlayerSaveController.CurrentPlayerSave.AddPickedUpQuestItem(step.Id, itemIndex: 0);
        // Three steps no longer fit the two stored counters, so progress starts again at zero. The
        // items picked up for the step are cleared too, as they would otherwise count towards a
        // quest begun anew.
        quest.questSteps.Add(new(step));
        Assert.True(ActiveQuestsStepsConverter.VerifyQuestSteps(record, quest));
        Assert.Equal([0, 0, 0], record.QuestStepProgress.Select(counter => counter.Progress));
        Assert.Empty(PlayerSaveController.CurrentPlayerSave.GetPickedUpQuestItems(step.Id)!);
    }

    /// <summary>
    /// The amount is gold divided by worth, made presentable: 400 / 30 = 13.3 gives 13, 4000 / 3 =
    /// 1333 gives 1300, and 10 / 30 = 0.3 is raised to 1.
    /// </summary>
    [Theory]
    [InlineData(400, 30, 13)]
    [InlineData(4000, 3, 1300)]
    [InlineData(10, 30, 1)]
    public void ADailyRewardIsAWholeCopySizedByItsWorth(int gold, float worth, int amount)
    {
        var configured = RewardGivers.Item(GameItems.Grenade);
        var settings = new DailyQuestsRewardsSettings { rewardGiverWithBaseAmounts = [new(configured, worth, Curve.Constant(0))] };
        var factory = new DailyQuestsRewardsController(settings, characterLevel: 1);

        var drawn = Assert.IsType<ItemRewardGiver>(factory.CreateRandomRewardFromGoldInstance(gold).RewardGiver);

        // The configured giver still has its amount of 1, so the drawn reward must be a separate
        // object.
        Assert.Equal((GameItems.Grenade, amount, 1), (drawn.Item, drawn.Amount, configured.Amount));
        // An index far past the single entry still yields that entry instead of throwing.
        Assert.Equal(GameItems.Grenade.Id, factory.CreateRewardGiverInstance(index: 99, 1).RewardGiver.Id);
    }

    [Fact]
    public void AnErrandThatHasWaitedPaysForThePresentLevel()
    {
        var errand = new GenericMetalDetectorQuest
        {
            rewardInEnemiesPerLevel = Curve.Constant(40),
            progressToCompleteByLevel = new CappedLineralProgress(values: (2, 4), times: (1, 20)),
            genericStep = new GenericQuestStep(),
            questSteps = [new(new StoryQuestStep()), new(new StoryQuestStep())],
        }.CreateNewQuest(level: 3, targetId: 0, progress: 0, additionalReward: null).GenericQuest;
        // The amounts are noted first because PayFor changes what the errand itself offers.
        var offered = errand.RewardGivers.ConvertAll(reward => reward.amount);

        errand.PayFor(30);

        Assert.Equal(offered.Count, errand.RewardGivers.Count);
        Assert.All(errand.RewardGivers.Zip(offered), pay => Assert.True(pay.First.amount > 3 * pay.Second));
    }

    /// <summary>A second one would bring back a treasure that the player has dug up.</summary>
    [Fact]
    public void ATreasureHintIsNotGivenTwice()
    {
        AddBackpack();
        var step = new StoryQuestItemsCondition { itemsToAddAfterCompletion = [new(GameItems.WreckHint, 1)] };
        step.AfterConditionFulfilled();
        Assert.True(PlayerSaveController.CurrentPlayerSave.HasTreasureHuntHint(GameItems.WreckHint.Id));
        PlayerSaveController.CurrentPlayerSave.RemoveTreasureHuntHint(GameItems.WreckHint.Id);

        step.AfterConditionFulfilled();

        // Still 1 after two completions: the second must notice the item in the backpack, since
        // the hint itself has been removed.
        Assert.Equal(1, BackpackController.Instance.GetAmountOfItem(GameItems.WreckHint.Id));
        Assert.False(PlayerSaveController.CurrentPlayerSave.HasTreasureHuntHint(GameItems.WreckHint.Id));
    }

    [Fact]
    public void AFullBackpackLosesNoPieces()
    {
        AddBackpack();
        var giver = new ItemPieceGiver { items = [GameItems.Gears], amount = 5 };

        giver.GiveReward(RewardSource.DailyQuest, RewardModifiers.None);
        giver.GiveReward(RewardSource.DailyQuest, RewardModifiers.None);

        Assert.Equal(10, BackpackController.Instance.GetAmountOfItem(GameItems.Gears.Id));
    }

    private static void AddBackpack() =>
        new SceneObject("Backpack").Add(new BackpackController { itemList = GameItems.Catalogue, backpackCapacity = 2 }).LoadBackpackData();
}
