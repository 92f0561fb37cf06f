using Skill = Verdane.Game.Player.PlayerSkillType;

namespace Verdane.Scenarios;

public class SkillScenarios
{
    [Fact]
    public Task EverySkillDoesWhatItPromises() => Scenario.Run(new GameSetup { HasRelay = false }, async game =>
    {
        await game.PlaySolo();
        await game.EnterArena();
        game.Backpack.IsBackpackLimitOn = false;

        var promises = Promises(new SkillGauges(game));
        Assert.Equal(Enum.GetValues<Skill>(), promises.Select(promise => promise.Skill).Distinct().Order());

        var broken = new List<string>();
        foreach (var (type, measure, holds) in promises)
        {
            var skill = PlayerSkillsManager.Instance[type]!;
            skill.Tier = 0;
            var unlearnt = await measure();
            skill.Tier = skill.MaxTier;
            var mastered = await measure();
            skill.Tier = 0;
            if (!holds(unlearnt, mastered))
                broken.Add($"{type} turns {unlearnt} into {mastered}.");
        }

        Assert.True(broken.Count == 0, string.Join('\n', broken));
        await AQuestOpensExpertCrafting(game);
    });

    private static Promise[] Promises(SkillGauges gauge) =>
    [
        new(Skill.Campfire, Knows(GameRecipes.BreadRecipe), Opens),
        new(Skill.AdvancedCook, Knows(GameRecipes.SoupRecipe), Opens),
        new(Skill.MakingCocktails, Knows(GameRecipes.StrongAntidoteRecipe), Opens),
        new(Skill.ReviveSyringe, Knows(GameRecipes.SyringeRecipe), Opens),
        new(Skill.Grenade, Knows(GameRecipes.GrenadeRecipe), Opens),
        new(Skill.LandMine, Knows(GameRecipes.MineRecipe), Opens),
        new(Skill.Bow, Whether(() => new WeaponOffer(GameItems.HuntingBow, RarityType.Common, null).IsUnlockedBySkill), Opens),
        new(Skill.CraftingArrows, gauge.ArrowsFromOneCraft, Adds(10)),
        new(Skill.CraftingExpert, gauge.ScrapForPistolRounds, Adds(-1)),
        new(Skill.Dismantling, Whether(gauge.CanDismantle), Opens),
        new(Skill.ArrowRecovery, gauge.ShareOfArrowsFound, Adds(0.75f, give: 0.1f)),
        new(Skill.BountifulHunt, gauge.SteaksFromARabbit, Adds(2)),
        new(Skill.Scavenger, gauge.ShareOfExtraLoot, Adds(0.3f, give: 0.05f)),
        new(Skill.Gatherer, gauge.HerbsFromAPlant, Adds(0.5f, give: 0.15f)),
        new(Skill.BaitMaster, gauge.SecondsToABite, Scales(0.55f)),
        new(Skill.ExperiencedFisherman, Reading(SkillGauges.WorthOfACatch), Raises),
        new(Skill.Negotiator, Reading(() => ItemShopBuyView.GetDiscountedPrice(GameItems.MedicineKit)), Scales(0.85f)),
        new(Skill.CriticalHit, gauge.ShareOfCriticalHits, Adds(0.15f, give: 0.04f)),
        new(Skill.Deadeye, gauge.DamageOfAHeadshot, Scales(1.5f)),
        new(Skill.Berserker, () => gauge.DamageOfASwing(health: 0.3f), Scales(2)),
        new(Skill.Berserker, () => gauge.DamageOfASwing(health: 0.6f), Scales(1)),
        new(Skill.EnemyHealthUI, gauge.BarsOverAWoundedZombie, Opens),
        new(Skill.AmmoCapacity, Reading(gauge.RoundsAtWhichTheShopRefuses), Scales(2, give: 0.2f)),
        new(Skill.ReadyForBattle, Reading(() => PlayerSaveController.EquipmentSlotCount()), Adds(1)),
        new(Skill.QuickHands, Reading(() => PlayerSaveController.EquipmentSlotCount()), Adds(1)),
        new(Skill.HeavierBackpack, Reading(() => BackpackController.Instance.BackpackCapacity), Adds(250)),
        new(Skill.AgileSoldier, async () => await gauge.StaminaForASprint(GameItems.Carbine) > 0 ? 1 : 0, Opens),
        new(Skill.BetterShape, () => gauge.StaminaForASprint(GameItems.Knife), Scales(0.55f)),
        new(Skill.Climber, () => gauge.StaminaForAClimb(), Scales(0.1f)),
        new(Skill.Climber, gauge.ClimbsOutOfBreath, Opens),
        new(Skill.Stealth, gauge.ZombiesThatNotice, Adds(-1)),
        new(Skill.Hunger, () => gauge.StepOf(PlayerStatType.Hunger), Scales(0.55f)),
        new(Skill.Thirst, () => gauge.StepOf(PlayerStatType.Thirst), Scales(0.55f)),
        new(Skill.ImmuneSystem, () => gauge.StepOf(PlayerStatType.Poisoning), Scales(2)),
    ];

    private static async Task AQuestOpensExpertCrafting(PlayedGame game)
    {
        game.RaiseLevelTo(10);
        PlayerSkillsManager.Instance[Skill.Dismantling]!.Tier = 1;
        await game.OpenMenuPage(MenuViewType.Skills);
        await game.Click($"{Skill.CraftingExpert}");
        await game.UntilShown(SouthChapter.GoodSteel.Quest.Title);
        await game.CheckScreen("skill-quest");
        Assert.False(Stage.Find<SkillDescriptionView>()!.learnButton.Interactable);
    }

    private static Func<Task<float>> Reading(Func<float> read) => () => Task.FromResult(read());

    private static Func<Task<float>> Whether(Func<bool> test) => Reading(() => test() ? 1 : 0);

    private static Func<Task<float>> Knows(CraftingRecipe recipe) =>
        Whether(() => PlayerCraftingRecipesManager.Instance.IsRecipeLearned(recipe.id));

    private static bool Opens(float unlearnt, float mastered) => (unlearnt, mastered) is (0, 1);

    private static bool Raises(float unlearnt, float mastered) => mastered > unlearnt;

    private static Func<float, float, bool> Adds(float amount, float give = 0) =>
        (unlearnt, mastered) => MathF.Abs(mastered - unlearnt - amount) <= give;

    private static Func<float, float, bool> Scales(float factor, float give = 0.05f) =>
        (unlearnt, mastered) => MathF.Abs(mastered / unlearnt - factor) <= give;

    /// <summary>Something that a player can notice, and how it differs between not knowing a skill and having mastered it.</summary>
    private sealed record Promise(Skill Skill, Func<Task<float>> Measure, Func<float, float, bool> Holds);
}
