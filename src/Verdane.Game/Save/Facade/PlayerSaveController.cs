/*
 * Reads and changes the current character's items, equipment slots, training, experience and
 * quests, and announces changes through static events. Assigning CurrentPlayerSave makes a
 * character current; the methods then work on the lists of that record, and those that touch it
 * throw while it is null. An item is found by its pointer, and a slot stores that pointer alone,
 * with None for an empty slot. Item and slot changes are written to the record before their event
 * goes out, so a handler can read the result.
 */
using System.Globalization;

namespace Verdane.Game.Save;

/// <summary>The character being played, and the events by which the game learns that it changed.</summary>
public static class PlayerSaveController
{
    /// <summary>The pointer, slot number or item id that stands for none.</summary>
    public const int None = -1;

    /// <summary>
    /// Static events keep a handler, and the object it belongs to, alive until it is removed, so a
    /// scene object has to unsubscribe when it is destroyed, as PlayerSaveCheck does.
    /// </summary>
    public static event Action? PlayerCharacterChanged;
    public static event Action? OnNicknameChangedEvent;
    public static event Action? OnModelTypeChanged;
    public static event Action<TrainingCategory>? OnTrainingLevelIncrease;
    public static event Action<ItemSaveData>? OnNewUsableItem;
    public static event Action<ItemSaveData>? OnRemovedUsableItem;
    /// <summary>
    /// Follows the item's own event when a record is added or removed; changes of level, rank or
    /// slot do not raise it.
    /// </summary>
    public static event Action? OnInventoryChange;
    public static event Action<ItemSaveData>? OnItemUpgrade;

    /// <summary>With the item's pointer and whether it is now equipped.</summary>
    public static event Action<int, bool>? OnImprovementChanged;

    /// <summary>With the slot's number, the pointer it holds and the one it held.</summary>
    public static event Action<int, int, int>? ChangedEquipmentSlot;

    public static event Action<int>? OnSlotUnlocked;
    public static event Action<int>? OnSlotLocked;
    public static event Action<int>? OnLocationUnlocked;
    public static event Action? OnKeyAddEvent;
    public static event Action? OnNotifiedSideActivitiesProgressAdded;

    /// <summary>Null during start-up; code that runs there tests <see cref="HasPlayerCharacterLoaded"/>.</summary>
    public static PlayerCharacterSave CurrentPlayerSave
    {
        get;
        set
        {
            // The field and the backpack flag are set before the event, so a handler sees the new
            // character and a backpack that still has to be loaded. Assigning the same record
            // again, or null, raises the event too.
            field = value;
            Log.Info($"player character changed to {value?.SaveId};{value?.SaveType}");
            BackpackController.IsBackpackLoaded = false;
            PlayerCharacterChanged?.Invoke();
        }
    } = null!;

    public static bool HasPlayerCharacterLoaded => CurrentPlayerSave is not null;

    public static string Nickname => UserSaveManager.CurrentPlayerSaveSlot.Nickname;

    /// <summary>
    /// Set by AddFlatExperience and kept in memory only; a change of character does not reset it.
    /// </summary>
    public static int ExperienceLastGainValue { get; private set; }

    public static bool IsTutorialCompleted => CurrentPlayerSave.TutorialProgress.HasFlag(TutorialProgressionState.EquipPistol);

    /// <summary>
    /// Looked up anew at each use, so it follows a change of character.
    /// </summary>
    private static List<ItemSaveData> Items => CurrentPlayerSave.InventorySave.usableItems;

    private static List<IdToData<int, int>> Slots => CurrentPlayerSave.EquipmentSlots;

    /// <summary>
    /// Holds for each slot the id, not the pointer, of the item last put there, the present one
    /// included. Clearing or locking a slot leaves its entry in place.
    /// </summary>
    private static List<IdToData<int, int>> PreviousItems => CurrentPlayerSave.PreviousItemsInSlots;

    private static ProjectPredefinedData Project => ProjectPredefinedValuesController.Instance.Data;

    /// <summary>Writes the record alone. What the player gains or loses in play goes through the backpack, which tells everybody.</summary>
    public static ItemSaveData AddUsableItem(
        int itemId, int startingUsageCount = 0, RarityType rarity = RarityType.Common, bool isSpecial = false, int amount = 1)
    {
        var item = new ItemSaveData(itemId) { IsSpecial = isSpecial, Rarity = rarity, Amount = amount, IsNew = true };
        Items.Add(item);
        CurrentPlayerSave.AddUseQuantityToUsableItem(itemId, rarity, startingUsageCount);
        // The record and its use count are both in the save by now, so a handler can look them up.
        OnNewUsableItem?.Invoke(item);
        OnInventoryChange?.Invoke();
        return item;
    }

    /// <inheritdoc cref="AddUsableItem"/>
    public static bool RemoveUsableItem(int itemPointer)
    {
        if (GetItemByPointer(itemPointer) is not { } item)
            return false;

        // What it does to the player is known only while the record is there.
        if (IsImprovementEquipped(itemPointer))
            CurrentPlayerSave.ChangeImprovement(itemPointer, equip: false);
        Items.Remove(item);
        // Whoever still holds the record, such as a handler of the events below, can tell from the
        // zero that it is spent.
        item.Amount = 0;
        // This comes after the removal, so a ChangedEquipmentSlot handler gets the old pointer but
        // no longer finds a record for it.
        if (IsItemInEquipmentSlot(itemPointer))
            ClearEquipmentSlot(GetEquipmentSlotNrOfItem(itemPointer));

        // Copies of a gun share their rounds, so selling a spare must not empty the one that is kept.
        if (!HasUsableItem(item.Id, item.Rarity))
            CurrentPlayerSave.ClearUsableItemQuantity(item.Id, item.Rarity);
        OnRemovedUsableItem?.Invoke(item);
        OnInventoryChange?.Invoke();
        return true;
    }

    /// <summary>
    /// Gives the live list, not a copy: adding or removing an item inside a loop over it makes the
    /// loop throw.
    /// </summary>
    public static IReadOnlyList<ItemSaveData> GetAllUsableItems() => Items;

    public static ItemSaveData? GetItemByPointer(int itemPointer) => Items.FindBy(static item => item.Pointer, itemPointer);

    /// <summary>
    /// Ignores rarity: of several copies it gives the one that stands first in the list.
    /// </summary>
    public static ItemSaveData? GetFirstItemSaveDataById(int itemId) => Items.FindBy(static item => item.Id, itemId);

    public static ItemSaveData? GetFirstItemSaveDataById(int itemId, RarityType rarity) =>
        Items.FindBy(static item => (item.Id, item.Rarity), (itemId, rarity));

    public static bool HasUsableItem(int itemId) => GetFirstItemSaveDataById(itemId) is not null;

    public static bool HasUsableItem(int itemId, RarityType rarity) => GetFirstItemSaveDataById(itemId, rarity) is not null;

    public static List<int> GetAllUniqueUsableItemId() => [.. Items.Select(item => item.Id).Distinct()];

    public static List<ItemSaveData> GetAllItemsWithId(int itemId) => Items.FindAll(item => item.Id == itemId);

    public static int GetItemPointer(int itemId, RarityType rarity) => GetFirstItemSaveDataById(itemId, rarity)?.Pointer ?? None;

    /// <summary>
    /// Compares with the first copy only: if two equal items have the pointers 4 and 9, in that
    /// order, 4 gives true and 9 gives false.
    /// </summary>
    public static bool CompareItemWithPointer(int itemId, RarityType rarity, int pointerToCompare) =>
        GetItemPointer(itemId, rarity) == pointerToCompare;

    public static int GetWeaponExp(int itemPointer) => GetItemByPointer(itemPointer)?.Exp ?? 0;

    public static int GetWeaponLevel(int itemPointer) => GetItemByPointer(itemPointer)?.Lvl ?? 0;

    public static void SetWeaponLvl(int itemPointer, int newLvl)
    {
        if (GetItemByPointer(itemPointer) is not { } weapon)
            return;

        // The level is stored as given, without a range check and without touching Exp; the event
        // goes out even if the level is the same.
        weapon.Lvl = newLvl;
        OnItemUpgrade?.Invoke(weapon);
    }

    public static void SetWeaponRank(int itemPointer, int rank, bool resetExp)
    {
        if (GetItemByPointer(itemPointer) is not { } weapon)
            return;

        weapon.Rank = rank;
        if (resetExp)
            weapon.Exp = weapon.Lvl = 0;
        // Raised once, after rank, experience and level are all set, so a handler never sees a new
        // rank beside an old level.
        OnItemUpgrade?.Invoke(weapon);
    }

    public static void TutorialWeaponUnlock(int tutorialWeaponId)
    {
        AddUsableItem(tutorialWeaponId, isSpecial: true);
        GetFirstItemSaveDataById(tutorialWeaponId)?.Rank = 1;
    }

    /// <summary>
    /// Only announces the change; EquippedImprovements is not touched here, so the caller has to
    /// see to that.
    /// </summary>
    public static void OnImprovementEquip(int pointer) => OnImprovementChanged?.Invoke(pointer, true);

    public static void OnImprovementUnequip(int pointer) => OnImprovementChanged?.Invoke(pointer, false);

    public static bool IsImprovementEquipped(int itemPointer) => CurrentPlayerSave.EquippedImprovements.Contains(itemPointer);

    /// <summary>
    /// Counts unlocked slots, empty ones included, since locking a slot removes its entry.
    /// </summary>
    public static int EquipmentSlotCount() => Slots.Count;

    public static List<int> GetEquipmentSlotsNumbers() => Slots.ConvertAll(slot => slot.identificator);

    public static bool HasEquipmentSlot(int slotNr) => FindSlot(Slots, slotNr) is not null;

    public static void UnlockEquipmentSlot(int slotNr)
    {
        // A slot that exists already, or a negative number, changes nothing and raises no event.
        if (!HasEquipmentSlot(slotNr) && AddSlot(slotNr) is not null)
            OnSlotUnlocked?.Invoke(slotNr);
    }

    public static void LockEquipmentSlot(int slotNr)
    {
        if (FindSlot(Slots, slotNr) is { } slot)
        {
            // Clearing comes before the removal, because SetItemToEquipmentSlot ignores a clear
            // for a slot that is not there, and ChangedEquipmentSlot would then not report the
            // item taken out.
            ClearEquipmentSlot(slotNr);
            Slots.Remove(slot);
        }

        OnSlotLocked?.Invoke(slotNr);
    }

    /// <summary>
    /// None means either an empty slot or a locked one; HasEquipmentSlot tells them apart.
    /// </summary>
    public static int GetPointerFromEquipmentSlot(int slotNr) => FindSlot(Slots, slotNr)?.data ?? None;

    public static ItemSaveData? GetItemFromEquipmentSlot(int slotNr) => GetItemByPointer(GetPointerFromEquipmentSlot(slotNr));

    public static List<ItemSaveData> GetAllItemsInEquipmentSlots() => Items.FindAll(item => IsItemInEquipmentSlot(item.Pointer));

    public static bool IsItemInEquipmentSlot(int pointer) => GetEquipmentSlotNrOfItem(pointer) != None;

    /// <summary>
    /// Pass a real pointer: empty slots hold None, so asking for None gives the number of the first
    /// empty slot.
    /// </summary>
    public static int GetEquipmentSlotNrOfItem(int pointer) => Slots.FindBy(static slot => slot.data, pointer)?.identificator ?? None;

    public static void ClearEquipmentSlot(int slotNr) => SetItemToEquipmentSlot(slotNr, None);

    /// <summary>Leaves the item in any other slot that holds it; <see cref="TrySetItemToEquipmentSlot"/> does not.</summary>
    public static void SetItemToEquipmentSlot(int slotNr, int itemPointer)
    {
        // Without this test, clearing a locked slot would add it through AddSlot below. A real
        // pointer does add a missing slot, but without raising OnSlotUnlocked.
        if (itemPointer < 0 && !HasEquipmentSlot(slotNr))
        {
            Log.Info("No EquipmentSlot to clear.");
            return;
        }

        // Null is left only for a negative slot number, which AddSlot has logged.
        if ((FindSlot(Slots, slotNr) ?? AddSlot(slotNr)) is not { } slot)
            return;

        var previous = slot.data;
        slot.data = itemPointer;
        // Clearing finds no item, so the slot keeps the id of what it last held.
        if (GetItemByPointer(itemPointer) is { } item)
            SetPreviousItemToSlot(slotNr, item.Id);
        ChangedEquipmentSlot?.Invoke(slotNr, itemPointer, previous);
    }

    /// <summary>An item that is in a slot already trades places with what the slot holds.</summary>
    public static void TrySetItemToEquipmentSlot(int slotNr, int itemPointer)
    {
        // If slot 0 holds pointer 5 and slot 1 holds 8, putting 8 into slot 0 first writes 5 to
        // slot 1 and then 8 to slot 0. The events are (1, 5, 8) and (0, 8, 5), and during the
        // first one pointer 5 is in both slots. The test for a negative pointer keeps None from
        // matching an empty slot.
        if (itemPointer >= 0 && GetEquipmentSlotNrOfItem(itemPointer) is >= 0 and var other)
        {
            var previousHere = GetIdFromPreviousItemInSlot(slotNr);
            SetItemToEquipmentSlot(other, GetPointerFromEquipmentSlot(slotNr));
            // The remembered id moves along with the content. This matters when the target slot
            // was empty: clearing the other slot would leave it remembering the item that has just
            // moved away.
            SetPreviousItemToSlot(other, previousHere);
        }

        SetItemToEquipmentSlot(slotNr, itemPointer);
    }

    public static int GetIdFromPreviousItemInSlot(int slotNr) => FindSlot(PreviousItems, slotNr)?.data ?? None;

    public static void SetPreviousItemToSlot(int slotNr, int itemId) =>
        PreviousItems.FindOrAdd(slot => slot.identificator == slotNr, () => new(slotNr, itemId)).data = itemId;

    /// <summary>
    /// Several slots can remember the same id; the first entry in the list wins.
    /// </summary>
    public static int GetPreviousEquipmentSlotNrOfItem(int itemId) =>
        PreviousItems.FindBy(static slot => slot.data, itemId)?.identificator ?? None;

    public static void IncreaseTrainingLevel(TrainingCategory category)
    {
        // The category serves as an index into TrainingLevels, so an undefined value must stop
        // here.
        if (!Enum.IsDefined(category))
        {
            Log.Error("Incorrect training access!");
            return;
        }

        // The increment comes first, so analytics gets the level just reached: going from 2 to 3
        // reports 3.
        var level = ++CurrentPlayerSave.TrainingLevels[(int)category];
        OnTrainingLevelIncrease?.Invoke(category);
        AnalyticsController.TrainingClaim(((int)category).ToString(CultureInfo.InvariantCulture), level);
    }

    /// <summary>Adds experience with the running experience bonus.</summary>
    public static void AddExperience(int amount) =>
        AddFlatExperience((int)((PlayerBonusesController.Current?.BonusMultiplier(BonusType.Exp) ?? 1) * amount));

    /// <summary>
    /// Takes the amount as final. AddExperience comes through here after its bonus, with the
    /// fraction cut off: 5 at a multiplier of 1.5 is 7.5 and arrives as 7.
    /// </summary>
    public static void AddFlatExperience(int amount)
    {
        ExperienceLastGainValue = amount;
        CurrentPlayerSave.Experience += amount;
    }

    public static bool CanBuyByGems() => CurrentPlayerSave.Level >= Project.minimumLevelToBuyByGems;

    public static bool IsDailyQuestsAvailable() => CurrentPlayerSave.Level >= Project.minimumLevelToDailyQuests;

    public static bool HaveAnyCar() => CurrentPlayerSave.OwnedCars.ListCount > 0;

    /// <summary>
    /// Stored as ticks of the simulated server time, the same clock that CanShowRespawnAds reads,
    /// so the two can be compared.
    /// </summary>
    public static void SetTimeForNextRespawnAds() => CurrentPlayerSave.TimeForNextRespawnAds =
        (CloudDatabase.Instance.GetSimulatedServerDateTime() + RemoteConfigController.Instance.GetTimeBetweenRespawnAds()).Ticks;

    public static bool CanShowRespawnAds() =>
        CurrentPlayerSave.TimeForNextRespawnAds < CloudDatabase.Instance.GetSimulatedServerDateTime().Ticks;

    /// <summary>
    /// Keeps the item's id and amount in place of the asset itself.
    /// </summary>
    public static void SetMerchantItems(MerchantShopLocation location, List<AmountToAsset<Item>> items) =>
        CurrentPlayerSave.SetMerchantSave(location, items.ConvertAll(entry => new AmountToObject<int>(entry.obj.itemId, entry.amount)));

    public static void OnKeyAdd() => OnKeyAddEvent?.Invoke();

    /// <summary>
    /// Does not test whether the quest was active or its steps were done; the caller decides that.
    /// </summary>
    public static void CompleteQuest(StoryQuest storyQuest)
    {
        CurrentPlayerSave.AddCompletedQuest(storyQuest.Id);
        CurrentPlayerSave.RemoveQuestProgress(storyQuest.Id);
        CurrentPlayerSave.RemoveActiveQuest(storyQuest.Id);
    }

    /// <summary>Whether each step is done; empty for a quest that is not in progress.</summary>
    public static List<bool> GetQuestStepsState(StoryQuest storyQuest) => CurrentPlayerSave.GetQuestInProgress(storyQuest.Id) is { } quest
        ? [.. quest.QuestStepProgress.Zip(storyQuest.questSteps, (counter, info) => counter.Progress >= info.Step.progressToComplete)]
        : [];

    public static bool IsQuestInProgress(StoryQuest storyQuest) => CurrentPlayerSave.GetQuestInProgress(storyQuest.Id) is not null;

    public static void AddCompletedSideActivitySpot(SideActivitySpotData spot) => CurrentPlayerSave.AddCompletedSideActivitySpot(spot);

    public static bool HasCompletedSideActivitySpot(int spotId) => CurrentPlayerSave.HasCompletedSideActivitySpot(spotId);

    public static void AddNotifiedSideActivitiesProgress(int id)
    {
        OnNotifiedSideActivitiesProgressAdded?.Invoke();
        CurrentPlayerSave.NotifiedSideActivitiesProgress.Add(id);
    }

    /// <summary>
    /// Reaching the target exactly is enough: with a targetCount of 10, a stat of 10 gives true
    /// until the quest's Id is among the notified ones.
    /// </summary>
    public static bool HasUnclaimedNotification(SideActivityQuest sideActivityQuest) =>
        CurrentPlayerSave.Stats[sideActivityQuest.sideActivityType] >= sideActivityQuest.targetCount
        && !CurrentPlayerSave.NotifiedSideActivitiesProgress.Contains(sideActivityQuest.Id);

    /// <summary>
    /// C# lets only the declaring class raise an event, so other classes of the assembly need this
    /// method and the two below.
    /// </summary>
    internal static void RaiseNicknameChanged() => OnNicknameChangedEvent?.Invoke();

    internal static void RaiseModelTypeChanged() => OnModelTypeChanged?.Invoke();

    internal static void RaiseLocationUnlocked(int locationId) => OnLocationUnlocked?.Invoke(locationId);

    /// <summary>
    /// Searches by number because that is not the list index: once slot 1 of 0, 1 and 2 is locked,
    /// slot 2 stands at index 1.
    /// </summary>
    private static IdToData<int, int>? FindSlot(List<IdToData<int, int>> slots, int slotNr) =>
        slots.FindBy(static slot => slot.identificator, slotNr);

    /// <summary>
    /// Callers look for the slot first, since a duplicate would be hidden behind the first match.
    /// Zero is a valid number, and a new slot starts empty.
    /// </summary>
    private static IdToData<int, int>? AddSlot(int slotNr)
    {
        if (slotNr < 0)
        {
            Log.Error($"EquipmentSlotNr must be positive {slotNr}");
            return null;
        }

        Slots.Add(new IdToData<int, int>(slotNr, None));
        return Slots[^1];
    }
}
