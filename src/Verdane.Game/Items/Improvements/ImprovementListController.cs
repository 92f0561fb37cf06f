/*
 * Lists the improvement records a character owns, details the selected one, and equips, unequips
 * or sells it. Enabling the component rebuilds the rows from the catalogue and the save, reloads
 * the scrolling list, whose cells are filled by SetCell, and selects the first row. Each selection
 * passes through ChangeDisplayedRarity, which stores it in current and redraws slots, totals,
 * cells and buttons. What is equipped is not kept here but read from the save each time, so the
 * handlers change the save first and redraw afterwards.
 */
namespace Verdane.Game.Items;

/// <summary>The character's improvements. Two can be equipped, but never two of a kind.</summary>
public sealed class ImprovementListController : Component, IListSource
{
    public const int MaxNumberOfEquippedImprovements = 2;

    private const int PercentMultiplier = 100;

    internal List<Image> improvementsSlotsIcons = [];
    internal List<RarityColorChanger> playerImprovementsRarityIndicators = [];
    internal SceneObject? avatarDisplayParent;
    [Wired] internal Label playerStatsDescription;
    internal string improvementCategoryLocalizationString = "";
    internal string cantEquipTitleKey = "";
    internal string cantEquipMessageKey = "";
    internal string requiredLevelKey = "RequiredLevel";
    [Wired] internal SceneObject equipButton;
    [Wired] internal SceneObject unequipButton;
    [Wired] internal SceneObject lockedEquipButton;
    [Wired] internal Label insufficientLevelEquipText;
    [Wired] internal RarityColorChanger displayedImprovementRarityIndicator;

    /// <summary>The whole detail area with its buttons; hidden while nothing is selected.</summary>
    [Wired] internal SceneObject rarityView;
    [Wired] internal Label improvementName;
    [Wired] internal Image cellIcon;
    [Wired] internal Label improvementStatsDescription;
    [Wired] internal Label improvementLoreDescription;
    internal Color improvementStatValueColor = Color.White;
    [Wired] internal ListOfImprovements allBuffs;
    [Wired] internal ImprovementsList listOfImprovements;
    [Wired] internal CurrencyBasicGiver currencyGiver;
    [Wired] internal RecyclingList improvementsScrollsRect;
    [Wired] internal PricesContainer priceContainer;

    private List<Owned> owned = [];
    private Owned? current;

    /// <summary>Passes the id of the improvement that was to be equipped or unequipped.</summary>
    public event Action<int>? OnEquippedTextChange;

    private static PlayerCharacterSave Save => PlayerSaveController.CurrentPlayerSave;

    /// <summary>
    /// Keeps the save's order, so an index here is also a slot number. A pointer without a row in
    /// owned drops out.
    /// </summary>
    private List<Owned> Equipped => [.. Save.GetEquippedImprovements().SelectMany(pointer => owned.Where(row => row.Pointer == pointer))];

    public int GetItemCount() => owned.Count;

    public void SetCell(IListCell cell, int index)
    {
        var panel = (ImprovementDisplayPanel)cell;
        panel.Init(owned[index].Data, index, owned[index].Rarity);
        ShowState(panel);
        SubscribeDisplayPanels(panel);
    }

    public void EquipImprovement()
    {
        if (current is not { } chosen)
            return;

        var equipped = Equipped;
        // The type of the first effect decides the kind, so an improvement needs at least one
        // effect. One of the same kind is swapped out even when both slots are taken.
        if (equipped.Find(other => other.Data.effects[0].type == chosen.Data.effects[0].type) is { } sameKind)
            Save.SwapEquippedImprovements(sameKind.Pointer, chosen.Pointer);
        else if (equipped.Count < MaxNumberOfEquippedImprovements)
            Save.ChangeImprovement(chosen.Pointer, true);

        // Reads the save again to judge the outcome: with two others of different kinds equipped,
        // neither branch above ran, and the popup appears.
        if (Equipped.Contains(chosen))
            ButtonSoundController.Current?.PlayEquipSound(ItemType.Improvement);
        else
            PopupWindowsManager.Instance.ShowPopup(new MessageWindowData(cantEquipTitleKey, cantEquipMessageKey, PopupResult.Ok));

        ChangeDisplayedRarity(chosen);
        OnEquippedTextChange?.Invoke(chosen.Data.Id);
    }

    public void UnequipImprovement()
    {
        if (current is not { } chosen || !Equipped.Contains(chosen))
            return;

        Save.ChangeImprovement(chosen.Pointer, false);
        ChangeDisplayedRarity(chosen);
        OnEquippedTextChange?.Invoke(chosen.Data.Id);
    }

    public void EquippedImprovementButtonClick(int slot)
    {
        // A click on an empty slot finds null and leaves the selection alone.
        if (Equipped.ElementAtOrDefault(slot) is { } chosen)
            ChangeDisplayedRarity(chosen);
    }

    public void ShowSellImprovementPopup()
    {
        if (current?.Data is not { } data)
            return;

        var category = LocalizationController.Text(improvementCategoryLocalizationString);
        PopupWindowsManager.Instance.ShowPopup(new SellWindowData(data.GetName(), CalculateRefundedGold(data), category),
            CallBackSellImprovement);
    }

    /// <summary>
    /// The cast drops the fraction: a multiplier of 0.5 on a value of 25 gives 12.
    /// </summary>
    public int CalculateRefundedGold(ImprovementData improvement) => (int)(priceContainer.SellLossMultiplier * improvement.valueInGold);

    protected override void OnEnable()
    {
        avatarDisplayParent?.SetActive(true);
        ReloadImprovementData();
    }

    private void ReloadImprovementData()
    {
        // One row for each owned record, in catalogue order, so two copies of an improvement get
        // two rows with different pointers.
        owned =
        [
            .. from data in listOfImprovements.items
               from record in PlayerSaveController.GetAllItemsWithId(data.Id)
               select new Owned(record.Pointer, record.Rarity, data),
        ];
        improvementsScrollsRect.Reload();
        // Has to follow the new list, as it looks the row up there. Without rows it selects null,
        // which hides the details.
        SelectRow(0);
    }

    private void SubscribeDisplayPanels(ImprovementDisplayPanel panel)
    {
        // SetCell can run again for the same panel, and removing the handler first keeps one click
        // from selecting twice. Removing one that is not there does nothing.
        panel.OnButtonPressedEvent -= SelectRow;
        panel.OnButtonPressedEvent += SelectRow;
    }

    private void SelectRow(int row) => ChangeDisplayedRarity(owned.ElementAtOrDefault(row));

    private void ChangeDisplayedRarity(Owned? chosen)
    {
        // Comes before the redraw, because ShowState compares each row with current.
        current = chosen;
        UpdateImprovementsCells();
        ChangePlayerStatsDescription();
        foreach (var panel in improvementsScrollsRect.Cells.OfType<ImprovementDisplayPanel>())
            ShowState(panel);

        rarityView.SetActive(chosen is not null);
        if (chosen is null)
            return;

        cellIcon.Sprite = chosen.Data.GetIcon();
        displayedImprovementRarityIndicator.SetRarity(chosen.Rarity);
        improvementName.Text = chosen.Data.GetName();
        improvementStatsDescription.Text = GetDescriptionText(chosen);
        improvementLoreDescription.Text = chosen.Data.GetLoreDescription();
        insufficientLevelEquipText.Text = LocalizationController.Text(requiredLevelKey, chosen.Data.levelRequirement);

        // A level equal to the requirement is enough. Exactly one of the three buttons ends up
        // active.
        var isLocked = Save.Level < chosen.Data.levelRequirement;
        lockedEquipButton.SetActive(isLocked);
        unequipButton.SetActive(!isLocked && Equipped.Contains(chosen));
        equipButton.SetActive(!isLocked && !Equipped.Contains(chosen));
    }

    private void ShowState(ImprovementDisplayPanel panel)
    {
        var row = owned.ElementAtOrDefault(panel.DataIndex);
        panel.SetSelected(row == current);
        panel.SetEquipped(row is not null && Equipped.Contains(row));
    }

    private void ChangePlayerStatsDescription() => playerStatsDescription.Text = string.Concat(Equipped.Select(GetDescriptionText));

    private void UpdateImprovementsCells()
    {
        var equipped = Equipped;
        foreach (var (slot, icon) in improvementsSlotsIcons.Index())
        {
            var held = equipped.ElementAtOrDefault(slot);
            icon.Sprite = held?.Data.GetIcon();
            // Runs parallel to the icons, so it needs an indicator for each of them. An empty slot
            // loses its picture and falls back to Common.
            playerImprovementsRarityIndicators[slot].SetRarity(held?.Rarity ?? RarityType.Common);
        }
    }

    private string GetDescriptionText(Owned improvement) => string.Concat(improvement.Data.effects.Select(effect =>
    {
        var isPercent = allBuffs.GetBuffLogic(effect.type)?.DisplayValueType == DisplayValueType.Percent;
        // A base value of 0.05 with a rarity factor of 1.5 gives 0.075, shown as 7.5% for a
        // percent effect.
        var exact = improvement.Data.GetEffectValue(effect, improvement.Rarity) * (isPercent ? PercentMultiplier : 1);
        // Drops the sign, since the text below puts a plus before the number.
        var value = MathF.Abs(MathF.Round(exact, 2)).ToString(LocalizationController.Numbers);
        var name = LocalizationController.Text(effect.nameLocalizationKey);
        return $"+ <color=#{improvementStatValueColor.HexRgb}>{value}{(isPercent ? "%" : "")}</color> {name} \n";
    }));

    private void CallBackSellImprovement(PopupResult result)
    {
        if (result == PopupResult.Accept && current is { } sold)
            SellImprovement(sold);
    }

    private void SellImprovement(Owned sold)
    {
        // Must come before the removal: ImprovementController finds the effects to take off by
        // looking up the record behind the pointer.
        UnequipImprovement();
        // Gold is paid only if the backpack reports the removal. The amount comes from the
        // catalogue data, so it does not need the record any more.
        if (BackpackController.Instance.RemoveItem(PlayerSaveController.GetItemByPointer(sold.Pointer)))
            currencyGiver.GiveCustomReward(CalculateRefundedGold(sold.Data));

        ReloadImprovementData();
    }

    /// <summary>
    /// Compared by value, which is how Contains and the selection check match rows; the pointer
    /// tells equal copies apart.
    /// </summary>
    private sealed record Owned(int Pointer, RarityType Rarity, ImprovementData Data);
}
