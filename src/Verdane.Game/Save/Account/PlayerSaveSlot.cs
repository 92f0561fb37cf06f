/*
 * Keeps what belongs to one survivor in lists that are searched by id, game mode, body or style
 * category. UserSave holds the slots and passes its nickname and its load and save preparation
 * down to them, and UserSaveManager selects the current one. The outfit and style queries answer
 * false or 0 when no entry exists, while the methods that write add the missing entry first. The
 * slot only stores its characters; the one being played is held by PlayerSaveController.
 */
namespace Verdane.Game.Save;

/// <summary>One survivor: a look, a character for each game mode, and a storage that they share.</summary>
public sealed class PlayerSaveSlot
{
    [Stored("nickname")] private string nickname = "";

    public PlayerSaveSlot(string nickname, bool shouldInitCharacter)
    {
        // Written to the field and not the property, so an empty name is accepted and no event is
        // raised; UserSave makes nameless slots this way to store its empty entries.
        this.nickname = nickname;
        if (shouldInitCharacter)
            AddCharacter(new PlayerCharacterSave(0, CharacterSaveType.Story));
    }

    private PlayerSaveSlot()
    {
    }

    [Stored("PlayerCharacters", Decorated = true)] public List<PlayerCharacterSave> PlayerCharacters { get; private set; } = [];
    [Stored("modelType")] public PlayerModelType ModelType { get; set; }
    [Stored("outfitsSaveDatas")] public List<OutfitsSaveData> OutfitsDatas { get; internal set; } = [];
    [Stored("characterCustomizationSave")] internal List<CharacterCustomizationSave> Customization { get; set; } = [];
    [Stored("playerPersistentStorage")] public InventorySave PlayerPersistentStorage { get; private set; } = new();

    public string Nickname
    {
        get => nickname;
        set
        {
            // A nameless slot would be read back as an empty entry and the survivor lost, so an
            // empty name changes nothing.
            if (string.IsNullOrEmpty(value))
                return;

            nickname = value;
            PlayerSaveController.RaiseNicknameChanged();
        }
    }

    /// <summary>
    /// Goes by the chosen body, not by PlayerCharacters: a slot can hold a story character and
    /// still count as unfinished, so that RemoveUnfinishedSlots may drop it.
    /// </summary>
    public bool HasExistingCharacter => ModelType != PlayerModelType.Undefined;

    public int CharacterCustomizationSaveCount => Customization.Count;

    public void AddCharacter(PlayerCharacterSave character)
    {
        // Compares references, which stops the same object being added twice but not a second
        // character with the same id or type; the lookups then give the first.
        if (!PlayerCharacters.Contains(character))
            PlayerCharacters.Add(character);
    }

    public void RemoveCharacter(PlayerCharacterSave character)
    {
        if (!PlayerCharacters.Remove(character))
            Log.Error("The character to be removed is not included in the current user save");
    }

    public PlayerCharacterSave? GetCharacterSave(int id) => PlayerCharacters.Find(character => character.SaveId == id);

    public PlayerCharacterSave? GetCharacterSave(CharacterSaveType type) => PlayerCharacters.Find(character => character.SaveType == type);

    /// <summary>An undefined model type stands for the slot's own, here and in the outfit operations.</summary>
    public OutfitsSaveData? GetOutfitsSaveData(PlayerModelType modelType = PlayerModelType.Undefined, bool createEntryIfNotFound = false)
    {
        var model = modelType == PlayerModelType.Undefined ? ModelType : modelType;
        var outfits = OutfitsDatas.Find(entry => entry.PlayerModelType == model);
        if (outfits is null && createEntryIfNotFound)
            OutfitsDatas.Add(outfits = new OutfitsSaveData { PlayerModelType = model });
        return outfits;
    }

    public void PurchaseOutfit(int outfitId, PlayerModelType modelType = PlayerModelType.Undefined) =>
        GetOutfitsSaveData(modelType, true)!.Purchased.SetTrueAtId(outfitId);

    public bool IsOutfitPurchased(int outfitId, PlayerModelType modelType = PlayerModelType.Undefined) =>
        GetOutfitsSaveData(modelType)?.Purchased.GetBoolAtId(outfitId) ?? false;

    public void EquipOutfit(int outfitId, bool toEquip, PlayerModelType modelType = PlayerModelType.Undefined) =>
        GetOutfitsSaveData(modelType, true)!.Equipped.SetBoolAtId(outfitId, toEquip);

    public bool IsOutfitEquipped(int outfitId, PlayerModelType modelType = PlayerModelType.Undefined) =>
        GetOutfitsSaveData(modelType)?.Equipped.GetBoolAtId(outfitId) ?? false;

    /// <summary>
    /// 0 means either that style 0 was chosen or that nothing was.
    /// </summary>
    public int GetCustomizationStyleId(PlayerModelType modelType, StyleCategory category) => FindStyle(modelType, category)?.StyleId ?? 0;

    public void SetCustomizationStyleId(PlayerModelType modelType, StyleCategory category, int styleId)
    {
        // Changes the entry that FindStyle also reads, the last one, so an earlier duplicate
        // cannot hide the new style.
        if (FindStyle(modelType, category) is { } style)
            style.StyleId = styleId;
        else
            Customization.Add(new CharacterCustomizationSave(modelType, category, styleId));
    }

    public void PrepareAfterDeserialization() => PlayerCharacters.ForEach(character => character.PrepareAfterLoadFromCloud());

    /// <summary>
    /// Must run before the slot is written, since it folds each character's level and experience
    /// into the single number that is stored.
    /// </summary>
    public void PrepareForSerialization() => PlayerCharacters.ForEach(character => character.PrepareToSaveInCloud());

    /// <summary>Converted saves can hold a category twice; the later entry counts.</summary>
    internal CharacterCustomizationSave? FindStyle(PlayerModelType modelType, StyleCategory category) =>
        Customization.FindLast(style => style.ModelType == modelType && style.Category == category);
}
