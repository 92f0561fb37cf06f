/*
 * Checks each skill, training, improvement and bonus by measuring the player without it and with
 * it. Skills and Purchases supply promises, each holding a switch, a gauge and a judge; the
 * scenario runs them one after another in a single game and gathers those that fail. Promises
 * share that game, so each is withdrawn before the next begins. A last step checks by way of the
 * menu that expert crafting waits for a quest.
 */
using static Verdane.Scenarios.Promise;
using Skill = Verdane.Game.Player.PlayerSkillType;

namespace Verdane.Scenarios;

/// <summary>Whatever a character can learn, train, wear or take for a time does what its card says, in each way of playing.</summary>
public class SkillScenarios
{
    /// <summary>
    /// Runs once for each build. The promises are the same, while the gauges suit the build.
    /// </summary>
    [Theory]
    [InlineData(BuildKind.Pc)]
    [InlineData(BuildKind.Vr)]
    public Task EverythingThatMakesAPlayerBetterDoesAsItPromises(BuildKind build) =>
        Scenario.Run(new GameSetup { Build = build, HasRelay = false }, async game =>
        {
            await game.PlaySolo();
            await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
            await game.EnterArena();
            // The gauges hand out and collect things by the hundred, which a full backpack would
            // cut short.
            game.Backpack.IsBackpackLimitOn = false;

            var gauges = SkillGauges.Of(game);
            var promises = Skills(gauges).Concat(Purchases.Promises(new PurchaseGauges(game, gauges))).ToList();
            // Fails if a skill or an improvement has no promise under its name, so a newly added
            // one has to be given a promise here or in Purchases.
            Assert.Empty(Enum.GetNames<Skill>()
                .Concat(GameItems.Improvements.Items.Select(worn => GameItems.Catalogue.GetItem(worn.Id)!.AssetName))
                .Except(promises.Select(promise => promise.Name)));
            // Failures are gathered so that one run reports them together.
            var broken = new List<string>();
            foreach (var promise in promises)
            {
                // Withdrawn first because the character may already have it, and again after the
                // second reading so that it does not colour the next promise.
                promise.Grant(false);
                var plain = await promise.Measure();
                promise.Grant(true);
                var better = await promise.Measure();
                promise.Grant(false);
                if (!promise.Holds(plain, better))
                    broken.Add($"{promise.Name} turns {plain} into {better}.");
            }

            Assert.True(broken.Count == 0, string.Join('\n', broken));
            // Reached only if the promises hold. It relies on the loop having left the skills
            // unlearnt.
            await AQuestOpensExpertCrafting(game);
        });

    /// <summary>
    /// The expected figures are those of full mastery. A skill may have several promises: Berserker
    /// doubles a swing at 0.3 of health and must leave it alone at 0.6. Scales suits only gauges
    /// that read something without the skill, since dividing by 0 gives infinity or NaN and the
    /// promise fails. Where the plain reading is 0 and the other 1, Opens is the judge.
    /// </summary>
    private static Promise[] Skills(SkillGauges gauge) =>
    [
        Learn(Skill.Campfire, Knows(GameRecipes.BreadRecipe), Opens),
        Learn(Skill.AdvancedCook, Knows(GameRecipes.SoupRecipe), Opens),
        Learn(Skill.MakingCocktails, Knows(GameRecipes.StrongAntidoteRecipe), Opens),
        Learn(Skill.ReviveSyringe, Knows(GameRecipes.SyringeRecipe), Opens),
        Learn(Skill.Grenade, Knows(GameRecipes.GrenadeRecipe), Opens),
        Learn(Skill.LandMine, Knows(GameRecipes.MineRecipe), Opens),
        Learn(Skill.Bow, Whether(() => new WeaponOffer(GameItems.HuntingBow, RarityType.Common, null).IsUnlockedBySkill), Opens),
        Learn(Skill.CraftingArrows, gauge.ArrowsFromOneCraft, Adds(10)),
        Learn(Skill.CraftingExpert, gauge.ScrapForPistolRounds, Adds(-1)),
        Learn(Skill.Dismantling, Whether(gauge.CanDismantle), Opens),
        Learn(Skill.ArrowRecovery, gauge.ShareOfArrowsFound, Adds(0.75f, give: 0.1f)),
        Learn(Skill.BountifulHunt, gauge.SteaksFromARabbit, Adds(2)),
        Learn(Skill.Scavenger, gauge.ShareOfExtraLoot, Adds(0.3f, give: 0.05f)),
        Learn(Skill.Gatherer, gauge.HerbsFromAPlant, Adds(0.5f, give: 0.15f)),
        Learn(Skill.BaitMaster, gauge.SecondsToABite, Scales(0.55f)),
        Learn(Skill.ExperiencedFisherman, Reading(SkillGauges.WorthOfACatch), Raises),
        Learn(Skill.Negotiator, Reading(() => ItemShopBuyView.GetDiscountedPrice(GameItems.MedicineKit)), Scales(0.85f)),
        Learn(Skill.CriticalHit, gauge.ShareOfCriticalHits, Adds(0.15f, give: 0.04f)),
        Learn(Skill.Deadeye, gauge.DamageOfAHeadshot, Scales(1.5f)),
        Learn(Skill.Berserker, () => gauge.DamageOfASwing(health: 0.3f), Scales(2)),
        Learn(Skill.Berserker, () => gauge.DamageOfASwing(health: 0.6f), Scales(1)),
        Learn(Skill.EnemyHealthUI, gauge.BarsOverAWoundedZombie, Opens),
        Learn(Skill.AmmoCapacity, Reading(gauge.RoundsAtWhichTheShopRefuses), Scales(2, give: 0.2f)),
        Learn(Skill.ReadyForBattle, Reading(gauge.PlacesForGear), Adds(1)),
        Learn(Skill.QuickHands, Reading(gauge.PlacesForGear), Adds(1)),
        Learn(Skill.HeavierBackpack, Reading(() => BackpackController.Instance.BackpackCapacity), Adds(250)),
        Learn(Skill.AgileSoldier, async () => await gauge.StaminaForASprint(GameItems.Carbine) > 0 ? 1 : 0, Opens),
        Learn(Skill.BetterShape, () => gauge.StaminaForASprint(GameItems.Knife), Scales(0.55f)),
        Learn(Skill.Climber, gauge.StaminaForAClimb, Scales(0.1f)),
        Learn(Skill.Climber, gauge.ClimbsAWall, Opens),
        Learn(Skill.Stealth, gauge.ZombiesThatNotice, Adds(-1)),
        Learn(Skill.Hunger, () => gauge.StepOf(PlayerStatType.Hunger), Scales(0.55f)),
        Learn(Skill.Thirst, () => gauge.StepOf(PlayerStatType.Thirst), Scales(0.55f)),
        Learn(Skill.ImmuneSystem, () => gauge.StepOf(PlayerStatType.Poisoning), Scales(2)),
    ];

    private static async Task AQuestOpensExpertCrafting(PlayedGame game)
    {
        game.RaiseLevelTo(10);
        // Set directly, without spending a point, so that points remain for the page to offer.
        PlayerSkillsManager.Instance[Skill.Dismantling]!.Tier = 1;
        await game.OpenMenuPage(MenuViewType.Skills);
        Assert.True(Stage.Find<SkillDescriptionView>()!.learnButton.Interactable, "The page opens where a point can be spent.");
        await game.Click($"{Skill.CraftingExpert}");
        await game.UntilShown(SouthChapter.GoodSteel.Quest.Title);
        await game.CheckScreen("skill-quest");
        // The counterpart of the first check: the same button that worked when the page opened is
        // closed for expert crafting, whose quest is shown instead.
        Assert.False(Stage.Find<SkillDescriptionView>()!.learnButton.Interactable);
    }

    /// <summary>
    /// The name is the skill's enum name, which the check for missing promises compares.
    /// </summary>
    private static Promise Learn(Skill type, Func<Task<float>> measure, Func<float, float, bool> holds) => new(
        $"{type}",
        isMastered =>
        {
            var skill = PlayerSkillsManager.Instance[type]!;
            // Goes straight to the highest tier or to none, so the tiers between are not measured.
            skill.Tier = isMastered ? skill.MaxTier : 0;
        },
        measure,
        holds);

    /// <summary>
    /// The recipe is looked up at each reading, so the answer follows the skill as it is granted
    /// and withdrawn.
    /// </summary>
    private static Func<Task<float>> Knows(CraftingRecipe recipe) =>
        Whether(() => PlayerCraftingRecipesManager.Instance.IsRecipeLearned(recipe.id));
}
