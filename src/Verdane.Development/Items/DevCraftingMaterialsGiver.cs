/*
 * Turns choices in drop-downs into items in the backpack. OnCreate fills the drop-downs from the
 * item and recipe collections and keeps the matching lists, and a command then finds its item by
 * the chosen index alone. Lists and options must therefore keep the same order. Additions go
 * through Add, which passes over the backpack's limit, and Give wraps it for whole lists with a
 * single report.
 */
namespace Verdane.Development;

/// <summary>Puts any item into the backpack, however full it is.</summary>
public sealed class DevCraftingMaterialsGiver : Component
{
    private const int NamesReported = 4;

    internal int maxMaterialsToAddOnClick = 10;
    [Wired] internal MultiOptionsSwitch materialsCountSwitch;
    [Wired] internal DropDown materialsDropdown;
    [Wired] internal DropDown recipesDropdown;
    [Wired] internal DropDown itemsTypeDropdown;
    [Wired] internal DropDown itemsDropdown;
    [Wired] internal ItemsCollection listOfItems;
    [Wired] internal RecipesList recipesList;
    [Wired] internal GameModeDependant<MultipleRewardGiver> itemsForNewAccount;

    private List<Item> materials = [];
    private List<Item> itemsOfType = [];

    /// <summary>
    /// The index can serve as the amount because OnCreate adds option n with the label n.
    /// </summary>
    private int Count => materialsCountSwitch.SelectedOptionIndex;

    /// <summary>
    /// GetValues and GetNames list an enum in the same order, so the index of a name finds its
    /// value.
    /// </summary>
    private ItemType ChosenType => Enum.GetValues<ItemType>()[itemsTypeDropdown.Index];

    public void AddCraftingMaterial() => Give([materials[materialsDropdown.Index]]);

    /// <summary>Gives what the recipe needs, not what it makes.</summary>
    public void AddCraftingRecipes()
    {
        // An ingredient that is not in materials is skipped. One with a quantity of 3 gives 6 when
        // Count is 2.
        var ingredients = recipesList.GetAllRecipes()[recipesDropdown.Index].GetIngredients(RecipeType.Normal);
        foreach (var ingredient in ingredients.Where(ingredient => materials.Contains(ingredient.Item)))
            Add(ingredient.Item, ingredient.Quantity * Count);
        DevReport.Say($"You have what {Count} × {recipesDropdown.Text} takes.");
    }

    public void CreateItems()
    {
        // List and options are replaced together, or AddItems would pick from the wrong kind.
        itemsOfType = listOfItems.GetItemsByType(ChosenType);
        itemsDropdown.SetOptions(itemsOfType.Select(item => item.GetName()));
    }

    public void AddItems() => Give([itemsOfType[itemsDropdown.Index]]);

    public void AddAllItemsOfType() => Give(itemsOfType);

    public void AddAllThrowables() => Give(Ammunition(isThrown: true));

    public void AddEveryPVPBullet() => Give(Ammunition(isThrown: false));

    public void AddEveryPVPAmmoBox()
    {
        var ammunition = Ammunition(isThrown: false);
        // One box is MaxAmountToDrop, so an item with 20 gives 60 when Count is 3.
        ammunition.ForEach(item => Add(item, item.MaxAmountToDrop * Count));
        DevReport.Say($"{Count} boxes each of {ammunition.Count} kinds of ammunition.");
    }

    public void GiveMeDefaultItems()
    {
        itemsForNewAccount.CharacterValue?.GiveRewards();
        DevReport.Say("You have what a new character starts with.");
    }

    /// <summary>Drops each stack as one.</summary>
    public void DropAllItems()
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } player)
            return;

        var backpack = BackpackController.Instance;
        // Distinct keeps an item with several records from being dropped more than once, as the
        // amount is asked for by its id. ToList ends the query before dropping changes the
        // backpack.
        var droppable = backpack.GetOwnedItems(static item => item.Has(ItemAttribute.Droppable))
            .Select(owned => owned.itemData).Distinct().ToList();
        foreach (var item in droppable)
            player.Inventory.DropItem(item, backpack.GetAmountOfItem(item.Id));
        DevReport.Say($"{droppable.Count} kinds of things lie at your feet.");
    }

    protected override void OnCreate()
    {
        materialsCountSwitch.localizeValues = false;
        for (var count = 0; count < maxMaterialsToAddOnClick; count++)
            materialsCountSwitch.AddOption(count, $"{count}");
        // At 0 the commands would add nothing, so the switch starts at 1.
        materialsCountSwitch.SetValue(1);

        materials = listOfItems.GetItemsByType(ItemType.Material);
        materialsDropdown.SetOptions(materials.Select(item => item.GetName()));
        recipesDropdown.SetOptions(recipesList.GetAllRecipes().Select(recipe => recipe.GetName()));
        itemsTypeDropdown.SetOptions(Enum.GetNames<ItemType>());
        itemsTypeDropdown.Changed.Add(_ => CreateItems());
        // Fills the item list for the kind selected at the start, without waiting for a change.
        CreateItems();
    }

    private static void Add(Item item, int amount)
    {
        // A treasure hint is noted in the save only once the backpack has taken the item.
        if (!BackpackController.Instance.AddItem(item, amount, RewardModifiers.IgnoreLimit))
            return;

        if (item.Type == ItemType.TreasureHint)
            PlayerSaveController.CurrentPlayerSave.AddTreasureHuntHint(item.Id);
    }

    /// <summary>
    /// The comparison runs from left to right: the test for Throwable gives a bool, which must
    /// equal isThrown. So false picks all other ammunition.
    /// </summary>
    private List<Item> Ammunition(bool isThrown) => listOfItems.GetItemsByType(ItemType.Ammo)
        .FindAll(item => item.AdditionalType == WeaponTypes.Throwable == isThrown);

    private void Give(List<Item> items)
    {
        items.ForEach(item => Add(item, Count));
        var names = string.Join(", ", items.Take(NamesReported).Select(item => item.GetName()));
        // Six items give four names and "and 2 more".
        var more = items.Count > NamesReported ? $" and {items.Count - NamesReported} more" : "";
        DevReport.Say($"+{Count} {names}{more}.");
    }
}
