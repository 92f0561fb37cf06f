/*
 * Works out by how much to scale a model so that its longest side has its length in life. A table
 * maps models to lengths, and ScaleOf divides the listed length by the longest side of the model's
 * bounds. The table is keyed by the Model objects in the other classes' static fields, so filling
 * it also initialises those classes. A change to a listed model's proportions changes its scale,
 * but its longest side still comes out at the listed length.
 */
namespace Verdane.Content.Models;

/// <summary>
/// How large things are in the hand. Small things are modelled large, to be made out from above; this brings them down to the length of
/// their longest side in life. What is not listed is modelled as it should be.
/// </summary>
public static class TrueSizes
{
    /// <summary>
    /// Entries are set through the indexer, so a model listed twice raises no error and the later
    /// length wins. A model that is null here would throw while the class is being initialised, and
    /// every later use of the class would fail with it.
    /// </summary>
    private static readonly Dictionary<Model, float> Lengths = new()
    {
        [WeaponModels.Snowball] = 0.085f,
        [WeaponModels.Mine] = 0.24f,
        [AmmoModels.PistolAmmo] = 0.11f,
        [AmmoModels.RifleAmmo] = 0.13f,
        [AmmoModels.SniperAmmo] = 0.17f,
        [AmmoModels.ShotgunAmmo] = 0.12f,
        [MaterialModels.Scrap] = 0.18f,
        [MaterialModels.Cloth] = 0.2f,
        [MaterialModels.Wire] = 0.16f,
        [MaterialModels.Gunpowder] = 0.13f,
        [MaterialModels.Nails] = 0.1f,
        [MaterialModels.Gears] = 0.13f,
        [MaterialModels.Electronics] = 0.14f,
        [MaterialModels.Battery] = 0.085f,
        [MaterialModels.Spring] = 0.08f,
        [MaterialModels.Tape] = 0.12f,
        [MaterialModels.Bones] = 0.22f,
        [MaterialModels.Chemicals] = 0.16f,
        [MaterialModels.Stone] = 0.12f,
        [MaterialModels.IronOre] = 0.11f,
        [MaterialModels.Sulphur] = 0.11f,
        [MaterialModels.SteelIngot] = 0.16f,
        [MaterialModels.MutantGland] = 0.11f,
        [MaterialModels.GreenHerb] = 0.19f,
        [MaterialModels.RedHerb] = 0.19f,
        [MaterialModels.BlueHerb] = 0.19f,
        [MaterialModels.YellowHerb] = 0.19f,
        [FoodModels.Tomato] = 0.08f,
        [FoodModels.Apple] = 0.095f,
        [FoodModels.Potato] = 0.1f,
        [FoodModels.Mushroom] = 0.08f,
        [FoodModels.Toadstool] = 0.09f,
        [FoodModels.Berries] = 0.09f,
        [FoodModels.Egg] = 0.062f,
        [FoodModels.CannedBeans] = 0.11f,
        [FoodModels.CannedMeat] = 0.1f,
        [FoodModels.CannedSoup] = 0.11f,
        [FoodModels.Soda] = 0.125f,
        [FoodModels.EnergyDrink] = 0.145f,
        [RemedyModels.HealthPotion] = 0.12f,
        [RemedyModels.LargeHealthPotion] = 0.16f,
        [RemedyModels.StaminaPotion] = 0.14f,
        [RemedyModels.StrengthPotion] = 0.14f,
        [RemedyModels.Antidote] = 0.12f,
        [RemedyModels.StrongAntidote] = 0.15f,
        [RemedyModels.Bandage] = 0.12f,
        [RemedyModels.Pills] = 0.085f,
        [ToolModels.Lighter] = 0.068f,
        [TreasureModels.Coin] = 0.035f,
        [TreasureModels.Coins] = 0.08f,
        [TreasureModels.Ring] = 0.036f,
        [TreasureModels.PocketWatch] = 0.075f,
        [TreasureModels.Necklace] = 0.17f,
        [TreasureModels.GoldBar] = 0.15f,
        [TreasureModels.Ruby] = 0.045f,
        [TreasureModels.Emerald] = 0.045f,
        [TreasureModels.Diamond] = 0.045f,
        [TreasureModels.CoinPurse] = 0.11f,
        [TreasureModels.LootBag] = 0.26f,
        [QuestItemModels.BrassKey] = 0.085f,
        [QuestItemModels.RustyKey] = 0.085f,
        [QuestItemModels.Keycard] = 0.09f,
        [QuestItemModels.Fuse] = 0.34f,
        [QuestItemModels.RadioValve] = 0.11f,
        [QuestItemModels.Photograph] = 0.14f,
        [QuestItemModels.DogTags] = 0.1f,
        [QuestItemModels.VirusSample] = 0.14f,
    };

    /// <summary>What to scale a model by.</summary>
    public static float ScaleOf(Model model)
    {
        // An unlisted model keeps the size it was built at. This also makes a forgotten entry
        // silent: the item just appears as large as it was modelled.
        if (!Lengths.TryGetValue(model, out var length))
            return 1;
        // The sides are those of the bounds along the axes, with any tilt the model was built
        // with. For a slanting key or fuse that is not the length of the object itself, so the
        // listed number has to allow for the slant.
        var size = model.Bounds.Size;
        // One factor serves all three axes, so proportions are kept. A gold bar 0.2 long and
        // listed at 0.15 gets 0.15 / 0.2 = 0.75. The factor can exceed 1: the slanting fuse spans
        // about 0.2 and is listed at 0.34, so it grows by about two thirds. A listed model must
        // have some extent, as dividing by 0 would give infinity.
        return length / MathF.Max(size.X, MathF.Max(size.Y, size.Z));
    }
}
