/*
 * Holds the loaded save and the index of its selected slot in static state, which the character
 * methods read through CurrentPlayerSaveSlot. A save comes in through SetUserSave or the named
 * CreateNewAccount, which see that there is a slot, select it and hand its story character to
 * PlayerSaveController. A slot has to be selected before characters are created, loaded by id or
 * removed, because those methods work on the selected slot alone. Saving raises the iteration
 * count, prepares the characters and passes the same object to the configured providers.
 */
namespace Verdane.Game.Save;

/// <summary>Owns the save in use: its slots, its characters, and the writing of it.</summary>
public sealed class UserSaveManager : SceneSingleton<UserSaveManager>
{
    /// <summary>Raised on any thread.</summary>
    public static event Action? OnSaveFailed;

    public event Action? OnNewAccountEvent;

    /// <summary>Null until start-up has loaded or made one; see <see cref="HasUserSave"/>.</summary>
    public static UserSave CurrentUserSave { get; private set; } = null!;

    public static bool HasUserSave => CurrentUserSave is not null;

    public static int CurrentSaveSlotIndex { get; private set; }

    public static PlayerSaveSlot CurrentPlayerSaveSlot => CurrentUserSave.SaveSlots[CurrentSaveSlotIndex]!;

    protected override bool DontDestroySingletonOnLoad => true;

    public static void CreateNewAccount(string userId)
    {
        AccumulateAnalyticsController.ClearData();

        // The count goes on, since it tells which of the stored saves is the latest.
        CurrentUserSave = new UserSave(userId) { SaveIteration = CurrentUserSave?.SaveIteration ?? 0 };
        // Handlers run before the new save has any slot in use, so they cannot work with
        // CurrentPlayerSaveSlot yet.
        Current?.OnNewAccountEvent?.Invoke();
        AnalyticsController.OnFirstAccountCreated();
    }

    public static void CreateNewAccount(string userId, string nickName)
    {
        CreateNewAccount(userId);
        if (string.IsNullOrEmpty(nickName))
        {
            Log.Error("Creating user save with empty nickname");
            return;
        }

        // The slot starts without a character and with the save's still empty name. It must exist
        // and be selected before the steps below: setting Nickname copies the name into the slots
        // in use, and CreatePlayerCharacterSave adds to the selected one, here with id 1.
        InitSaveSlot(0, false);
        CurrentSaveSlotIndex = 0;
        CurrentUserSave.Nickname = nickName;
        LoadCharacterSave(CreatePlayerCharacterSave(CharacterSaveType.Story));
    }

    public static void SetUserSave(UserSave playerSave)
    {
        Log.Info("PlayerSave: Load Save Data");
        AccumulateAnalyticsController.ClearData();
        playerSave.PrepareAfterDeserialization();
        // Dropping unfinished slots can empty the entry that PreviousSlot names, so it comes
        // before the choice of slot.
        playerSave.RemoveUnfinishedSlots();
        CurrentUserSave = playerSave;

        if (!playerSave.SlotsInUse.Any())
            InitSaveSlot(-1, true);
        // PreviousSlot may be out of range or empty, and IsSlotInUse gives false for both. The
        // search then finds an entry, because a slot was added above if there was none.
        ChangeSaveSlot(playerSave.IsSlotInUse(playerSave.PreviousSlot)
            ? playerSave.PreviousSlot
            : Array.FindIndex(playerSave.SaveSlots, slot => slot is not null));
        PlayerCustomPropertiesController.GetLocalProperties().Nickname = playerSave.Nickname;
    }

    /// <summary>Saves, and tells the player if that fails.</summary>
    public static void Save() => _ = WarnOfFailure(TrySave());

    /// <summary>Gives false, once it is known, if the save could not be stored.</summary>
    public static Task<bool> TrySave()
    {
        if (!HasUserSave)
        {
            Log.Info("PlayerSave: instance is null. Nothing to save.");
            return Task.FromResult(true);
        }

        AccumulateAnalyticsController.SendAnalytics();
        Log.Info("PlayerSave: start saving...");
        // Raised before the providers run, so that what they store carries the new number. The
        // preparation must precede them too, or they would write an old level and experience.
        CurrentUserSave.SaveIteration++;
        CurrentUserSave.PrepareForSerialization();
        return AllSucceed([.. GlobalSettings.applicationSettings.SaveProviders.Select(provider => provider.Save(CurrentUserSave))]);
    }

    /// <summary>Fills an entry with a new slot. A negative number means the first that is free.</summary>
    public static void InitSaveSlot(int slotnr, bool shouldInitCharacter)
    {
        var save = CurrentUserSave;
        if (save.IsSlotInUse(slotnr))
        {
            Log.Error($"saveSlot {slotnr} already occupied");
            return;
        }

        if (slotnr < 0)
            slotnr = Array.IndexOf(save.SaveSlots, null);
        // With three full slots and -1, the search gives -1 and AddNewSaveSlot appends index 3; a
        // number past the end, such as 7, also lands on 3. The appended slot has a story
        // character, so the assignment below replaces it with one that follows
        // shouldInitCharacter.
        if (slotnr < 0 || slotnr >= save.SaveSlots.Length)
            slotnr = save.AddNewSaveSlot();

        Log.Info($"init Saveslot nr:{slotnr}");
        save.SaveSlots[slotnr] = new PlayerSaveSlot(save.Nickname, shouldInitCharacter);
        AnalyticsController.OnCharacterCreated();
    }

    public static void ChangeSaveSlot(int slotnr)
    {
        if (!CurrentUserSave.IsSlotInUse(slotnr))
        {
            Log.Error("saveSlot does not exist");
            return;
        }

        // PreviousSlot is stored, so that the next load returns to this slot. The index must be
        // set before the character is looked up through it.
        CurrentUserSave.PreviousSlot = CurrentSaveSlotIndex = slotnr;
        Log.Info($"Saveslot changed to nr:{slotnr}");
        LoadCharacterSave(
            CurrentPlayerSaveSlot.GetCharacterSave(CharacterSaveType.Story) ?? CreatePlayerCharacterSave(CharacterSaveType.Story));
    }

    public static void RemoveSaveSlot(int slotnr)
    {
        var slots = CurrentUserSave.SaveSlots;
        var other = Array.FindIndex(slots, slot => slot is not null && slot != slots.ElementAtOrDefault(slotnr));
        // Moves to the other slot before the entry is emptied, as CurrentPlayerSaveSlot reads
        // through the index.
        if (slotnr == CurrentSaveSlotIndex && other >= 0)
            ChangeSaveSlot(other);

        CurrentUserSave.RemoveSaveSlot(slotnr);
        Log.Info($"removed Saveslot nr:{slotnr}");
        if (slotnr == CurrentSaveSlotIndex)
            InitSaveSlot(-1, false);
    }

    /// <summary>Adds a character to the selected slot, without making it current.</summary>
    public static PlayerCharacterSave CreatePlayerCharacterSave(CharacterSaveType type)
    {
        // Appending 0 keeps Max from throwing on a slot without characters. Ids 0 and 3 give 4,
        // and an empty slot gives 1.
        var highestId = CurrentPlayerSaveSlot.PlayerCharacters.Select(character => character.SaveId).Append(0).Max();
        var created = new PlayerCharacterSave(highestId + 1, type);
        CurrentPlayerSaveSlot.AddCharacter(created);
        return created;
    }

    public static void LoadCharacterSave(int characterId) => LoadCharacterSave(CurrentPlayerSaveSlot.GetCharacterSave(characterId));

    public static void LoadCharacterSave(PlayerCharacterSave? characterSave)
    {
        if (characterSave is null)
            Log.Error("Null reference exception, characterSave to load is null");
        else if (characterSave != PlayerSaveController.CurrentPlayerSave)
            PlayerSaveController.CurrentPlayerSave = characterSave;
    }

    public static void RemoveCharacterSave(PlayerCharacterSave characterSave, bool alowNoCharacter = false)
    {
        if (characterSave == PlayerSaveController.CurrentPlayerSave && !alowNoCharacter)
        {
            // The replacement is the first other character in the list, whatever its type; a story
            // character is made only if there is none.
            var other = CurrentPlayerSaveSlot.PlayerCharacters.Find(character => character != characterSave);
            LoadCharacterSave(other ?? CreatePlayerCharacterSave(CharacterSaveType.Story));
        }

        CurrentPlayerSaveSlot.RemoveCharacter(characterSave);
    }

    private static async Task<bool> AllSucceed(Task<bool>[] saves) => Array.TrueForAll(await Task.WhenAll(saves), isStored => isStored);

    private static async Task WarnOfFailure(Task<bool> save)
    {
        if (!await save)
            OnSaveFailed?.Invoke();
    }
}
