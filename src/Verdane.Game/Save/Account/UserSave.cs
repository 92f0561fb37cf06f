using System.Globalization;

namespace Verdane.Game.Save;

/// <summary>The whole of one user's stored game.</summary>
public sealed class UserSave
{
    public const int CurrentSerializationVersion = 8;
    public const string TimeSerializationFormat = "MM/dd/yyyy HH:mm:ss";

    public const int StartingSlotCount = 3;

    [Stored("nickname")] private string nickname = "";

    public UserSave(string userId)
    {
        UserId = userId;
        SerializationVersion = CurrentSerializationVersion;
        StampCreationTime();
    }

    private UserSave()
    {
    }

    public event Action? OnNicknameChangedEvent;

    /// <summary>An empty name is refused: it is what marks an empty slot in the file.</summary>
    public string Nickname
    {
        get => nickname;
        set
        {
            if (string.IsNullOrEmpty(value))
            {
                Log.Warning("A nickname cannot be empty.");
                return;
            }

            nickname = value;
            ChangeNicknameForAllCharacters();
            OnNicknameChangedEvent?.Invoke();
        }
    }

    /// <summary>An empty entry is null.</summary>
    public PlayerSaveSlot?[] SaveSlots { get; private set; } = new PlayerSaveSlot?[StartingSlotCount];

    public IEnumerable<PlayerSaveSlot> SlotsInUse => SaveSlots.OfType<PlayerSaveSlot>();

    [Stored("appRating")] private int LegacyAppRating { get; set; }

    [Stored("saveSlots")]
    private PlayerSaveSlot?[] StoredSlots
    {
        get => Array.ConvertAll(SaveSlots, slot => slot ?? new PlayerSaveSlot("", false));
        set
        {
            // The menu offers this many, whatever a damaged file has left of them.
            Array.Resize(ref value, Math.Max(value.Length, StartingSlotCount));
            SaveSlots = CorrectionAfterSerialization(value);
        }
    }

    [Stored("UserId", Decorated = true)] public string UserId { get; set; } = "";
    [Stored("KeyPart", Decorated = true)] public byte[] KeyPart { get; set; } = [];
    [Stored("IVPart", Decorated = true)] public byte[] IVPart { get; set; } = [];
    [Stored("SerializationVersion", Decorated = true)] public int SerializationVersion { get; set; }
    [Stored("SaveIteration", Decorated = true)] public int SaveIteration { get; set; }
    [Stored("SaveCreationTime", Decorated = true)] public string SaveCreationTime { get; set; } = "";
    [Stored("AppTime", Decorated = true)] public float AppTime { get; set; }
    [Stored("AppRating", Decorated = true)] public int AppRating { get; set; }
    [Stored("PreviousSlot", Decorated = true)] public int PreviousSlot { get; set; }

    public bool IsSlotInUse(int slotnr) => SaveSlots.ElementAtOrDefault(slotnr) is not null;

    /// <summary>Lengthens the slot array by a slot with a story character, and gives its index.</summary>
    public int AddNewSaveSlot()
    {
        Log.Info("Expand SaveSlots");
        SaveSlots = [.. SaveSlots, new PlayerSaveSlot(nickname, true)];
        return SaveSlots.Length - 1;
    }

    public void RemoveSaveSlot(int slotnr)
    {
        if (IsSlotInUse(slotnr))
            SaveSlots[slotnr] = null;
    }

    /// <summary>Drops the survivors whose making was broken off, unless there is no other.</summary>
    public void RemoveUnfinishedSlots()
    {
        if (SlotsInUse.Any(slot => slot.HasExistingCharacter))
            SaveSlots = Array.ConvertAll(SaveSlots, slot => slot is { HasExistingCharacter: true } ? slot : null);
    }

    public void PrepareAfterDeserialization()
    {
        foreach (var slot in SlotsInUse)
            slot.PrepareAfterDeserialization();
    }

    public void PrepareForSerialization()
    {
        foreach (var slot in SlotsInUse)
            slot.PrepareForSerialization();
    }

    /// <summary>Brings a save of an earlier build up to date, from the text it was read from.</summary>
    public void ConvertSaveVersionToCurrent(string rawSaveData) => new SaveVersionConverter(this, rawSaveData).Convert();

    internal void StampCreationTime() => SaveCreationTime = Time.UtcNow.ToString(TimeSerializationFormat, CultureInfo.InvariantCulture);

    /// <summary>The file has a nameless slot for each empty entry.</summary>
    private static PlayerSaveSlot?[] CorrectionAfterSerialization(PlayerSaveSlot?[] stored) =>
        Array.ConvertAll(stored, slot => slot is { Nickname: not "" } ? slot : null);

    private void ChangeNicknameForAllCharacters()
    {
        foreach (var slot in SlotsInUse)
            slot.Nickname = nickname;
    }
}
