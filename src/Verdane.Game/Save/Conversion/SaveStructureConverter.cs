namespace Verdane.Game.Save;

/// <summary>The shapes in which earlier builds wrote the save.</summary>
internal static class SaveStructureConverter
{
    /// <summary>Versions 0 and 1: one character, with the account's fields among its own.</summary>
    public sealed class SaveHierarchyVersion1
    {
        [Stored("userId")] public string UserId { get; init; } = "";
        [Stored("key")] public byte[] Key { get; init; } = [];
        [Stored("iv")] public byte[] IV { get; init; } = [];
        [Stored("saveCount")] public int SaveCount { get; init; }
        [Stored("gameTime")] public float GameTime { get; init; }
        [Stored("appRating")] public int AppRating { get; init; }
        [Stored("saveVer")] public int SaveVer { get; init; }
        [Stored("questsInProgress")] public List<OldQuestSave> QuestsInProgress { get; init; } = [];
    }

    /// <summary>Version 2: one slot, with the account's fields among its own.</summary>
    public sealed class SaveHierarchyVersion2
    {
        [Stored("PlayerCharacters", Decorated = true)] public List<PlayerCharacterSave> Characters { get; init; } = [];
        [Stored("modelType")] public PlayerModelType ModelType { get; init; }
        [Stored("outfitsSaveDatas")] public List<OutfitsSaveData> Outfits { get; init; } = [];
        [Stored("characterCustomizationSave")] public List<CharacterCustomizationSave> Customization { get; init; } = [];
    }

    /// <summary>The characters of one slot with the quests of the time, as versions 2 to 5 wrote them.</summary>
    public sealed class SaveHierachyVersion2PlayerSave
    {
        [Stored("PlayerCharacters", Decorated = true)] private List<OldCharacter> Characters { get; init; } = [];

        public List<OldQuestSave>? QuestsOf(CharacterSaveType type) =>
            Characters.Find(character => character.SaveType == type)?.QuestsInProgress;
    }

    /// <summary>Versions 3 and 4: today's slots, with the needs of the time.</summary>
    public sealed class SaveHierarchyVersion4
    {
        [Stored("saveSlots")] public List<SlotWithOldNeeds>? SaveSlots { get; init; }
    }

    /// <summary>Versions 3 to 5: today's slots, with the quests of the time.</summary>
    public sealed class SaveHierarchyVersion5
    {
        [Stored("saveSlots")] public List<SaveHierachyVersion2PlayerSave>? SaveSlots { get; init; }
    }

    public sealed class SlotWithOldNeeds
    {
        [Stored("PlayerCharacters", Decorated = true)] private List<OldCharacter> Characters { get; init; } = [];

        public OldNeeds? NeedsOf(CharacterSaveType type) => Characters.Find(character => character.SaveType == type)?.Needs;
    }

    public sealed class OldCharacter
    {
        [Stored("playerNeeds")] public OldNeeds? Needs { get; init; }
        [Stored("questsInProgress")] public List<OldQuestSave> QuestsInProgress { get; init; } = [];
        [Stored("SaveType", Decorated = true)] public CharacterSaveType SaveType { get; init; }
    }

    public sealed class OldNeeds
    {
        [Stored("HungerSatiation")] public float HungerSatiation { get; init; }
        [Stored("ThirstSatiation")] public float ThirstSatiation { get; init; }
    }

    public sealed class OldQuestSave
    {
        [Stored("questStepProgress", Boxed = true)] public List<int> StepProgress { get; init; } = [];
        [Stored("questId", Boxed = true)] public int QuestId { get; init; }
    }
}
