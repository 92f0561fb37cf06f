/*
 * Defines the skills that can be learnt, as a single list that is put together once from three
 * trees. The properties Survival, Combat and Endurance write out the sheets, and All stamps each
 * sheet with the tree it came from. The helpers at the end cover the common shapes of skill, such
 * as a share that grows by tier, a set of recipes or an extra slot. Effects sit in delegates, so
 * recipes, quests and loot bonuses are not looked up until somebody asks for a skill's effects.
 */
using static Verdane.Game.Player.PlayerSkillType;
using Effect = Verdane.Game.Player.PlayerSkillEffectType;

namespace Verdane.Content.Data;

/// <summary>The three trees of skills. Each is a few short branches, listed from root to tip.</summary>
internal static class SkillTrees
{
    /// <summary>The equipment slots that only skills open.</summary>
    public const int FirstExtraSlot = 6;

    /// <summary>
    /// Opened by ReadyForBattle at level 4. The first extra slot belongs to QuickHands, which is
    /// innate.
    /// </summary>
    public const int SecondExtraSlot = 7;

    /// <summary>
    /// The longest list of levels below has this many entries. Recipes counts up to it, so a skill
    /// with a fourth tier would get no recipes for that tier unless this number grows too.
    /// </summary>
    public const int MostTiers = 3;

    /// <summary>What each tier of the heavier backpack adds.</summary>
    public static readonly int[] BackpackRoom = [50, 125, 250];

    /// <summary>What every character knows from the start.</summary>
    public static readonly PlayerSkillType[] Innate = [PlayerSkillType.Campfire, QuickHands];

    /// <summary>
    /// The tree is set here and not in the rows, so a skill moved to another property changes its
    /// tree without further edits. The copy made by "with" keeps the same effect delegate.
    /// </summary>
    public static readonly IReadOnlyList<SkillSheet> All =
    [
        .. Survival.Select(skill => skill with { Tree = PlayerSkillTreeType.Survival }),
        .. Combat.Select(skill => skill with { Tree = PlayerSkillTreeType.Combat }),
        .. Endurance.Select(skill => skill with { Tree = PlayerSkillTreeType.Endurance }),
    ];

    /// <summary>
    /// A row either starts a branch with null or names the skill just above it. Within a branch, no
    /// skill opens its first tier at a lower level than the skill it follows; the bow branch, for
    /// instance, starts at 2, 3, 5 and 8.
    /// </summary>
    private static SkillSheet[] Survival =>
    [
        Craft(PlayerSkillType.Campfire, Icons.Campfire, null, [1], Effect.CraftingCampfire),
        Craft(AdvancedCook, Icons.Food, PlayerSkillType.Campfire, [3], Effect.CraftingFood),
        Craft(MakingCocktails, Icons.Potion, AdvancedCook, [4, 9], Effect.CraftingCocktails),
        Craft(ReviveSyringe, Icons.Medkit, MakingCocktails, [7], Effect.CraftingSyringe),

        new(PlayerSkillType.Bow, Icons.Bow, null, [2], () =>
        [
            new WeaponTypeUnlockPlayerSkillEffetController { playerSkillEffectType = Effect.BowUnlocked, weaponType = WeaponTypes.Bow },
            Recipes(PlayerSkillType.Bow),
        ]),
        new(CraftingArrows, Icons.Wood, PlayerSkillType.Bow, [3, 6, 10], () =>
            [Recipes(CraftingArrows, Effect.CraftingArrow), Value(Effect.AdditionalArrowsOnCraft, BonusType.AdditionalArrows, 5, 7, 9)]),
        Loot(ArrowRecovery, Icons.Refresh, CraftingArrows, [5, 9, 13], Effect.ArrowRecovery,
            tier => LootBonuses.ArrowRecovery(0.25f * tier)) with { IsPercentage = true },
        Loot(BountifulHunt, Icons.Paw, ArrowRecovery, [8, 14], Effect.BowHuntBonus, LootBonuses.BowHunt),

        Share(Gatherer, Icons.Leaf, null, [1, 4, 8], Effect.GatheringChance, BonusType.GatheringChance, 0.15f, 0.3f, 0.5f),
        Ability(PlayerSkillType.Dismantling, Icons.Hammer, Gatherer, 3, Effect.Dismantling, PlayerAbilityType.Dismantling),
        new(CraftingExpert, Icons.Anvil, PlayerSkillType.Dismantling, [5], () =>
        [
            new CraftingIngredientsPlayerSkillEffectController
            {
                playerSkillEffectType = Effect.CraftingExpert, craftingIngredientsTypesPerTier = [RecipeType.Expert],
            },
            Recipes(CraftingExpert),
        ])
        {
            // A delegate, so that building the trees doesn't touch the story chapter; the quest is
            // read when this is called.
            TaughtIn = () => SouthChapter.GoodSteel.Quest,
        },

        // The wait for a bite changes by whole percent.
        new(BaitMaster, Icons.Hook, null, [2, 5, 9], () => [Value(Effect.FishCatchDelay, BonusType.FishCatchDelay, -15, -30, -45)]),
        new(ExperiencedFisherman, Icons.Fish, BaitMaster, [6, 12], () =>
        [
            new FishingBonusEffectController
            {
                // One table for each tier, and the chances in each add up to 1. The second tier
                // moves weight from small fish to large: perch falls from 0.3 to 0.18, while tuna
                // rises from 0.07 to 0.15. Keep the sum when changing a number.
                playerSkillEffectType = Effect.FishCatchChance,
                valuesPerTier = [new(Catch(0.3f, 0.27f, 0.22f, 0.14f, 0.07f)), new(Catch(0.18f, 0.22f, 0.24f, 0.21f, 0.15f))],
            },
        ]),
        Share(Negotiator, Icons.Coin, ExperiencedFisherman, [8, 13, 18], Effect.Discount, BonusType.Discount, 0.05f, 0.1f, 0.15f),
    ];

    private static SkillSheet[] Combat =>
    [
        Share(CriticalHit, Icons.Sparkle, null, [1, 5, 10], Effect.CriticalChance, BonusType.CriticalChance, 0.05f, 0.1f, 0.15f),
        Share(Deadeye, Icons.Crosshair, CriticalHit, [4, 9, 14], Effect.HeadshotDamage,
            BonusType.HeadshotDamageMultiplier, 0.15f, 0.3f, 0.5f),
        new(Berserker, Icons.Axe, Deadeye, [7, 12, 17], () =>
        [
            new BonusDamageDependentOnHpSkillEffect
            {
                // The first number of each pair stays at 0.4 through the three tiers; the second
                // alone grows, from 1.3 to 2.
                playerSkillEffectType = Effect.BuffDamageOnLowHP,
                weaponType = WeaponTypes.Melee,
                buffsValue = [new(0.4f, 1.3f), new(0.4f, 1.6f), new(0.4f, 2)],
            },
        ]),

        new(PlayerSkillType.EnemyHealthUI, Icons.Eye, null, [1], () =>
            [new EnemyHealthUISkillEffectController { playerSkillEffectType = Effect.EnemyHealthUI }]),
        Loot(Scavenger, Icons.Crate, PlayerSkillType.EnemyHealthUI, [3, 8, 13], Effect.BonusLoot,
            tier => LootBonuses.ExtraZombieLoot(0.1f * tier)) with { IsPercentage = true },
        Craft(PlayerSkillType.Grenade, Icons.Grenade, Scavenger, [6], Effect.CraftingGrenade),
        Craft(LandMine, Icons.Warning, PlayerSkillType.Grenade, [10], Effect.CraftingMine),

        new(AmmoCapacity, Icons.Ammo, null, [2, 7, 12], () =>
        [
            new AmmoCapacitySkillEffectController
            {
                // Holds one entry more than there are levels. The leading 1 changes nothing and
                // stands for the skill before its first tier, so 1.25, 1.5 and 2 belong to levels
                // 2, 7 and 12. The values given to Share and Value have no such leading entry.
                playerSkillEffectType = Effect.AmmoCapacity, magazinesAmountMultiplier = [1, 1.25f, 1.5f, 2],
            },
            Recipes(AmmoCapacity),
        ]),
        Slot(ReadyForBattle, Icons.Pistol, AmmoCapacity, 4, SecondExtraSlot),
        Ability(AgileSoldier, Icons.Rifle, ReadyForBattle, 8, Effect.HeavyWeaponSprint, PlayerAbilityType.SprintingWithHeavyWeapons),
    ];

    private static SkillSheet[] Endurance =>
    [
        Share(Hunger, Icons.Apple, null, [1, 5, 10], Effect.HungerDecrease, BonusType.HungerDecrease, 0.15f, 0.3f, 0.45f),
        Share(Thirst, Icons.Water, Hunger, [2, 6, 11], Effect.ThirstDecrease, BonusType.ThirstDecrease, 0.15f, 0.3f, 0.45f),
        Share(ImmuneSystem, Icons.Poison, Thirst, [5, 9, 14], Effect.PoisonsDurationDecrease,
            BonusType.PoisonsDurationDecrease, 0.3f, 0.6f, 1),

        Share(BetterShape, Icons.Run, null, [1, 4, 9], Effect.SprintStaminaCostReduction,
            BonusType.SprintStaminaCostReduction, 0.15f, 0.3f, 0.45f),
        new(PlayerSkillType.Stealth, Icons.Sleep, BetterShape, [4, 8, 13], () =>
            [new StealthBonusSkillEffectController { playerSkillEffectType = Effect.Stealth, valuesPerTier = [0.7f, 0.5f, 0.3f] }])
        {
            // Set by hand, since this skill isn't built by Share. Its values fall as the tiers
            // rise, from 0.7 to 0.3, unlike the growing shares elsewhere.
            IsPercentage = true,
        },
        new(Climber, Icons.Pickaxe, PlayerSkillType.Stealth, [6, 12], () =>
        [
            new PlayerAbilitySkillEffectController { playerSkillEffectType = Effect.Climbing, abilityType = PlayerAbilityType.Climbing },
            Value(Effect.ReduceClimbingCost, BonusType.ClimbingStaminaCostReduction, 0.7f, 0.9f),
        ])
        {
            // Applies to the cost reduction of 0.7 and 0.9. The ability beside it has no value for
            // each tier.
            IsPercentage = true,
        },

        Slot(QuickHands, Icons.Hand, null, 1, FirstExtraSlot),
        new(HeavierBackpack, Icons.Backpack, QuickHands, [1, 6, 12], () =>
            [new HeavierBackpackSkillEffectController { playerSkillEffectType = Effect.IncreaseBackpack }]),
    ];

    /// <summary>
    /// Takes fractions, so 0.15 means 15 percent, and needs as many shares as levels. Values in
    /// whole percent go through Value directly, without the percentage flag.
    /// </summary>
    private static SkillSheet Share(
        PlayerSkillType type, Sprite icon, PlayerSkillType? after, int[] levels, Effect effect, BonusType bonus, params float[] shares) =>
        new(type, icon, after, levels, () => [Value(effect, bonus, shares)]) { IsPercentage = true };

    private static SkillSheet Craft(PlayerSkillType type, Sprite icon, PlayerSkillType? after, int[] levels, Effect effect) =>
        new(type, icon, after, levels, () => [Recipes(type, effect)]);

    private static SkillSheet Ability(
        PlayerSkillType type, Sprite icon, PlayerSkillType after, int level, Effect effect, PlayerAbilityType ability) =>
        new(type, icon, after, [level], () => [new PlayerAbilitySkillEffectController
        {
            playerSkillEffectType = effect,
            abilityType = ability,
        }]);

    /// <summary>
    /// A skill with a single tier but two entries: the empty one comes first, for the state before
    /// learning, and the second opens the slot. Without the empty entry the slot would move to
    /// index 0.
    /// </summary>
    private static SkillSheet Slot(PlayerSkillType type, Sprite icon, PlayerSkillType? after, int level, int slot) =>
        new(type, icon, after, [level], () =>
        [
            new EquipmentSlotsSkillEffectController { playerSkillEffectType = Effect.AdditionalSlots, slotsPerTier = [new(), new(slot)] },
        ]);

    /// <summary>
    /// Calls ofTier with 1 for the first tier, not 0. ArrowRecovery thus gets 0.25, 0.5 and 0.75
    /// from its three levels. The percentage flag is left to the caller, because BountifulHunt
    /// doesn't set it.
    /// </summary>
    private static SkillSheet Loot(
        PlayerSkillType type, Sprite icon, PlayerSkillType after, int[] levels, Effect effect, Func<int, ILootBonusController> ofTier) =>
        new(type, icon, after, levels, () =>
        [
            new LootBonusPlayerSkillEffectController
            {
                playerSkillEffectType = effect,
                lootBonusControllersPerTier = [.. Enumerable.Range(1, levels.Length).Select(ofTier)],
            },
        ]);

    private static PlayerBonusSkillEffectController Value(Effect effect, BonusType bonus, params float[] perTier) =>
        new() { playerSkillEffectType = effect, bonusType = bonus, valuesPerTier = perTier };

    /// <summary>
    /// Asks for the recipes of all three tiers even when the skill has fewer, so the list's length
    /// doesn't follow the skill's levels. Bow, CraftingExpert and AmmoCapacity leave out the effect
    /// and get the default one.
    /// </summary>
    private static CraftingPlayerSkillEffectController Recipes(PlayerSkillType skill, Effect effect = Effect.CraftingCampfire) => new()
    {
        playerSkillEffectType = effect,
        recipesPerTier = [.. Enumerable.Range(1, MostTiers).Select(tier => new RecipesToUnlock(GameRecipes.TaughtBy(skill, tier)))],
    };

    private static List<FishingChance> Catch(float perch, float trout, float carp, float pike, float tuna) =>
    [
        new(GameItems.RawPerch, perch), new(GameItems.RawTrout, trout), new(GameItems.RawCarp, carp), new(GameItems.RawPike, pike),
        new(GameItems.RawTuna, tuna),
    ];
}
