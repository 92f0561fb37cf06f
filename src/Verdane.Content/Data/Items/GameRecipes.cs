/*
 * Builds the crafting recipes while the class is initialised: each recipe field calls Recipe,
 * which derives a normal and an expert ingredient list and adds an entry to the shared
 * Requirements list. For quest recipes, TaughtIn then finds that entry again and attaches the
 * quest step. Static fields are initialised from top to bottom, so Requirements has to stay above
 * the recipes, while Known, which filters the list once, has to stay below the last of them. Later
 * calls to TaughtBy search the same list.
 */
using System.Runtime.CompilerServices;
using static Verdane.Content.Data.GameItems;

namespace Verdane.Content.Data;

/// <summary>Every recipe, and what teaches it. An expert saves a unit of the first ingredient that is needed more than once.</summary>
public static class GameRecipes
{
    /// <summary>
    /// Filled as a side effect of the recipe fields below. Declared any lower, it would still be
    /// null when the first Recipe call adds to it, and the type would fail to initialise.
    /// </summary>
    private static readonly List<RecipeRequirement> Requirements = [];

    public static readonly CraftingRecipe SkewerRecipe = Recipe(1, Skewer, 1, [(Firewood, 2), (Wire, 1)]);
    public static readonly CraftingRecipe BandageRecipe = Recipe(2, Bandage, 1, [(Cloth, 2), (GreenHerb, 1)]);
    public static readonly CraftingRecipe RopeRecipe = Recipe(3, RopeCoil, 1, [(Cloth, 4)]);
    public static readonly CraftingRecipe PlanksRecipe = Recipe(4, Planks, 1, [(Firewood, 3)]);
    public static readonly CraftingRecipe GlueRecipe = Recipe(5, Glue, 1, [(Bones, 3)]);
    public static readonly CraftingRecipe NailsRecipe = Recipe(6, Nails, 2, [(Scrap, 3)]);
    /// <summary>
    /// The order of the pairs matters: Sulphur comes first, so an expert pays 1 Sulphur but still 2
    /// Firewood. Swapping the pairs would move the saving to Firewood.
    /// </summary>
    public static readonly CraftingRecipe GunpowderRecipe = Recipe(7, Gunpowder, 2, [(Sulphur, 2), (Firewood, 2)]);
    public static readonly CraftingRecipe SteelRecipe = Recipe(8, SteelIngot, 1, [(IronOre, 3), (Firewood, 2)]);
    public static readonly CraftingRecipe HatchetRecipe = Recipe(9, Hatchet, 1, [(Stone, 4), (SteelIngot, 2), (Planks, 3), (RopeCoil, 2)]);
    public static readonly CraftingRecipe BatRecipe = Recipe(10, SpikedBat, 1, [(Nails, 10), (Planks, 6), (Tape, 3), (BoarHide, 1)]);
    public static readonly CraftingRecipe PistolAmmoRecipe = Recipe(13, PistolAmmo, 15, [(Scrap, 2), (Gunpowder, 1)]);
    public static readonly CraftingRecipe ShellRecipe = Recipe(14, ShotgunAmmo, 8, [(Nails, 2), (Gunpowder, 2)]);

    /// <summary>
    /// No skill is given, so the tier is -1, and it is the quest attached by TaughtIn that keeps
    /// this recipe out of Known.
    /// </summary>
    public static readonly CraftingRecipe MolotovRecipe =
        Recipe(15, Molotov, 2, [(EmptyBottle, 2), (Cloth, 4), (FuelCan, 1), (Lighter, 1)]).TaughtIn(SouthChapter.BadSeed, "Burn");
    public static readonly CraftingRecipe RodRecipe =
        Recipe(11, FishingRod, 1, [(Planks, 2), (Wire, 2), (Gears, 1), (Feather, 1)]).TaughtIn(VoiceChapter.StillWater, "Catch");
    public static readonly CraftingRecipe WalkieTalkieRecipe =
        Recipe(17, WalkieTalkie, 1, [(Wire, 3), (Electronics, 2), (Battery, 1)]).TaughtIn(SouthChapter.LiveWire, "Noise");

    public static readonly CraftingRecipe CanteenRecipe = Recipe(12, Canteen, 1, [(Scrap, 4), (DeerHide, 1)], PlayerSkillType.Campfire);
    public static readonly CraftingRecipe BreadRecipe = Recipe(16, Bread, 1, [(Corn, 2), (Egg, 1)], PlayerSkillType.Campfire);

    /// <summary>The skill that teaches it adds the rest of the bundle.</summary>
    public static readonly CraftingRecipe ArrowRecipe =
        Recipe(20, Arrow, 1, [(Firewood, 2), (Stone, 1), (Feather, 1)], PlayerSkillType.CraftingArrows);

    public static readonly CraftingRecipe BowRecipe =
        Recipe(21, HuntingBow, 1, [(Planks, 5), (RopeCoil, 3), (Glue, 2), (DeerHide, 2)], PlayerSkillType.Bow);

    public static readonly CraftingRecipe GrenadeRecipe =
        Recipe(22, Grenade, 1, [(Gunpowder, 3), (Scrap, 2), (Spring, 1)], PlayerSkillType.Grenade);

    public static readonly CraftingRecipe MineRecipe =
        Recipe(23, Mine, 1, [(Gunpowder, 4), (Scrap, 3), (Spring, 1), (Battery, 1)], PlayerSkillType.LandMine);

    public static readonly CraftingRecipe SyringeRecipe =
        Recipe(24, Syringe, 1, [(RedHerb, 2), (MutantGland, 1), (Chemicals, 1)], PlayerSkillType.ReviveSyringe);

    public static readonly CraftingRecipe MedicineKitRecipe =
        Recipe(25, MedicineKit, 1, [(Bandage, 2), (RedHerb, 1), (Chemicals, 1)], PlayerSkillType.ReviveSyringe);

    public static readonly CraftingRecipe HealthPotionRecipe =
        Recipe(26, HealthPotion, 1, [(RedHerb, 2), (GreenHerb, 1), (EmptyBottle, 1)], PlayerSkillType.MakingCocktails);

    public static readonly CraftingRecipe AntidoteRecipe =
        Recipe(27, Antidote, 1, [(BlueHerb, 2), (Toadstool, 1), (EmptyBottle, 1)], PlayerSkillType.MakingCocktails);

    public static readonly CraftingRecipe StaminaPotionRecipe =
        Recipe(28, StaminaPotion, 1, [(YellowHerb, 2), (Berries, 1), (EmptyBottle, 1)], PlayerSkillType.MakingCocktails);

    /// <summary>
    /// TaughtBy compares tiers for equality, so asking for tier 2 of MakingCocktails gives this
    /// recipe and the two after it, but not the three tier 1 potions above.
    /// </summary>
    public static readonly CraftingRecipe LargeHealthPotionRecipe =
        Recipe(29, LargeHealthPotion, 1, [(RedHerb, 4), (GreenHerb, 2), (EmptyBottle, 1)], PlayerSkillType.MakingCocktails, tier: 2);

    public static readonly CraftingRecipe StrongAntidoteRecipe =
        Recipe(
            30,
            StrongAntidote,
            1,
            [(BlueHerb, 3), (Chemicals, 1), (Toadstool, 1), (EmptyBottle, 1)],
            PlayerSkillType.MakingCocktails,
            tier: 2);

    /// <summary>
    /// Two ingredients are needed more than once, but only the first is reduced: an expert pays 2
    /// YellowHerb instead of 3, and still 2 Egg.
    /// </summary>
    public static readonly CraftingRecipe StrengthPotionRecipe =
        Recipe(31, StrengthPotion, 1, [(YellowHerb, 3), (Egg, 2), (Carrot, 1), (EmptyBottle, 1)], PlayerSkillType.MakingCocktails, tier: 2);

    public static readonly CraftingRecipe SoupRecipe =
        Recipe(32, CannedSoup, 1, [(Tomato, 2), (Potato, 1), (Carrot, 1), (Mushroom, 1)], PlayerSkillType.AdvancedCook);

    public static readonly CraftingRecipe CannedMeatRecipe =
        Recipe(33, CannedMeat, 1, [(Scrap, 2), (RawSteak, 1), (GreenHerb, 1)], PlayerSkillType.AdvancedCook);

    /// <summary>
    /// Needs tier 1 of the skill in ordinary play, as the sniper rounds below do; Pvp lists both,
    /// so a PVP room grants them without it.
    /// </summary>
    public static readonly CraftingRecipe RifleAmmoRecipe =
        Recipe(40, RifleAmmo, 30, [(Scrap, 3), (Gunpowder, 2)], PlayerSkillType.AmmoCapacity);
    public static readonly CraftingRecipe SniperAmmoRecipe =
        Recipe(41, SniperAmmo, 8, [(Gunpowder, 2), (SteelIngot, 1)], PlayerSkillType.AmmoCapacity);

    public static readonly CraftingRecipe DetectorRecipe =
        Recipe(42, MetalDetector, 1, [(Wire, 5), (Electronics, 3), (Battery, 2), (Tape, 2)], PlayerSkillType.CraftingExpert);

    public static readonly CraftingRecipe ArmorKitRecipe =
        Recipe(43, ArmorKit, 1, [(Tape, 2), (WolfPelt, 1), (Glue, 1)], PlayerSkillType.CraftingExpert);

    /// <summary>
    /// Wraps the list that the recipe fields have filled, so a new recipe reaches it merely by
    /// being declared through Recipe.
    /// </summary>
    public static readonly RecipesList All = new() { recipesRequirement = Requirements };

    /// <summary>The recipes that everybody knows from the start, since no skill or quest teaches them.</summary>
    public static readonly IReadOnlyList<CraftingRecipe> Known =
        [.. Requirements.Where(entry => entry is { RequiredSkillTier: < 0, RequiredQuest: null }).Select(entry => entry.CraftingRecipe)];

    /// <summary>What everybody knows in a PVP room, on top of <see cref="Known"/>.</summary>
    public static readonly IReadOnlyList<CraftingRecipe> Pvp =
        [MolotovRecipe, RodRecipe, RifleAmmoRecipe, SniperAmmoRecipe, MedicineKitRecipe, AntidoteRecipe];

    /// <summary>The recipes that one tier of a skill teaches.</summary>
    public static List<CraftingRecipe> TaughtBy(PlayerSkillType skill, int tier) =>
        [.. Requirements.Where(entry => entry.RequiredSkill == skill && entry.RequiredSkillTier == tier)
            .Select(entry => entry.CraftingRecipe)];

    /// <summary>
    /// Makes a recipe and registers it in one step. The compiler passes the name of the field being
    /// initialised as the asset name, so renaming a field renames its asset. The ids are written by
    /// hand and do not follow the order of the fields. The tier counts only when a skill is given.
    /// The product's type and rarity are read here, so the item must be complete before its recipe
    /// is made.
    /// </summary>
    private static CraftingRecipe Recipe(
        int id,
        Item product,
        int quantity,
        List<(Item Item, int Quantity)> ingredients,
        PlayerSkillType? skill = null,
        int tier = 1,
        [CallerMemberName] string name = "")
    {
        var normal = ingredients.ConvertAll(ingredient => new RecipeComponent(ingredient.Item, ingredient.Quantity));
        // Takes the first match in list order. Ingredients needed only once are passed over, so
        // the expert list never drops one to zero.
        var saved = normal.Find(component => component.Quantity > 1);
        // Works on copies made by the with expression, which leaves the normal list as it was. For
        // the hatchet, Stone goes from 4 to 3 while SteelIngot, Planks and RopeCoil stay the same.
        var expert = normal.ConvertAll(component => component == saved ? component with { Quantity = component.Quantity - 1 } : component);
        var recipe = new CraftingRecipe
        {
            AssetName = name,
            id = id,
            recipeType = TabOf(product),
            rarity = product.Rarity,
            product = new CraftingRecipe.RecipeProduct(product, quantity),
            ingredientsLists = [new(RecipeType.Normal, normal), new(RecipeType.Expert, expert)],
        };
        // A tier of -1 marks a recipe that no skill teaches. The skill itself cannot show this,
        // because it falls back to the enum's default value, which may also be a real skill.
        Requirements.Add(new RecipeRequirement
        {
            craftingRecipe = recipe,
            requiredSkill = skill ?? default,
            requiredSkillTier = skill is null ? -1 : tier,
        });
        return recipe;
    }

    /// <summary>
    /// Runs on the result of Recipe, within the same field initialiser, so the quest is in place
    /// before Known is computed.
    /// </summary>
    private static CraftingRecipe TaughtIn(this CraftingRecipe recipe, QuestScript script, string stepName)
    {
        // Single throws unless exactly one entry holds the recipe, so one that was not registered
        // through Recipe stops initialisation here.
        var requirement = Requirements.Single(entry => entry.CraftingRecipe == recipe);
        requirement.requiredQuest = script.Quest;
        // The step goes into both the requirement and the recipe itself; keep the two the same.
        requirement.requiredQuestStep = recipe.storyQuestStep = script[stepName];
        return recipe;
    }

    /// <summary>
    /// The order of the arms matters only for food: with a use quantity, as ItemFactory.Canteen
    /// sets, it fails the guard and falls through to Tools. Throwables share ItemType.Ammo and so
    /// land in the Ammo tab.
    /// </summary>
    private static CraftingRecipeType TabOf(Item product) => product.Type switch
    {
        ItemType.Ammo => CraftingRecipeType.Ammo,
        ItemType.Potion or ItemType.FoodNotEdible => CraftingRecipeType.Consumables,
        ItemType.Food when !product.HasUseQuantity => CraftingRecipeType.Food,
        _ => CraftingRecipeType.Tools,
    };
}
