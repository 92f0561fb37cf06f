namespace Verdane.Scenarios;

/// <summary>One kind of thing that a survivor can own.</summary>
internal readonly record struct Holding(string Kind, int Id = 0, RarityType Rarity = default)
{
    public static readonly Holding Gems = new("gems");
    public static readonly Holding Levels = new("levels");
    public static readonly Holding DailyGifts = new("daily gifts");

    private const string Item = "item";
    private const string Uses = "uses of item";

    private static readonly PlayerSkillType[] Skills = Enum.GetValues<PlayerSkillType>();

    /// <summary>What can be spent, and so must not be had twice. The rest comes by itself on arrival, as a quest does.</summary>
    public bool IsGoods => IsPay || Kind is "keys" or Item or Uses;

    public bool IsPay => Kind is "gold" or "gems" or "experience";

    /// <summary>One of it may just be on its way to the mouth, or leave the barrel or the string.</summary>
    public bool CanBeInUse =>
        Kind == Uses || (Kind == Item && GameItems.Catalogue.GetItem(Id) is { Type: ItemType.Ammo } or { ConsumableData: not null });

    /// <summary>How much the record holds of everything.</summary>
    public static Dictionary<Holding, int> In(PlayerCharacterSave record)
    {
        var held = new Dictionary<Holding, int>();
        Add("gold", record.CurrencyBasic);
        Add(Gems.Kind, record.CurrencyPremium);

        // The dead may buy their way back, which is a loss with a cause.
        Add(Gems.Kind, record.CurrencySpent.Where(total => total.SpendingType == SpendingType.respawn).Sum(total => total.Amount));
        Add("keys", record.LootboxKeys);
        Add(DailyGifts.Kind, record.DailyRewardProgress);
        Add(Levels.Kind, record.Level);
        Add("experience", record.Experience + Enumerable.Range(1, record.Level - 1).Sum(LevelFunction.GetExpForLevel));
        Add("skill points", record.Skills.AvailablePoints + record.Skills.MaxHp + record.Skills.HpRegen + record.Skills.MovementSpeed);
        foreach (var skill in Skills)
            Add("tiers of skill", record.Skills[skill], (int)skill);
        foreach (var (category, level) in record.TrainingLevels.Index())
            Add("levels of training", level, category);
        foreach (var item in record.InventorySave.usableItems)
        {
            Add(Item, item.Amount, item.Id, item.Rarity);
            Add("upgrades of item", item.Lvl + item.Rank, item.Id, item.Rarity);
        }

        foreach (var item in record.PlayerStash.usableItems)
            Add("stashed item", item.Amount, item.Id, item.Rarity);
        foreach (var uses in record.UsableItemUseQuantity)
            Add(Uses, uses.amount, uses.id, uses.rarityType);
        foreach (var quest in record.CompletedQuests)
            Add("completed quest", 1, quest);

        // Errands take stock on arrival.
        foreach (var quest in record.GetStoryQuestsInProgress())
            Add("steps of quest", 1 + quest.QuestStepProgress.Sum(step => step.Progress), quest.QuestId);
        foreach (var recipe in record.NotifiedRecipesID)
            Add("recipe", 1, recipe);
        foreach (var sketch in record.ActiveTreasureHuntHints)
            Add("treasure sketch", 1, sketch);
        foreach (var location in record.UnlockedLocations)
            Add("location", 1, location);
        return held;

        void Add(string kind, int amount, int id = 0, RarityType rarity = default)
        {
            var holding = new Holding(kind, id, rarity);
            held[holding] = held.GetValueOrDefault(holding) + amount;
        }
    }

    public bool IsItem(int id) => (Kind, Id) == (Item, id);

    public override string ToString() =>
        Kind.EndsWith(Item, StringComparison.Ordinal) ? $"{Kind} {GameItems.Catalogue.GetItem(Id)?.AssetName}" : Id == 0 ? Kind : $"{Kind} {Id}";
}
