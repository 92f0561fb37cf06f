/*
 * Keeps the backpack's materials as single units in two lists, available and selected, and
 * previews what the selected ones would do to the weapon. Setting CurrentItemPointer loads the
 * weapon into levelUpInfo, and has to come before the window is enabled, as OnEnable passes on its
 * rank. A click reported by the materials panel moves one unit between the lists and refreshes the
 * button, the currency notice and the preview. UseSelectedMaterials then pays, raises the level,
 * removes the units from the backpack and rebuilds both lists.
 */
namespace Verdane.Game.Combat;

/// <summary>Raises a weapon's level by feeding it materials, each worth its price in experience.</summary>
public sealed class WeaponLevelUpWindowController : Component
{
    [Wired] internal WeaponListController weaponList;
    [Wired] internal MaterialsPanelController materialsPanelController;
    [Wired] internal WeaponLevelUpInfo levelUpInfo;
    [Wired] internal Image rawImage;
    [Wired] internal ItemsCollection listOfWeapons;

    /// <summary>The confirm button with its price; shown while something is selected.</summary>
    [Wired] internal SceneObject button;
    [Wired] internal SoundSource audioSource;
    [Wired] internal SceneObject currencyInfo;

    private readonly Checkout checkout = new();
    private readonly List<Item> selectedMaterials = [];
    private List<Item> availableMaterials = [];
    /// <summary>
    /// Follows the last OnLevelReachMax report; while it is true, SelectMaterials adds no further
    /// units.
    /// </summary>
    private bool blockMaterials;

    /// <summary>Passes the weapon's rank.</summary>
    public event Action<int>? OnPanelOpen;

    public int CurrentItemPointer
    {
        get;
        set
        {
            field = value;
            if (PlayerSaveController.GetItemByPointer(value) is { } save && listOfWeapons.GetItem(save.Id) is { } item)
                levelUpInfo.SetWeapon(save, item);
        }
    }

    public int ValueOfSelectedMaterials => selectedMaterials.Sum(material => material.Price.value);

    public void SetTexture(Texture texture) => rawImage.Texture = texture;

    public int GetCurrentWeaponLevel() => levelUpInfo.CurrentLevel;

    public void SelectMaterialForNextLevelUp() => SelectMaterials(levelUpInfo.GetExpForNextLevel());

    public void SelectMaterialForMaxLevel() => SelectMaterials(levelUpInfo.GetExpForMaxLevel());

    public async void UseSelectedMaterials()
    {
        var exp = ValueOfSelectedMaterials;
        if (exp == 0 || checkout.IsWaiting)
            return;

        // Control returns to the window while the payment is awaited, so the weapon and the
        // experience are noted here for IsUnchanged to compare with. It is checked once before
        // paying and handed to Pay as well.
        var pointer = CurrentItemPointer;
        bool IsUnchanged() => IsLive && pointer == CurrentItemPointer && exp == ValueOfSelectedMaterials && OwnsSelection();
        if (IsUnchanged() && await checkout.Pay(SpendingType.upgrade, CurrencyType.Basic, levelUpInfo.LevelUpCost(exp), IsUnchanged))
        {
            DailyQuestsController.Current?.QuestProgressUpdate(DailyQuestType.LevelUpWeapon, 1);
            levelUpInfo.LevelUp(exp);
            foreach (var material in selectedMaterials)
                BackpackController.Instance.RemoveItem(material, 1);

            // Has to follow the removal, since it clears the list that the loop walks and reads
            // the backpack anew to fill availableMaterials.
            ResetValueOfSelectedMaterials();
            weaponList.UpdateWeaponDisplay(null);
        }

        audioSource.Play();
    }

    /// <summary>
    /// Subscribed outside the OnEnable and OnDisable pair, so a report from levelUpInfo clears the
    /// selection even while this window is disabled.
    /// </summary>
    protected override void OnCreate() => levelUpInfo.OnDisableLevelUpInfo += ResetSelectedValue;

    protected override void OnEnable()
    {
        levelUpInfo.OnLevelReachMax += BlockUnselectedMaterialsClick;
        materialsPanelController.OnMaterialClick += OnMaterialClick;
        ResetValueOfSelectedMaterials();
        OnPanelOpen?.Invoke(levelUpInfo.CurrentRank);
    }

    protected override void OnDisable()
    {
        levelUpInfo.OnLevelReachMax -= BlockUnselectedMaterialsClick;
        materialsPanelController.OnMaterialClick -= OnMaterialClick;
        blockMaterials = false;
    }

    private static Item GetItemWithId(List<Item> units, int id) => units.First(material => material.itemId == id);

    /// <summary>
    /// Counts units by id, so three selected units of one material need at least three in the
    /// backpack.
    /// </summary>
    private bool OwnsSelection() =>
        selectedMaterials.CountBy(item => item.itemId).All(units => BackpackController.Instance.GetAmountOfItem(units.Key) >= units.Value);

    private void ResetSelectedValue() => selectedMaterials.Clear();

    private void ResetValueOfSelectedMaterials()
    {
        ResetSelectedValue();
        // The selector falls back on the last unit that is enough, which had better be a stone than a diamond.
        availableMaterials =
            [.. BackpackController.Instance.GetOwnedItemsSinglyByType(ItemType.Material).OrderByDescending(item => item.Price.value)];
        materialsPanelController.ShowItemIcons([.. availableMaterials]);
        SetButtonStatus(0);
        currencyInfo.SetActive(false);
        levelUpInfo.ResetSlider();
    }

    private void SelectMaterials(int exp)
    {
        // The selector returns a list of its own, so units can move out of availableMaterials
        // while this loop runs. The flag is read for each unit because a selection may reach the
        // top level midway.
        foreach (var material in WeaponLevelUpMaterialSelector.ChooseMaterialsForLevelUp(availableMaterials, exp))
        {
            if (!blockMaterials)
                materialsPanelController.SelectMaterial(material.itemId);
        }
    }

    private void OnMaterialClick(int id, bool wasSelected)
    {
        var (from, to) = wasSelected ? (selectedMaterials, availableMaterials) : (availableMaterials, selectedMaterials);
        // Units with the same id are interchangeable, so the first match moves. It has to be in
        // the source list, since First throws if nothing matches.
        var material = GetItemWithId(from, id);
        from.Remove(material);
        to.Add(material);

        SetButtonStatus(selectedMaterials.Count);
        SetValueOfSelectedMaterials(ValueOfSelectedMaterials);
    }

    private void SetButtonStatus(int selectedCount) => button.SetActive(selectedCount > 0);

    private void SetValueOfSelectedMaterials(int exp)
    {
        currencyInfo.SetActive(PlayerSaveController.CurrentPlayerSave.CurrencyBasic < levelUpInfo.LevelUpCost(exp));
        levelUpInfo.Preview(exp);
    }

    private void BlockUnselectedMaterialsClick(bool shouldBlock)
    {
        blockMaterials = shouldBlock;
        StartRoutine(UpdateCellsNextFrame());
    }

    // The cell that was just clicked has not flipped its mark yet.
    private IEnumerator<Wait> UpdateCellsNextFrame()
    {
        yield return Wait.Frame;
        // Reads the field and not the argument of the report, so two reports within a frame both
        // end in the latest state.
        materialsPanelController.SetInteractionOnUnselectedButtons(!blockMaterials);
    }
}
