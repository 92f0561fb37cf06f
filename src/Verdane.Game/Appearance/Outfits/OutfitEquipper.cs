/*
 * Switches outfit meshes and body parts, lists what is worn and, when asked to, records it in a
 * save slot. Initialize registers the meshes and finds the defaults, so EquipOutfit and
 * EquipAllOutfitsFromSave call it before they change anything. EquipOutfit looks the id up in the
 * catalogue and goes through PutOn or TakeOff, which update the list and swap the slot's default
 * in or out. Both switch meshes through ActivateOutfit, which then settles the body parts. A null
 * slotToWrite leaves the save alone.
 */
namespace Verdane.Game.Appearance;

/// <summary>Dresses one body: at most one outfit in each slot, and the slot's default when there is no other.</summary>
public sealed class OutfitEquipper : Component
{
    /// <summary>A menu's body dresses itself from the save; a player's starts hidden and is dressed over the network.</summary>
    internal bool isMenuModel = true;
    [Wired] internal CharacterModel characterModel;
    [Wired] internal OutfitsListForModelsController outfitsListForModelsController;
    internal List<OverrideModelToOutfitType> overrideModelsToOutfitTypes = [];

    /// <summary>
    /// In the order in which the children are found, which is also the order in which outfits are
    /// put on from a save.
    /// </summary>
    private readonly OrderedDictionary<int, OutfitObject> outfitsById = [];
    private readonly Dictionary<OutfitType, Outfit> defaults = [];
    /// <summary>
    /// Filled only when an outfit is put on with a slot to write to, so a default that merely fills
    /// an empty place is missing here.
    /// </summary>
    private readonly Dictionary<OutfitType, Outfit> equippedOutfitsInSave = [];
    private readonly List<Outfit> equipped = [];
    private bool isInitialized;

    public event Action<int>? OnEquipOutfit;

    public event Action<int>? OnUnequipOutfit;

    public OutfitsList OutfitsList => outfitsListForModelsController.GetOutfitList(ModelType);

    public IReadOnlyDictionary<int, OutfitObject> OutfitsById => outfitsById;

    /// <summary>In the order in which they were put on.</summary>
    public IEnumerable<int> EquippedOutfitsId => equipped.Select(outfit => outfit.Id);

    private PlayerModelType ModelType => characterModel.PlayerModelType;

    public static OutfitType GetOutfitType(StyleCategory category) => category switch
    {
        StyleCategory.Beard => OutfitType.beard,
        StyleCategory.Moustache => OutfitType.moustache,
        StyleCategory.Goatee => OutfitType.goatee,
        StyleCategory.Sideburn => OutfitType.sideburns,
        _ => OutfitType.hair,
    };

    public bool EquipOutfitAndSave(int id, bool equip, int saveSlotIndex = SaveSlots.Current) =>
        EquipOutfit(id, equip, saveOutfit: true, saveSlotIndex);

    public bool EquipOutfitWithoutSave(int id, bool equip, int saveSlotIndex = SaveSlots.Current) =>
        EquipOutfit(id, equip, saveOutfit: false, saveSlotIndex);

    /// <summary>False when this body has no such outfit.</summary>
    public bool EquipOutfit(int id, bool equip, bool saveOutfit, int saveSlotIndex = SaveSlots.Current)
    {
        Initialize();
        if (OutfitsList.GetOutfit(id) is not { } outfit)
            return false;

        // Also null when saving was asked for but there is no user save; the outfit is then worn
        // and nothing is recorded.
        var slotToWrite = saveOutfit ? SaveSlots.Find(saveSlotIndex) : null;
        if (equip)
            PutOn(outfit, slotToWrite);
        else
            TakeOff(outfit, slotToWrite);

        return true;
    }

    public void EquipAllOutfitsFromSave(int slotIndex = SaveSlots.Current)
    {
        Initialize();
        // Undressing must not reach the slot, or the outfits to be read from it below could be
        // gone.
        while (equipped.Count > 0)
            TakeOff(equipped[0], slotToWrite: null);

        equippedOutfitsInSave.Clear();
        var slot = SaveSlots.Find(slotIndex);
        foreach (var id in outfitsById.Keys)
        {
            // Saving back to the same slot also fills equippedOutfitsInSave, which the loop over
            // the defaults relies on.
            if (slot?.IsOutfitEquipped(id, ModelType) == true)
                EquipOutfitAndSave(id, true, slotIndex);
        }

        foreach (var (type, outfit) in defaults)
        {
            if (IsOutfitEquippedInSave(type))
                continue;

            ActivateOutfit(outfit, true);
            AddOutfitToEquippedIdsList(outfit);
        }
    }

    /// <summary>Only switches the slot's meshes: body parts and the list of what is worn stay as they are.</summary>
    public void EquipOutfitTypeFromSave(OutfitType type)
    {
        if (equippedOutfitsInSave.TryGetValue(type, out var saved))
            ObjectOf(saved)?.EquipOutfit(true);

        // A saved outfit that is itself the default was shown just above, and would be hidden here
        // without the second check.
        if (defaults.TryGetValue(type, out var fallback) && fallback != saved)
            ObjectOf(fallback)?.EquipOutfit(saved is null);
    }

    public bool IsOutfitEquippedInSave(OutfitType type) => equippedOutfitsInSave.ContainsKey(type);

    /// <summary>
    /// Asks the slot being played, whereas IsOutfitEquippedInSave goes by what this equipper
    /// recorded, perhaps for another slot.
    /// </summary>
    public bool OutfitEquippedInSave(int outfitId) => UserSaveManager.CurrentPlayerSaveSlot.IsOutfitEquipped(outfitId, ModelType);

    public int GetEquippedOutfitId(OutfitType type) => equipped.Find(outfit => outfit.type == type)?.Id ?? -1;

    public int GetEquippedOutfitId(StyleCategory category) => GetEquippedOutfitId(GetOutfitType(category));

    public List<SceneObject> GetOverrideModelToOutfit(BodyPart bodyPart) =>
        [.. overrideModelsToOutfitTypes.Where(entry => entry.LiesWithin(bodyPart)).Select(entry => entry.Model)];

    /// <summary>Runs once: on waking, or earlier if the body is dressed or switched while it still sleeps.</summary>
    internal void Initialize()
    {
        if (isInitialized)
            return;

        // Set before the work, as EquipAllOutfitsFromSave calls Initialize again and would
        // otherwise never return.
        isInitialized = true;
        RegisterOutfitObjects();
        FindDefaults();
        ValidateOutfits();
        if (isMenuModel)
            EquipAllOutfitsFromSave();
        else
            Object.SetActive(false);
    }

    protected override void OnCreate() => Initialize();

    private void RegisterOutfitObjects()
    {
        var found = new List<OutfitObject>();
        Object.GetAllInChildren(found, includeInactive: true);
        foreach (var outfitObject in found)
        {
            // The first mesh with an id keeps it; a later one is logged and left out of the
            // lookup.
            if (!outfitsById.TryAdd(outfitObject.Id, outfitObject))
                Log.Error($"OutfitChanger {ModelType} multiple outfits with id: {outfitObject.Id}");
        }
    }

    private void FindDefaults()
    {
        // Entries with an id of 0 or less are passed over without an error, and their type gets no
        // default from them.
        foreach (var (type, id) in OutfitsList.defaultOutfits.Where(entry => entry.Id > 0).OrderBy(entry => entry.Type))
        {
            if (outfitsById.ContainsKey(id) && OutfitsList.GetOutfit(id) is { } outfit)
                defaults[type] = outfit;
            else
                Log.Error("Default outfit is not set!");
        }
    }

    private void ValidateOutfits()
    {
        foreach (var outfit in OutfitsList.outfits.Where(outfit => ObjectOf(outfit) is null))
            Log.Error($"Object [{Object.Name}] doesnt have outfit with id [{outfit.Id}]!");
    }

    private void PutOn(Outfit outfit, PlayerSaveSlot? slotToWrite)
    {
        UnequipCurrentlyEquippedOutfitOfTheSameType(outfit, slotToWrite);
        AddOutfitToEquippedIdsList(outfit);
        // Checked only now, because taking off the former outfit may have brought the default
        // back: with default 3 and 5 worn, putting on 7 hides 5, shows 3, then hides 3 and shows
        // 7.
        if (defaults.TryGetValue(outfit.type, out var fallback) && IsShown(fallback))
            ActivateOutfit(fallback, false);

        ActivateOutfit(outfit, true);
        if (slotToWrite is null)
            return;

        equippedOutfitsInSave[outfit.type] = outfit;
        slotToWrite.EquipOutfit(outfit.Id, true, ModelType);
    }

    private void TakeOff(Outfit outfit, PlayerSaveSlot? slotToWrite)
    {
        RemoveOutfitFromEquippedList(outfit);
        var fallback = defaults.GetValueOrDefault(outfit.type);
        // Read before the outfit is hidden, since it may be the default itself; a default that is
        // taken off must not come straight back.
        var wasFallbackShown = fallback is not null && IsShown(fallback);
        ActivateOutfit(outfit, false);
        if (slotToWrite is not null)
        {
            equippedOutfitsInSave.Remove(outfit.type);
            slotToWrite.EquipOutfit(outfit.Id, false, ModelType);
        }

        if (fallback is not null && !wasFallbackShown)
            ActivateOutfit(fallback, true);
    }

    private void UnequipCurrentlyEquippedOutfitOfTheSameType(Outfit outfit, PlayerSaveSlot? slotToWrite)
    {
        // The saved outfit need not be the worn one. If 7 was put on without saving over a saved
        // 5, saving 9 has to clear 5 from the slot here, while 7 is taken off below.
        if (equippedOutfitsInSave.TryGetValue(outfit.type, out var saved) && saved != outfit)
        {
            ActivateOutfit(saved, false);
            slotToWrite?.EquipOutfit(saved.Id, false, ModelType);
        }

        if (equipped.Find(other => other.type == outfit.type && other != outfit) is { } worn)
            TakeOff(worn, slotToWrite);
    }

    private void AddOutfitToEquippedIdsList(Outfit outfit)
    {
        // Outfits are equal by id, so putting on the same one twice neither lists it again nor
        // raises the event.
        if (equipped.Contains(outfit))
            return;

        equipped.Add(outfit);
        OnEquipOutfit?.Invoke(outfit.Id);
    }

    private void RemoveOutfitFromEquippedList(Outfit outfit)
    {
        if (equipped.Remove(outfit))
            OnUnequipOutfit?.Invoke(outfit.Id);
        else
            Log.Error($"OutfitsEquipper: id[{outfit.Id}] is not in equippedOutfitsId list");
    }

    private void ActivateOutfit(Outfit outfit, bool equip)
    {
        ObjectOf(outfit)?.EquipOutfit(equip);
        ResolveBodyDependencies(outfit, equip);
        if (equip)
            return;

        // Two outfits may cover the same body part, which must stay hidden under the one that is left.
        foreach (var worn in OutfitsList.outfits.Where(IsShown))
            ResolveBodyDependencies(worn, true);
    }

    private void ResolveBodyDependencies(Outfit outfit, bool isWorn)
    {
        foreach (var entry in overrideModelsToOutfitTypes)
        {
            // A part that the outfit both hides and shows counts as hidden. Taking the outfit off
            // turns each switch round.
            if (outfit.disabledBodyParts is { } hidden && entry.LiesWithin(hidden))
                entry.Model.SetActive(!isWorn);
            else if (outfit.enabledBodyParts is { } shown && entry.LiesWithin(shown))
                entry.Model.SetActive(isWorn);
        }
    }

    private OutfitObject? ObjectOf(Outfit outfit) => outfitsById.TryGetValue(outfit.Id, out var found) ? found : null;

    /// <summary>
    /// Goes by the mesh and not by the equipped list, so a default that TakeOff brought back counts
    /// too.
    /// </summary>
    private bool IsShown(Outfit outfit) => ObjectOf(outfit)?.IsActive == true;
}
