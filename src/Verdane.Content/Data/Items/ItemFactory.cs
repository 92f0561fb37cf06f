/*
 * Builds catalogue items and collects what belongs to them. Every public method ends up in Define,
 * which fills in the common defaults, attaches the template and adds the item to Items; the method
 * then overwrites what its kind needs. Dropped models, gun pieces and improvement data gather in
 * their own lists as items are made, so those lists are complete only after the last item.
 * Ammunition and arrows must exist before the guns and bows that take them, since their values are
 * read at once.
 */
using System.Runtime.CompilerServices;

namespace Verdane.Content.Data;

/// <summary>
/// Makes the definitions of the catalogue, one function for each kind of item. An item is named after the field it goes into.
/// </summary>
internal sealed class ItemFactory
{
    /// <summary>The gunsmith sells no more ammunition to one who holds this many packs.</summary>
    private const int PacksCarried = 10;

    /// <summary>
    /// The flag sets build on one another: Held adds a slot, Loose adds dropping, and Eaten joins
    /// both and adds RemoveIfEmpty. A flag added to Carried therefore reaches all four.
    /// </summary>
    private const ItemAttribute Carried = ItemAttribute.Grabbable | ItemAttribute.UseByOwnerOnly | ItemAttribute.Stashable;
    private const ItemAttribute Held = Carried | ItemAttribute.SettableToSlot;
    private const ItemAttribute Loose = Carried | ItemAttribute.Droppable | ItemAttribute.NetworkedAfterDrop;
    private const ItemAttribute Eaten = Loose | Held | ItemAttribute.RemoveIfEmpty;

    /// <summary>How many levels later each rarity of a weapon may be bought.</summary>
    private static readonly int[] RarityLevels = [0, 3, 7, 12];

    /// <summary>
    /// The same list instance is assigned to every improvement effect, so it must not be changed
    /// through any of them.
    /// </summary>
    private static readonly List<float> RarityStrengths = [1, 1.5f, 2, 3];

    public List<Item> Items { get; } = [];

    /// <summary>What lies on the ground when an item is dropped.</summary>
    public List<Model> DroppedModels { get; } = [];

    /// <summary>The pieces of every gun.</summary>
    public List<Model> GunPieces { get; } = [];

    public List<ImprovementData> Improvements { get; } = [];

    /// <summary>
    /// Also the base for Valuable, Schematic and Improvement, which pass the name on explicitly.
    /// Without that, the compiler would supply the name of the calling method instead of the
    /// catalogue field.
    /// </summary>
    public Item Material(int id, Model model, int price, RarityType rarity = RarityType.Common, [CallerMemberName] string name = "")
    {
        var item = Define(id, name, model, ItemType.Material, Loose, price, (root, self) => ItemTemplates.Pickup(root, self, model));
        item.defaultRarity = rarity;
        return item;
    }

    /// <summary>Found and sold, never bought.</summary>
    public Item Valuable(int id, Model model, int price, RarityType rarity, [CallerMemberName] string name = "")
    {
        var item = Material(id, model, price, rarity, name);
        item.isBuyable = false;
        return item;
    }

    /// <summary>
    /// Only the type and rarity differ from a plain material; it can still be bought, sold and
    /// dropped.
    /// </summary>
    public Item Schematic(int id, Model model, int price, [CallerMemberName] string name = "")
    {
        var item = Material(id, model, price, RarityType.Rare, name);
        item.itemType = ItemType.Schematic;
        return item;
    }

    /// <summary>An enemy drops a whole bundle.</summary>
    public Item Ammo(int id, Model model, WeaponTypes category, int price, int bundle, [CallerMemberName] string name = "")
    {
        // The bundle is used twice: by the template for the pickup, and as the largest amount
        // dropped.
        var item = Define(id, name, model, ItemType.Ammo, Loose, price, (root, self) => ItemTemplates.Ammo(root, self, model, bundle));
        (item.additionalType, item.maxAmountToDrop) = (category, bundle);

        // Rounds are made many to a craft, and selling them would turn any workbench into a mint.
        item.isSellable = false;
        return item;
    }

    /// <summary>
    /// Counts as ammunition by type, yet can be both dropped and put in a slot. The caller supplies
    /// the build step, as throwables share no single template.
    /// </summary>
    public Item Throwable(int id, Model model, int price, Action<SceneObject, Item> build, [CallerMemberName] string name = "")
    {
        var item = Define(id, name, model, ItemType.Ammo, Loose | Held, price, build);
        item.additionalType = WeaponTypes.Throwable;
        return item;
    }

    public Item Melee(int id, MeleeDesign design, int price, int level, [CallerMemberName] string name = "")
    {
        var item = Weapon(
            id, name, design.Model, WeaponTypes.Melee, price, level, (root, self) => WeaponTemplates.Melee(root, self, design));
        // The multiplier is hits per second: an interval of 0.5 gives 2, so 30 damage comes to 60
        // per second.
        item.weaponData = new WeaponData { baseDamage = design.Damage, damageToDpsMultiplier = 1 / design.Interval };
        return item;
    }

    /// <summary>
    /// The category comes from the ammunition's additionalType, so the ammo item has to be made by
    /// Ammo with the right category first.
    /// </summary>
    public Item Gun(int id, GunDesign design, Item ammo, int price, int level, [CallerMemberName] string name = "")
    {
        var item = Weapon(
            id, name, design.Model, ammo.additionalType, price, level, (root, self) => GunTemplates.Gun(root, self, design, ammo));
        GunPieces.AddRange(design.Model.Pieces);
        // Sells about 24 rounds at a time in whole magazines. A magazine of 8 gives 3, one of 7
        // also gives 3 (21 rounds), and one of 30 would give 0, which Max raises to 1.
        var magazinesPerPurchase = Math.Max(1, 24 / design.Magazine);
        // With a magazine of 8 there are 3 magazines to a purchase, 12 on unlocking and 30 as the
        // base amount. The cost is half the value of the 24 rounds. Pellets multiply the damage
        // rate, since each shot fires them all.
        item.weaponData = new WeaponData
        {
            baseDamage = design.Damage,
            damageToDpsMultiplier = design.Pellets / design.Interval,
            reloadTime = design.ReloadSeconds,
            hasAmmo = true,
            bulletsPerMag = design.Magazine,
            ammoMagazinesPerPurchase = magazinesPerPurchase,
            magazinesOnUnlock = 4 * magazinesPerPurchase,
            baseMagazinesAmount = PacksCarried * magazinesPerPurchase,
            ammoCost = ammo.Value * design.Magazine * magazinesPerPurchase / 2,
        };
        return item;
    }

    public Item Bow(int id, BowDesign design, Item arrow, int price, int level, [CallerMemberName] string name = "")
    {
        const int ArrowsPerPurchase = 10;
        var item = Weapon(id, name, design.Model, WeaponTypes.Bow, price, level, (root, self) => WeaponTemplates.Bow(root, self, design));
        // Arrows are counted singly, so one purchase is 10 and the base amount is 100. Unlike gun
        // ammunition they cost their full value, and customAmmo names the arrow item.
        item.weaponData = new WeaponData
        {
            baseDamage = design.Damage,
            damageToDpsMultiplier = 1 / design.DrawSeconds,
            hasAmmo = true,
            customAmmo = arrow,
            ammoMagazinesPerPurchase = ArrowsPerPurchase,
            magazinesOnUnlock = ArrowsPerPurchase,
            baseMagazinesAmount = PacksCarried * ArrowsPerPurchase,
            ammoCost = arrow.Value * ArrowsPerPurchase,
        };
        return item;
    }

    public Item Tool(int id, Model model, int price, [CallerMemberName] string name = "")
    {
        // Held has no Droppable flag, so the model stays out of DroppedModels.
        var item = Define(id, name, model, ItemType.Usable, Held, price, (root, self) => ItemTemplates.Tool(root, self, model));
        (item.additionalType, item.stackable) = (WeaponTypes.Tool, false);
        return item;
    }

    public Item Canteen(int id, Model model, int price, int sips, ItemEffectsData sip, [CallerMemberName] string name = "")
    {
        // Uses Held rather than Eaten, which leaves out RemoveIfEmpty: an empty canteen has to
        // remain so that it can be refilled.
        var item = Define(id, name, model, ItemType.Food, Held | ItemAttribute.Refillable, price, (root, self) =>
            FoodTemplates.Canteen(root, self, model));
        (item.hasUseQuantity, item.usageCountPerItem) = (true, sips);
        return Edible(item, [sip]);
    }

    public Item Food(int id, Model model, int price, List<ItemEffectsData> effects, [CallerMemberName] string name = "") =>
        Edible(Define(id, name, model, ItemType.Food, Eaten, price, (root, self) => FoodTemplates.Food(root, self, model)), effects);

    public Item Drink(int id, Model model, int price, List<ItemEffectsData> effects, [CallerMemberName] string name = "") =>
        Edible(Define(id, name, model, ItemType.Food, Eaten, price, (root, self) => FoodTemplates.Drink(root, self, model)), effects);

    public Item Remedy(int id, Model model, int price, List<ItemEffectsData> effects, [CallerMemberName] string name = "") =>
        Edible(Define(id, name, model, ItemType.Potion, Eaten, price, (root, self) => FoodTemplates.Remedy(root, self, model)), effects);

    public Item Cocktail(int id, Model model, int price, List<ItemEffectsData> effects, [CallerMemberName] string name = "")
    {
        // Drink has already set up the effects and the template, so only type, attributes and
        // rarity are replaced. The attributes are assigned whole, which is why Eaten is repeated.
        var item = Drink(id, model, price, effects, name);
        (item.itemType, item.attributes, item.defaultRarity) = (ItemType.Potion, Eaten | ItemAttribute.IsAnAntidote, RarityType.Rare);
        return item;
    }

    /// <summary>Takes three ids: raw, baked and burned. Only the raw one is for sale.</summary>
    public CookedItems Meat(int firstId, CookedModels models, int price, float hunger, [CallerMemberName] string name = "")
    {
        // The build callbacks capture this variable while it is still null, because each state
        // needs the finished set. No template may be built before the assignment below has
        // completed.
        CookedItems? states = null;
        var third = MathF.Round(hunger / 3, 2);
        // For a price of 10 and a hunger of 0.4, the raw piece costs 10 and restores 0.13 with
        // some poison, the baked one is worth 15 and restores 0.4 plus 0.13 health over 4 seconds,
        // and the burned one is worth 3 and restores 0.13. Multiplying before dividing keeps a
        // price of 5 at 7 when baked.
        states = new CookedItems(
            State(BakeState.Raw, models.Raw, price, [ItemEffects.Hunger(third), ItemEffects.Poison(0.15f)]),
            State(BakeState.Baked, models.Baked, price * 3 / 2, [ItemEffects.Hunger(hunger), ItemEffects.Health(third, seconds: 4)]),
            State(BakeState.Burned, models.Burned, price / 3, [ItemEffects.Hunger(third)]));
        states.Raw.attributes |= ItemAttribute.IsRaw | ItemAttribute.Bakeable;
        // Baked meat stays bakeable so that it can go on to burn; the burned state does not get
        // the flag.
        states.Baked.attributes |= ItemAttribute.Bakeable;
        states.Baked.isBuyable = states.Burned.isBuyable = false;
        return states;

        // Adds the state's number to the first id and puts its name in front, so the ids that
        // follow firstId must be left free.
        Item State(BakeState state, Model model, int worth, List<ItemEffectsData> effects) => Edible(
            Define(firstId + (int)state, $"{state}{name}", model, ItemType.Food, Eaten, worth,
                (root, self) => FoodTemplates.Cookable(root, self, model, models, states!)),
            effects);
    }

    public CookedItems Fish(int firstId, CookedModels models, int price, float hunger, [CallerMemberName] string name = "")
    {
        var states = Meat(firstId, models, price, hunger, name);
        // Meat has already taken the baked and burned states off sale, so after this no state of a
        // fish can be bought.
        states.Raw.With(FishingTackle.LiveFish).isBuyable = false;
        return states;
    }

    /// <summary>
    /// Does not go through Edible: the effect is an instance of T with a strength and a duration,
    /// not a meal with an effects list. The description key ends in _Effect, apart from the item's
    /// own description.
    /// </summary>
    public Item Kit<T>(int id, Model model, int price, float strength, int seconds, [CallerMemberName] string name = "")
        where T : ConsumableItem, new()
    {
        var item = Define(
            id, name, model, ItemType.FoodNotEdible, Eaten, price, (root, self) => FoodTemplates.Remedy(root, self, model));
        item.defaultRarity = RarityType.Rare;
        item.consumableData = new T
        {
            boostStrength = strength,
            durationInSeconds = seconds,
            localizationTitle = item.itemName,
            localizationDescription = $"Item_{name}_Effect",
        };
        return item;
    }

    public Item Improvement(
        int id, Model model, int price, int level, List<(BuffType Type, float Value)> effects, [CallerMemberName] string name = "")
    {
        // Starts as a material and is then narrowed to Carried, so it can be stashed but not
        // dropped, and does not stack.
        var item = Material(id, model, price, RarityType.Common, name);
        (item.itemType, item.attributes, item.stackable, item.levelRequirementPerRarity) = (ItemType.Improvement, Carried, false, [level]);
        // The shop data repeats the item's keys and pictures, so it has to be made after the item.
        // Tiers change every three levels: 0 to 2 give tier 0, and 3 to 5 give tier 1. A negative
        // SlowPercent speeds the player up, so it takes the movement bonus label.
        Improvements.Add(new ImprovementData
        {
            AssetName = name,
            itemId = id,
            itemNameLocalizationKey = item.itemName,
            itemDescriptionLocalizationKey = item.description,
            image = item.image,
            icon = item.icon,
            levelRequirement = level,
            itemTier = (Tier)(level / 3),
            valueInGold = price,
            effects = effects.ConvertAll(effect => new ImprovementEffect
            {
                nameLocalizationKey = effect is (BuffType.SlowPercent, < 0) ? "Bonus_Movement" : $"ImprovementEffect_{effect.Type}",
                type = effect.Type,
                value = effect.Value,
                rarityUpgrades = RarityStrengths,
            }),
        });
        return item;
    }

    /// <summary>A thing of the story, which cannot be traded, stored or lost.</summary>
    public Item Quest(int id, Model model, [CallerMemberName] string name = "")
    {
        // Valuable has already barred buying; the next line bars selling and leaves Grabbable as
        // the only attribute.
        var item = Valuable(id, model, 0, RarityType.Rare, name);
        (item.itemType, item.attributes, item.isSellable) = (ItemType.Quest, ItemAttribute.Grabbable, false);
        return item;
    }

    public Item Hint(int id, Place place, [CallerMemberName] string name = "")
    {
        var item = Quest(id, TreasureModels.TreasureHint, name).With(ItemTemplates.Hint);
        (item.itemType, item.attributes) = (ItemType.TreasureHint, ItemAttribute.Grabbable | ItemAttribute.SettableToSlot);
        // Replaces only the large image with the sketch of the place; icon and resourceIcon keep
        // showing the model.
        item.image = new Sprite(name, () => TreasureSketches.Of(place));
        return item;
    }

    /// <summary>
    /// The meal points back to its item, so this has to run after Define, which also sets the name
    /// and description copied here.
    /// </summary>
    private static Item Edible(Item item, List<ItemEffectsData> effects)
    {
        item.itemEffects = effects;
        item.consumableData = new MealItem { meal = item, localizationTitle = item.itemName, localizationDescription = item.description };
        return item;
    }

    private Item Weapon(int id, string name, Model model, WeaponTypes category, int price, int level, Action<SceneObject, Item> build)
    {
        var item = Define(id, name, model, ItemType.Weapon, Held, price, build);
        (item.additionalType, item.stackable, item.useUpgradePaternPrice) = (category, false, true);
        // A weapon of level 5 needs levels 5, 8, 12 and 17 for its four rarities.
        item.levelRequirementPerRarity = [.. RarityLevels.Select(later => level + later)];
        // The plain icon stands in for the first paint, so the images keep the same order as
        // WeaponPaints.All.
        item.finishedImages = [item.image!, .. WeaponPaints.All.Skip(1).Select(paint => ItemIcons.Of(model, paint.MaterialHighQuality!))];
        // Negated, so a higher level gives a smaller number.
        item.orderIsShop = -level;
        item.iconRenderData.renderIconRotateOffset = item.iconRenderData.modelShopRotateOffset =
            category is WeaponTypes.Melee or WeaponTypes.Bow ? new(0, 90, 0) : new(-10, 90, 0);
        return item;
    }

    /// <summary>
    /// The one place where items are created and registered. Callers change the result afterwards,
    /// so a default altered here reaches every kind that does not override it.
    /// </summary>
    private Item Define(
        int id, string name, Model model, ItemType type, ItemAttribute attributes, int price, Action<SceneObject, Item> build)
    {
        var icon = ItemIcons.Of(model);
        var item = new Item
        {
            AssetName = name,
            itemId = id,
            itemName = $"Item_{name}",
            description = $"Item_{name}_Description",
            image = icon,
            icon = icon,
            resourceIcon = icon,
            itemType = type,
            defaultRarity = RarityType.Common,
            attributes = attributes,
            stackable = true,
            uiOffset = 0.5f,
            levelRequirementPerRarity = [1],
            isBuyable = true,
            isSellable = true,
            price = new Price(price),
            poolMaxCount = 8,
        };
        // Set after construction because the callback captures the item, and so sees the changes
        // callers make before it runs.
        item.itemPrefab = new Template(name, root => build(root, item));
        Items.Add(item);
        // Tests the attributes passed in, so a later change to item.attributes neither adds a
        // model nor removes one.
        if (attributes.HasFlag(ItemAttribute.Droppable))
            DroppedModels.Add(model);
        return item;
    }
}
