/*
 * Declares the items that the game knows, as static fields made by one shared ItemFactory. The
 * factory also gathers what it makes, and the collections at the end are built from its lists.
 * Initialisation runs from top to bottom, so the factory comes first, ammunition before the guns
 * that take it, cooked sets before the fields that unpack them, and collections last. Ids are
 * grouped in blocks by kind, with gaps for additions. Outside code reads Catalogue, and
 * PrepareModels builds meshes ahead of play.
 */
using static Verdane.Content.Data.ItemEffects;

namespace Verdane.Content.Data;

/// <summary>
/// The catalogue. Saves hold these ids, so an id is never changed or used again; those of weapons and explosives stay below 256,
/// since a hit carries only one byte of them. An item's texts are "Item_" and its name here, and the same with "_Description".
/// </summary>
public static class GameItems
{
    /// <summary>
    /// Has to be the first field, since the initialisers below call it. It is shared because its
    /// lists of items, improvements, models and gun pieces must cover the whole catalogue.
    /// </summary>
    private static readonly ItemFactory Make = new();

    /// <summary>
    /// Materials take the ids from 300 to 332 at present. Where no rarity is passed, the factory's
    /// default applies.
    /// </summary>
    public static readonly Item Scrap = Make.Material(300, MaterialModels.Scrap, price: 5);
    public static readonly Item Cloth = Make.Material(301, MaterialModels.Cloth, price: 4);
    public static readonly Item Firewood = Make.Material(302, MaterialModels.Firewood, price: 3);
    /// <summary>
    /// Dismantlable, like With and Replaceable, hands back an item, so such calls can be chained
    /// and the field holds the result of the last one.
    /// </summary>
    public static readonly Item Planks = Make.Material(303, MaterialModels.Planks, price: 8).Dismantlable();
    public static readonly Item Wire = Make.Material(304, MaterialModels.Wire, price: 8);
    public static readonly Item Gunpowder = Make.Material(305, MaterialModels.Gunpowder, price: 10);
    public static readonly Item RopeCoil = Make.Material(306, MaterialModels.RopeCoil, price: 12).Dismantlable();
    public static readonly Item Nails = Make.Material(307, MaterialModels.Nails, price: 5);
    public static readonly Item Gears = Make.Material(308, MaterialModels.Gears, price: 18, RarityType.Rare);
    public static readonly Item Electronics = Make.Material(309, MaterialModels.Electronics, price: 30, RarityType.Rare);
    public static readonly Item Battery = Make.Material(310, MaterialModels.Battery, price: 22, RarityType.Rare);
    public static readonly Item Spring = Make.Material(311, MaterialModels.Spring, price: 10);
    public static readonly Item Tape = Make.Material(312, MaterialModels.Tape, price: 7);
    public static readonly Item Bones = Make.Material(313, MaterialModels.Bones, price: 3);
    public static readonly Item Glue = Make.Material(314, MaterialModels.Glue, price: 8);
    public static readonly Item Chemicals = Make.Material(315, MaterialModels.Chemicals, price: 16, RarityType.Rare);
    public static readonly Item Stone = Make.Material(316, MaterialModels.Stone, price: 2);
    public static readonly Item IronOre = Make.Material(317, MaterialModels.IronOre, price: 9);
    public static readonly Item Sulphur = Make.Material(318, MaterialModels.Sulphur, price: 9);
    public static readonly Item SteelIngot = Make.Material(319, MaterialModels.SteelIngot, price: 35, RarityType.Rare);
    public static readonly Item DeerHide = Make.Material(320, MaterialModels.DeerHide, price: 24);
    public static readonly Item BoarHide = Make.Material(321, MaterialModels.BoarHide, price: 30);
    public static readonly Item WolfPelt = Make.Material(322, MaterialModels.WolfPelt, price: 60, RarityType.Rare);
    public static readonly Item Feather = Make.Material(323, MaterialModels.Feather, price: 3);
    public static readonly Item MutantGland = Make.Material(324, MaterialModels.MutantGland, price: 70, RarityType.Epic);
    /// <summary>
    /// Made as a material although its model is a tool. What it can do beyond that comes from the
    /// template.
    /// </summary>
    public static readonly Item Lighter = Make.Material(325, ToolModels.Lighter, price: 10).With(ItemTemplates.Lighter);
    /// <summary>
    /// Two behaviours on one item: it can be poured out, and it breaks as petrol does.
    /// </summary>
    public static readonly Item FuelCan =
        Make.Material(326, ToolModels.FuelCan, price: 25).With(ItemTemplates.Pours).With(Breakables.Petrol);
    /// <summary>
    /// Uses a food model but is a plain material without effects, so it cannot be eaten or drunk.
    /// </summary>
    public static readonly Item EmptyBottle = Make.Material(327, FoodModels.EmptyBottle, price: 3).With(Breakables.Glass);
    /// <summary>
    /// The herbs and the toadstool share the template for things that grow, which sets them apart
    /// from the other materials.
    /// </summary>
    public static readonly Item GreenHerb = Make.Material(328, MaterialModels.GreenHerb, price: 6).With(ItemTemplates.Grows);
    public static readonly Item RedHerb = Make.Material(329, MaterialModels.RedHerb, price: 9).With(ItemTemplates.Grows);
    public static readonly Item BlueHerb = Make.Material(330, MaterialModels.BlueHerb, price: 9).With(ItemTemplates.Grows);
    public static readonly Item YellowHerb = Make.Material(331, MaterialModels.YellowHerb, price: 9).With(ItemTemplates.Grows);
    /// <summary>
    /// Unlike Mushroom below, this is a material: it has no effects of its own and serves as an
    /// ingredient.
    /// </summary>
    public static readonly Item Toadstool = Make.Material(332, FoodModels.Toadstool, price: 7).With(ItemTemplates.Grows);

    /// <summary>
    /// Valuables name their rarity each time, even when it is Common, and are listed by rising
    /// price.
    /// </summary>
    public static readonly Item OldBoot = Make.Valuable(350, TreasureModels.OldBoot, price: 3, RarityType.Common);
    public static readonly Item Coins = Make.Valuable(351, TreasureModels.Coins, price: 40, RarityType.Common);
    public static readonly Item CoinPurse = Make.Valuable(352, TreasureModels.CoinPurse, price: 90, RarityType.Rare);
    public static readonly Item Ring = Make.Valuable(353, TreasureModels.Ring, price: 130, RarityType.Rare);
    public static readonly Item PocketWatch = Make.Valuable(354, TreasureModels.PocketWatch, price: 170, RarityType.Rare);
    public static readonly Item Goblet = Make.Valuable(355, TreasureModels.Goblet, price: 240, RarityType.Epic);
    public static readonly Item Necklace = Make.Valuable(356, TreasureModels.Necklace, price: 320, RarityType.Epic);
    public static readonly Item Ruby = Make.Valuable(357, TreasureModels.Ruby, price: 400, RarityType.Epic);
    public static readonly Item Emerald = Make.Valuable(358, TreasureModels.Emerald, price: 450, RarityType.Epic);
    public static readonly Item GoldBar = Make.Valuable(359, TreasureModels.GoldBar, price: 750, RarityType.Legendary);
    public static readonly Item Diamond = Make.Valuable(360, TreasureModels.Diamond, price: 1000, RarityType.Legendary);

    /// <summary>
    /// One schematic for each class of weapon: melee, pistol, shotgun, rifle, sniper and bow. A new
    /// class would need its own.
    /// </summary>
    public static readonly Item MeleeSchematic = Make.Schematic(370, UpgradeModels.MeleeSchematic, price: 120);
    public static readonly Item PistolSchematic = Make.Schematic(371, UpgradeModels.PistolSchematic, price: 150);
    public static readonly Item ShotgunSchematic = Make.Schematic(372, UpgradeModels.ShotgunSchematic, price: 220);
    public static readonly Item RifleSchematic = Make.Schematic(373, UpgradeModels.RifleSchematic, price: 280);
    public static readonly Item SniperSchematic = Make.Schematic(374, UpgradeModels.SniperSchematic, price: 320);
    public static readonly Item BowSchematic = Make.Schematic(375, UpgradeModels.BowSchematic, price: 160);

    /// <summary>
    /// Ammunition must stay above the guns, which take these items as arguments; further down, a
    /// gun would be given null. The weapon type passed here and the ammunition passed to a gun have
    /// to match.
    /// </summary>
    public static readonly Item PistolAmmo = Make.Ammo(100, AmmoModels.PistolAmmo, WeaponTypes.Pistol, price: 2, bundle: 10);
    public static readonly Item ShotgunAmmo = Make.Ammo(101, AmmoModels.ShotgunAmmo, WeaponTypes.Shotgun, price: 5, bundle: 4);
    /// <summary>
    /// Feeds the submachine gun as well as the carbine and the assault rifle.
    /// </summary>
    public static readonly Item RifleAmmo = Make.Ammo(102, AmmoModels.RifleAmmo, WeaponTypes.Rifle, price: 2, bundle: 15);
    public static readonly Item SniperAmmo = Make.Ammo(103, AmmoModels.SniperAmmo, WeaponTypes.SniperRifle, price: 8, bundle: 3);
    public static readonly Item Arrow = Make.Ammo(104, AmmoModels.Arrows, WeaponTypes.Bow, price: 2, bundle: 5);

    /// <summary>
    /// Explosives are the other group that is bound to ids below 256. The template decides how one
    /// behaves, so a snowball is made in the same way as a grenade.
    /// </summary>
    public static readonly Item Grenade = Make.Throwable(110, WeaponModels.Grenade, price: 60, ExplosiveTemplates.Grenade).Dismantlable();
    public static readonly Item Molotov = Make.Throwable(111, WeaponModels.Molotov, price: 45, ExplosiveTemplates.Molotov);
    public static readonly Item Mine = Make.Throwable(112, WeaponModels.Mine, price: 110, ExplosiveTemplates.Mine).Dismantlable();
    public static readonly Item Snowball = Make.Throwable(113, WeaponModels.Snowball, price: 2, ExplosiveTemplates.Snowball);

    /// <summary>
    /// Also the default item of both collections at the end, so it has to be declared before them.
    /// </summary>
    public static readonly Item Knife = Make.Melee(1, WeaponDesigns.Knife, price: 60, level: 1);
    public static readonly Item Hatchet = Make.Melee(2, WeaponDesigns.Hatchet, price: 110, level: 2);
    public static readonly Item SpikedBat = Make.Melee(3, WeaponDesigns.SpikedBat, price: 160, level: 3);
    public static readonly Item Machete = Make.Melee(4, WeaponDesigns.Machete, price: 550, level: 6);
    public static readonly Item Pickaxe = Make.Melee(5, WeaponDesigns.Pickaxe, price: 900, level: 9);
    public static readonly Item FireAxe = Make.Melee(6, WeaponDesigns.FireAxe, price: 1800, level: 13);
    /// <summary>
    /// The first weapon of the tutorial too: GameBalance.Project reads its id. Guns are numbered in
    /// tens by family, so pistols start at 10, shotguns at 20, rifles at 30, sniper rifles at 40
    /// and bows at 50. Within a family both price and level rise.
    /// </summary>
    public static readonly Item Pistol = Make.Gun(10, WeaponDesigns.Pistol, PistolAmmo, price: 150, level: 1);
    public static readonly Item Revolver = Make.Gun(11, WeaponDesigns.Revolver, PistolAmmo, price: 500, level: 5);
    public static readonly Item HeavyPistol = Make.Gun(12, WeaponDesigns.HeavyPistol, PistolAmmo, price: 2200, level: 18);
    public static readonly Item DoubleBarrel = Make.Gun(20, WeaponDesigns.DoubleBarrel, ShotgunAmmo, price: 450, level: 10);
    public static readonly Item PumpShotgun = Make.Gun(21, WeaponDesigns.PumpShotgun, ShotgunAmmo, price: 1400, level: 13);
    public static readonly Item CombatShotgun = Make.Gun(22, WeaponDesigns.CombatShotgun, ShotgunAmmo, price: 7000, level: 24);
    public static readonly Item SubmachineGun = Make.Gun(30, WeaponDesigns.SubmachineGun, RifleAmmo, price: 1800, level: 11);
    public static readonly Item Carbine = Make.Gun(31, WeaponDesigns.Carbine, RifleAmmo, price: 3600, level: 16);
    public static readonly Item AssaultRifle = Make.Gun(32, WeaponDesigns.AssaultRifle, RifleAmmo, price: 6500, level: 21);
    public static readonly Item HuntingRifle = Make.Gun(40, WeaponDesigns.HuntingRifle, SniperAmmo, price: 1500, level: 13);
    public static readonly Item MarksmanRifle = Make.Gun(41, WeaponDesigns.MarksmanRifle, SniperAmmo, price: 6000, level: 26);
    /// <summary>
    /// Bows have a factory method of their own but, like guns, name what they shoot.
    /// </summary>
    public static readonly Item HuntingBow = Make.Bow(50, WeaponDesigns.HuntingBow, Arrow, price: 140, level: 2);
    public static readonly Item CompoundBow = Make.Bow(51, WeaponDesigns.CompoundBow, Arrow, price: 2200, level: 12);

    /// <summary>
    /// The template is applied first and the result is then marked as replaceable.
    /// </summary>
    public static readonly Item Skewer = Make.Tool(120, ToolModels.Skewer, price: 12).With(ItemTemplates.Skewer).Replaceable();
    public static readonly Item FishingRod = Make.Tool(121, ToolModels.FishingRod, price: 80).With(FishingTackle.Rod).Replaceable();
    /// <summary>
    /// Add is passed as a method and not called here; the factory's item decides when it runs.
    /// </summary>
    public static readonly Item MetalDetector =
        Make.Tool(122, ToolModels.MetalDetector, price: 260).With(MetalDetectors.Add).Dismantlable();
    public static readonly Item WalkieTalkie = Make.Tool(123, ToolModels.WalkieTalkie, price: 120).With(WalkieTalkies.Add);
    /// <summary>
    /// Holds 10 sips of 0.15 thirst, unlike the bottles below, which are given as drinks without a
    /// number of sips.
    /// </summary>
    public static readonly Item Canteen = Make.Canteen(124, FoodModels.Canteen, price: 60, sips: 10, Thirst(0.15f)).Replaceable();

    /// <summary>
    /// Hunger, Thirst and the other effects come from ItemEffects through the static using. Amounts
    /// are shares of a full bar, so 0.08 restores 8 percent of hunger. Foraged and Tomato are
    /// separate behaviours: one for where it is found, the other for how it breaks.
    /// </summary>
    public static readonly Item Tomato =
        Make.Food(400, FoodModels.Tomato, price: 4, [Hunger(0.08f), Thirst(0.05f)]).With(ItemTemplates.Foraged).With(Breakables.Tomato);
    public static readonly Item Apple = Make.Food(401, FoodModels.Apple, price: 5, [Hunger(0.1f), Thirst(0.05f)]).With(ItemTemplates.Foraged);
    /// <summary>
    /// Grows is for plants that are picked from the ground, where tomatoes, apples and corn use
    /// Foraged.
    /// </summary>
    public static readonly Item Carrot =
        Make.Food(402, FoodModels.Carrot, price: 4, [Hunger(0.1f)]).With(ItemTemplates.Grows).With(Breakables.Carrot);
    public static readonly Item Corn = Make.Food(403, FoodModels.Corn, price: 6, [Hunger(0.14f)]).With(ItemTemplates.Foraged);
    public static readonly Item Potato = Make.Food(404, FoodModels.Potato, price: 4, [Hunger(0.08f)]).With(ItemTemplates.Grows);
    public static readonly Item Berries =
        Make.Food(405, FoodModels.Berries, price: 4, [Hunger(0.06f), Health(0.03f)]).With(ItemTemplates.Grows);
    public static readonly Item Mushroom = Make.Food(406, FoodModels.Mushroom, price: 5, [Hunger(0.08f)]).With(ItemTemplates.Grows);
    public static readonly Item Egg = Make.Food(407, FoodModels.Egg, price: 5, [Hunger(0.1f)]).With(ItemTemplates.Foraged);
    public static readonly Item Bread = Make.Food(408, FoodModels.Bread, price: 16, [Hunger(0.35f)]);
    public static readonly Item Chocolate = Make.Food(409, FoodModels.Chocolate, price: 14, [Hunger(0.15f), Stamina(0.5f)]);
    public static readonly Item CannedBeans = Make.Food(410, FoodModels.CannedBeans, price: 18, [Hunger(0.4f)]);
    public static readonly Item CannedMeat = Make.Food(411, FoodModels.CannedMeat, price: 30, [Hunger(0.6f), Health(0.1f)]);
    public static readonly Item CannedSoup = Make.Food(412, FoodModels.CannedSoup, price: 24, [Hunger(0.4f), Thirst(0.3f)]);
    /// <summary>
    /// Drinks have their own factory method, though their effects are given just as for food and
    /// may also still hunger.
    /// </summary>
    public static readonly Item WaterBottle = Make.Drink(413, FoodModels.WaterBottle, price: 10, [Thirst(0.45f)]);
    public static readonly Item Soda = Make.Drink(414, FoodModels.Soda, price: 12, [Thirst(0.35f), Hunger(0.08f)]);
    public static readonly Item EnergyDrink = Make.Drink(415, FoodModels.EnergyDrink, price: 22, [Thirst(0.25f), Stamina(1)]);

    /// <summary>
    /// One call makes the raw, baked and burned item, so an id here is the first of three: Steak at
    /// 430 leaves 431 and 432 for its other states, and Drumstick starts at 433. A new set needs
    /// three free ids in a row. The hunger value is given once for the whole set.
    /// </summary>
    private static readonly CookedItems Steak = Make.Meat(430, FoodModels.Steak, price: 14, hunger: 0.5f);
    private static readonly CookedItems Drumstick = Make.Meat(433, FoodModels.Drumstick, price: 8, hunger: 0.3f);
    private static readonly CookedItems Ribs = Make.Meat(436, FoodModels.Ribs, price: 20, hunger: 0.7f);
    /// <summary>
    /// Fish follow the same spacing in steps of three, from Perch at 440 to Tuna at 452, whose set
    /// reaches 454.
    /// </summary>
    private static readonly CookedItems Perch = Make.Fish(440, FoodModels.Perch, price: 10, hunger: 0.25f);
    private static readonly CookedItems Trout = Make.Fish(443, FoodModels.Trout, price: 18, hunger: 0.4f);
    private static readonly CookedItems Carp = Make.Fish(446, FoodModels.Carp, price: 28, hunger: 0.5f);
    private static readonly CookedItems Pike = Make.Fish(449, FoodModels.Pike, price: 50, hunger: 0.65f);
    private static readonly CookedItems Tuna = Make.Fish(452, FoodModels.Tuna, price: 110, hunger: 1);

    /// <summary>
    /// Unpacks the sets into single fields, so other code can name one state directly. These are
    /// the same items and not new ones, so nothing is registered twice. They have to stay below the
    /// sets.
    /// </summary>
    public static readonly Item RawSteak = Steak.Raw, BakedSteak = Steak.Baked, BurnedSteak = Steak.Burned;
    public static readonly Item RawDrumstick = Drumstick.Raw, BakedDrumstick = Drumstick.Baked, BurnedDrumstick = Drumstick.Burned;
    public static readonly Item RawRibs = Ribs.Raw, BakedRibs = Ribs.Baked, BurnedRibs = Ribs.Burned;
    public static readonly Item RawPerch = Perch.Raw, BakedPerch = Perch.Baked, BurnedPerch = Perch.Burned;
    public static readonly Item RawTrout = Trout.Raw, BakedTrout = Trout.Baked, BurnedTrout = Trout.Burned;
    public static readonly Item RawCarp = Carp.Raw, BakedCarp = Carp.Baked, BurnedCarp = Carp.Burned;
    public static readonly Item RawPike = Pike.Raw, BakedPike = Pike.Baked, BurnedPike = Pike.Burned;
    public static readonly Item RawTuna = Tuna.Raw, BakedTuna = Tuna.Baked, BurnedTuna = Tuna.Burned;

    /// <summary>
    /// With seconds given, the healing is spread over that time, here a quarter of full health over
    /// 5 seconds; without it, the effect comes at once, as with the pills.
    /// </summary>
    public static readonly Item Bandage = Make.Remedy(470, RemedyModels.Bandage, price: 14, [Health(0.25f, seconds: 5)]);
    public static readonly Item Pills = Make.Remedy(471, RemedyModels.Pills, price: 28, [Health(0.15f), Cure(0.3f)]);
    public static readonly Item Syringe = Make.Remedy(472, RemedyModels.Syringe, price: 120, [Health(1), Stamina(1)]);
    public static readonly Item HealthPotion = Make.Cocktail(473, RemedyModels.HealthPotion, price: 30, [Health(0.4f, seconds: 2)]);
    public static readonly Item LargeHealthPotion =
        Make.Cocktail(474, RemedyModels.LargeHealthPotion, price: 65, [Health(0.8f, seconds: 2)]);
    /// <summary>
    /// The amount is more than a full bar, whose range is 0 to 1 in GameBalance. Spread over 15
    /// seconds it keeps refilling what the player spends.
    /// </summary>
    public static readonly Item StaminaPotion = Make.Cocktail(475, RemedyModels.StaminaPotion, price: 26, [Stamina(3, seconds: 15)]);
    /// <summary>
    /// Despite its name it adds no damage: it restores 0.6 of both hunger and thirst.
    /// </summary>
    public static readonly Item StrengthPotion = Make.Cocktail(476, RemedyModels.StrengthPotion, price: 55, [Hunger(0.6f), Thirst(0.6f)]);
    public static readonly Item Antidote = Make.Cocktail(477, RemedyModels.Antidote, price: 26, [Cure(0.5f)]);
    public static readonly Item StrongAntidote = Make.Cocktail(478, RemedyModels.StrongAntidote, price: 60, [Cure(1), Health(0.2f)]);

    /// <summary>
    /// The type argument picks the item class that carries out the effect, and strength and seconds
    /// are its settings. This kit has a duration of 0, while the others last 60 or 90 seconds.
    /// </summary>
    public static readonly Item MedicineKit =
        Make.Kit<MedicineKitItem>(480, RemedyModels.MedicineKit, price: 50, strength: 0.5f, seconds: 0);
    public static readonly Item AdrenalineKit = Make.Kit<AdrenalineKitItem>(481, RemedyModels.AdrenalineKit, price: 80, 0.5f, seconds: 60);
    /// <summary>
    /// Strength is given by position in this call and the two around it, so the bare number before
    /// seconds is the strength.
    /// </summary>
    public static readonly Item HealthRegenKit =
        Make.Kit<HealthRegenerationKitItem>(482, RemedyModels.HealthRegenKit, price: 55, 1, seconds: 90);
    public static readonly Item MovementKit = Make.Kit<MovementKitItem>(483, RemedyModels.MovementKit, price: 50, 0.35f, seconds: 60);
    public static readonly Item ArmorKit =
        Make.Kit<ArmorKitItem>(484, RemedyModels.ArmorKit, price: 90, strength: 0.25f, seconds: 60).Dismantlable();

    /// <summary>
    /// An improvement is a level and a list of buffs with amounts. Flat buffs are absolute, so this
    /// adds 20 points of health, while percent buffs are fractions, so 0.1 means a tenth.
    /// </summary>
    public static readonly Item HealthImprovement = Make.Improvement(500, UpgradeModels.HealthImprovement, price: 300, level: 1,
        [(BuffType.IncreaseMaxHpFlat, 20)]);

    /// <summary>
    /// Raises melee damage only, by 15 percent; guns and bows gain nothing from it.
    /// </summary>
    public static readonly Item DamageImprovement = Make.Improvement(501, UpgradeModels.DamageImprovement, price: 350, level: 2,
        [(BuffType.MeleeDamagePercent, 0.15f)]);

    /// <summary>
    /// Gives steady health regeneration and has no buff against poison itself.
    /// </summary>
    public static readonly Item PoisonImprovement = Make.Improvement(502, UpgradeModels.PoisonImprovement, price: 400, level: 3,
        [(BuffType.HpRegenFlat, 1)]);

    /// <summary>
    /// Works on blocking, in spite of its name: a chance of 0.12 to block, with a block value of 8.
    /// </summary>
    public static readonly Item CriticalImprovement = Make.Improvement(503, UpgradeModels.CriticalImprovement, price: 500, level: 5,
        [(BuffType.BlockChance, 0.12f), (BuffType.BlockValue, 8)]);

    /// <summary>
    /// Speed is expressed as negative slowness, so the minus sign is what makes this a benefit.
    /// </summary>
    public static readonly Item SpeedImprovement = Make.Improvement(504, UpgradeModels.SpeedImprovement, price: 600, level: 6,
        [(BuffType.SlowPercent, -0.05f)]);

    /// <summary>
    /// The second buff is the cost: a positive SlowPercent slows the wearer by 2 percent in return
    /// for a tenth less damage. Together with SpeedImprovement the sum would be -0.03.
    /// </summary>
    public static readonly Item ArmorImprovement = Make.Improvement(505, UpgradeModels.ArmorImprovement, price: 750, level: 8,
        [(BuffType.DamageReductionPercent, 0.1f), (BuffType.SlowPercent, 0.02f)]);

    /// <summary>
    /// Chance and damage belong together: the first says how often a hit is reflected, the second
    /// how much it deals.
    /// </summary>
    public static readonly Item ShockImprovement = Make.Improvement(506, UpgradeModels.ShockImprovement, price: 900, level: 10,
        [(BuffType.ReflectionChance, 0.15f), (BuffType.ReflectionDamage, 15)]);

    /// <summary>
    /// Holds the percent counterparts of the flat health and regeneration buffs above, so its worth
    /// grows with the player's own values.
    /// </summary>
    public static readonly Item FireImprovement = Make.Improvement(507, UpgradeModels.FireImprovement, price: 1200, level: 12,
        [(BuffType.IncreaseMaxHpPercent, 0.1f), (BuffType.HpRegenPercent, 0.2f)]);

    /// <summary>
    /// Quest items are given no price or rarity here, unlike goods that are meant for trade.
    /// </summary>
    public static readonly Item BrassKey = Make.Quest(600, QuestItemModels.BrassKey);
    public static readonly Item RustyKey = Make.Quest(601, QuestItemModels.RustyKey);
    public static readonly Item Keycard = Make.Quest(602, QuestItemModels.Keycard);
    public static readonly Item Fuse = Make.Quest(603, QuestItemModels.Fuse);
    public static readonly Item CarBattery = Make.Quest(604, QuestItemModels.CarBattery);
    public static readonly Item RadioValve = Make.Quest(605, QuestItemModels.RadioValve);
    public static readonly Item Diary = Make.Quest(606, QuestItemModels.Diary);
    public static readonly Item Letter = Make.Quest(607, QuestItemModels.Letter);
    public static readonly Item Photograph = Make.Quest(608, QuestItemModels.Photograph);
    public static readonly Item TeddyBear = Make.Quest(609, QuestItemModels.TeddyBear);
    public static readonly Item Parcel = Make.Quest(610, QuestItemModels.Parcel);
    public static readonly Item DogTags = Make.Quest(611, QuestItemModels.DogTags);
    public static readonly Item Toolbox = Make.Quest(612, QuestItemModels.Toolbox);
    public static readonly Item VirusSample = Make.Quest(613, QuestItemModels.VirusSample);

    /// <summary>
    /// A hint is made from the place it leads to and not from a model, so a new one needs an entry
    /// in Places first.
    /// </summary>
    public static readonly Item LighthouseHint = Make.Hint(650, Places.Lighthouse);
    public static readonly Item WreckHint = Make.Hint(651, Places.Wreck);
    public static readonly Item StonesHint = Make.Hint(652, Places.Stones);
    public static readonly Item GraveyardHint = Make.Hint(653, Places.Graveyard);

    /// <summary>A new item of one of these types takes the place of the last one in its equipment slot.</summary>
    public static readonly ItemTypesCollection OneSlotTypes =
        new() { itemTypes = [ItemType.Food, ItemType.Potion, ItemType.FoodNotEdible, ItemType.Usable] };

    /// <summary>
    /// Reads the factory's list after the last improvement has been made. Add new ones above this
    /// point, so that they are sure to be in it.
    /// </summary>
    public static readonly ImprovementsList Improvements = new() { items = Make.Improvements };

    /// <summary>All that players can have.</summary>
    public static readonly ItemsCollection Released =
        WeaponUpgrades.AddTo(new ItemsCollection { defaultItem = Knife, items = Make.Items });

    /// <summary>
    /// Filters Released, so it has to follow it, and it holds the weapons in the form they have
    /// after WeaponUpgrades has added its part.
    /// </summary>
    public static readonly ItemsCollection Weapons = new() { defaultItem = Knife, items = Released.GetItemsByType(ItemType.Weapon) };

    /// <summary>
    /// Evaluated at each read, so a development kit that appears later takes effect at once.
    /// Without a kit, or with one that has no catalogue, the released items are used. Code that
    /// holds on to the result would miss such a change.
    /// </summary>
    public static ItemsCollection Catalogue => DevelopmentKit.Current?.Catalogue ?? Released;

    /// <summary>Makes what may drop and what is drawn, so that no frame of a fight has to, nor the page that shows all weapons.</summary>
    public static void PrepareModels()
    {
        // Needs a current front end, whose fittings are looked up once before the loop starts.
        // Prepare runs on several threads at the same time and in no fixed order, so it must not
        // depend on one model coming before another. The call returns only when all models are
        // done.
        Parallel.ForEach(Make.DroppedModels, FrontEnd.Current.Fittings.Prepare);
        // Reading Mesh is what builds it, and the value itself is thrown away. This runs after the
        // dropped models are finished, not alongside them.
        Parallel.ForEach(Make.GunPieces, static piece => _ = piece.Mesh);
    }
}
