/*
 * Stores a character's progress, belongings and timers, and raises events when certain values are
 * set. Level and experience exist in two forms: LvlAndExp is the stored one, Level and Experience
 * are the ones used in play. PrepareAfterLoadFromCloud repairs loaded values, gives a new
 * character its starting state and splits the stored number; PrepareToSaveInCloud joins the two
 * again and must run before writing. The public constructor prepares the record itself, while a
 * loaded one is prepared through its slot when the user's save is set.
 */
namespace Verdane.Game.Save;

/// <summary>
/// Everything that one character owns and has done. This is the record and its events; the rules that change it are the extensions
/// in the rules folder.
/// </summary>
public sealed class PlayerCharacterSave
{
    private const int TrainingCategoryCount = 5;

    public PlayerCharacterSave(int id, CharacterSaveType saveType)
    {
        // Id and type must be set before the preparation, which reads the type for the tutorial
        // progress and the default skills.
        SaveId = id;
        SaveType = saveType;
        PrepareAfterLoadFromCloud();
    }

    /// <summary>
    /// Leaves the record unprepared: Level stays 0 until PrepareAfterLoadFromCloud has run on the
    /// filled object.
    /// </summary>
    private PlayerCharacterSave()
    {
    }

    public event Action? OnLastRankPosition;
    public event Action<byte>? OnActiveQuestChanged;
    public event Action<int>? OnCompletedQuestAdded;
    public event Action<StoryQuest>? OnNewQuestAdded;
    public event Action<int>? OnTreasureHintAdd;
    public event Action<TutorialProgressionState>? OnTutorialProgressed;
    public event Action? OnLevelUpEvent;
    public event Action? OnExpChangedEvent;
    public event Action<int>? OnCurrencyBasicChangedEvent;
    public event Action<int>? OnCurrencyBasicChangedDifference;
    public event Action<int>? OnCurrencyPremiumChangedEvent;
    public event Action<SpendingType, int>? OnCurrencySpent;
    public event Action<int>? OnWeaponBuyAmmoEvent;

    /// <summary>With the weapon's item id and the skin's id.</summary>
    public event Action<int, int>? OnWeaponSkinEquip;

    /// <summary>Whether it lives and dies by the PVP rules. What acts on a character asks this, and not what kind of room it is in.</summary>
    public bool IsPvp => SaveType == CharacterSaveType.PVP;

    [Stored("stats")] public PlayerStats Stats { get; private set; } = new();
    [Stored("inventorySave")] public InventorySave InventorySave { get; private set; } = new();
    [Stored("skills")] public PlayerSkills Skills { get; private set; } = new();
    /// <summary>
    /// Made on first read and not in an initializer, because the starting values depend on
    /// SaveType; reading it before the type is settled would fix the needs of the wrong mode.
    /// </summary>
    [Stored("playerNeeds")] public PlayerNeeds PlayerNeeds { get => field ??= CreateStartingNeeds(); private set; }
    /// <summary>
    /// Null only while no stamina has been set, so that a stored 0 stays 0 instead of turning into
    /// the maximum.
    /// </summary>
    [Stored("playerCurrentStamina", Boxed = true)] private float? StoredStamina { get; set; }
    [Stored("playerCurrentHp", Boxed = true)] public int PlayerCurrentHp { get; set; }
    [Stored("playerPosition")] private StoredPoint StoredPosition { get; set; }
    [Stored("worldCycleTime")] public float WorldCycleTime { get; set; } = 7;
    [Stored("cycleStartWeather")] public WeatherType CycleStartWeather { get; set; }
    [Stored("cycleTargetWeather")] public WeatherType CycleTargetWeather { get; set; }
    [Stored("sideActivityMilestones")] internal List<SideActivityQuestSave> SideActivityMilestones { get; private set; } = [];
    [Stored("SaveId", Decorated = true)] public int SaveId { get; set; }
    [Stored("SaveType", Decorated = true)] public CharacterSaveType SaveType { get; set; }
    [Stored("lastRankPosition")] private int StoredRankPosition { get; set; } = -1;
    [Stored("RecivedStartingItems", Decorated = true)] public bool RecivedStartingItems { get; set; }
    [Stored("isFirstLaunch")] public bool IsFirstLaunch { get; set; }
    [Stored("completedQuests")] public List<int> CompletedQuests { get; private set; } = [];
    [Stored("questsInProgress")] public List<QuestSave> QuestInProgress { get; private set; } = [];
    [Stored("itemsForQuestStep")] internal List<QuestStepItemSave> ItemsForQuestStep { get; private set; } = [];
    [Stored("genericQuestSaves")] public List<GenericQuestSave> GenericQuestSaves { get; private set; } = [];
    [Stored("activeQuestId")] private byte StoredActiveQuestId { get; set; }
    [Stored("activeTreasureHuntHints")] internal List<int> ActiveTreasureHuntHints { get; private set; } = [];
    [Stored("notifiedRecipesID")] public List<int> NotifiedRecipesID { get; private set; } = [];
    [Stored("notifiedSideActivitiesProgress")] public List<int> NotifiedSideActivitiesProgress { get; private set; } = [];
    [Stored("completedSideActivitySpots")] internal List<int> CompletedSideActivitySpots { get; private set; } = [];
    [Stored("checkSideActivitiesRewards")] public bool CheckSideActivitiesRewards { get; set; }
    [Stored("dailyQuests")] public List<DailyQuestSave> DailyQuests { get; private set; } = [];
    [Stored("dailyQBonRew")] public List<DailyQuestBonusRewardSave> DailyQuestsBonusRewardsSave { get; private set; } = [];
    [Stored("dailyQuestsDate")] internal long DailyQuestsTimestamp { get; set; }
    [Stored("isDailyQBonReClm")] public bool IsDailyQuestsBonusRewardsClaimed { get; internal set; }
    [Stored("tutorial")] private TutorialProgressionState StoredTutorial { get; set; }
    [Stored("seenTutorials")] internal List<int> SeenTutorials { get; private set; } = [];

    /// <summary>By name, like <see cref="BegunFilm"/>.</summary>
    [Stored("seenFilms")] internal List<string> SeenFilms { get; private set; } = [];

    /// <summary>The film that is on, or that was cut off.</summary>
    [Stored("begunFilm")] internal string? BegunFilm { get; set; }

    [Stored("unlockedLocations")] internal List<int> UnlockedLocations { get; private set; } = [];
    [Stored("claimedLocationsNotfication")] internal List<int> ClaimedLocationNotifications { get; private set; } = [];
    [Stored("lvlAndExp")] private float LvlAndExp { get; set; }
    /// <summary>
    /// Below 1 means that no version has been taken yet; once one of 1 or more is held, later loads
    /// keep it.
    /// </summary>
    [Stored("levelFncVer")] public int LevelFunctionVersion { get; private set; }
    [Stored("currencyBasic", Boxed = true)] private int StoredCurrencyBasic { get; set; }
    [Stored("currencyPremium", Boxed = true)] private int StoredCurrencyPremium { get; set; }
    [Stored("lootboxKeys", Boxed = true)] public int LootboxKeys { get; set; }
    [Stored("purchasedCurrencyPremium")] public int PurchasedCurrencyPremium { get; private set; }
    [Stored("currencySpent")] public List<SpendingSave> CurrencySpent { get; private set; } = [];
    [Stored("activeCarId", Boxed = true)] public int ActiveCarId { get; set; }
    [Stored("ownedCars")] public BoolByIdCollection OwnedCars { get; set; } = new();
    [Stored("dailyRewardProgress", Boxed = true)] public int DailyRewardProgress { get; internal set; }
    [Stored("lastSupplyClaimTime")] internal long LastSupplyClaimTime { get; set; }
    [Stored("lastFreeLootBoxClaimTime")] private long LastFreeLootBoxClaimTime { get; set; }
    [Stored("lastRewardedAdLootBoxClaimTime")] private long LastRewardedAdLootBoxClaimTime { get; set; }
    [Stored("dailyRewardsLevelScaling", Boxed = true)] private int DailyRewardsLevelScaling { get; set; }
    [Stored("merchantSaves")] internal List<MerchantSave> MerchantSaves { get; private set; } = [];
    [Stored("merchantLastRestockTime")] public long MerchantLastRestockTime { get; set; }

    /// <summary>From slot number to item pointer; -1 in an empty slot.</summary>
    [Stored("equipmentSlot")] public List<IdToData<int, int>> EquipmentSlots { get => field ??= CreateStartingSlots(); private set; }

    /// <summary>From slot number to the id of the item it held last.</summary>
    [Stored("previousItemsInSlots")] public List<IdToData<int, int>> PreviousItemsInSlots { get; private set; } = [];

    /// <summary>Of the weapon last held, which is taken up again on arrival.</summary>
    [Stored("lastWeaponSlot")] public int LastWeaponSlot { get; set; }

    [Stored("usableItemUseQuantity")] internal List<AmountToIdRarity> UsableItemUseQuantity { get; private set; } = [];
    [Stored("currentConsumableItemId")] public int CurrentConsumableItemId { get; set; }
    [Stored("playerStash")] public InventorySave PlayerStash { get; private set; } = new();

    [Stored("TrainingLevels", Boxed = true)]
    private List<int> StoredTrainingLevels
    {
        get => [.. TrainingLevels];
        // Copies at most five values. A list of three fills indexes 0 to 2 and leaves the rest as
        // they are, and a sixth value is ignored instead of overrunning the array.
        set => value.CopyTo(0, TrainingLevels, 0, Math.Min(value.Count, TrainingCategoryCount));
    }

    /// <summary>Seconds of the server clock since the year 1; 0 while no training runs.</summary>
    [Stored("WeaponTrainingTimeStart")] public long WeaponTrainingTimeStart { get; set; }

    [Stored("CategoryInTraining", Boxed = true)] public TrainingCategory CategoryInTraining { get; set; }
    [Stored("skinsUnlocked")] internal List<WeaponSkinsUnlockData> SkinsUnlocked { get; private set; } = [];

    /// <summary>In ticks of the server clock.</summary>
    [Stored("tAdsResp")] public long TimeForNextRespawnAds { get; set; }

    [Stored("acceptedOffers")] private List<int> AcceptedOffers { get; set; } = [];
    [Stored("welcomingOfferStatus")] private bool WelcomingOfferStatus { get; set; }
    [Stored("firstGameEnter")] private long FirstGameEnter { get; set; }
    [Stored("amountOfSeenOffers")] private int AmountOfSeenOffers { get; set; }
    [Stored("boughtIap")] private bool BoughtIap { get; set; }
    [Stored("zombiesKilled")] public int ZombiesKilled { get; set; }

    /// <summary>By <see cref="TrainingCategory"/>.</summary>
    public int[] TrainingLevels { get; } = new int[TrainingCategoryCount];

    /// <summary>Item pointers. They are not stored, so every session starts with none on.</summary>
    internal List<int> EquippedImprovements { get; } = [];

    /// <summary>
    /// Setting it directly brings neither skill points nor OnLevelUpEvent; those come from the
    /// Experience setter.
    /// </summary>
    public int Level { get; set; }

    /// <summary>Within the current level. What is set beyond it gains levels.</summary>
    public int Experience
    {
        get => ExperienceInLevel;
        set
        {
            // CheckLevelUp gets the value by reference and can change what is left for the next
            // pass. Experience enough for two levels runs the body twice, with two increases of
            // skill points and two OnLevelUpEvent calls.
            while (LevelFunction.CheckLevelUp(Level, ref value))
            {
                Level++;
                Skills.IncreaseAvailablePoints();
                // Handlers already see the new Level and points, but Experience still returns the
                // amount from before the assignment.
                OnLevelUpEvent?.Invoke();
            }

            ExperienceInLevel = value;
            OnExpChangedEvent?.Invoke();
        }
    }

    public float PlayerCurrentStamina
    {
        get => StoredStamina ?? GlobalSettings.balancePredefinedData.playerStamina.Max;
        set => StoredStamina = value;
    }

    public Vector3 PlayerPosition
    {
        get => new(StoredPosition.x, StoredPosition.y, StoredPosition.z);
        set => StoredPosition = new StoredPoint(value.X, value.Y, value.Z);
    }

    public int CurrencyBasic
    {
        get => StoredCurrencyBasic;
        set
        {
            // Taken before the old balance is overwritten. Going from 100 to 70 raises the first
            // event with 70 and the second with -30; setting 70 again raises them with 70 and 0.
            var difference = value - StoredCurrencyBasic;
            StoredCurrencyBasic = value;
            OnCurrencyBasicChangedEvent?.Invoke(value);
            OnCurrencyBasicChangedDifference?.Invoke(difference);
        }
    }

    public int CurrencyPremium
    {
        get => StoredCurrencyPremium;
        set
        {
            StoredCurrencyPremium = value;
            OnCurrencyPremiumChangedEvent?.Invoke(value);
        }
    }

    /// <summary>-1 until the character has been ranked.</summary>
    public long LastRankPosition
    {
        get => StoredRankPosition;
        set
        {
            // The cap keeps a large rank from wrapping in the cast: 3,000,000,000 is stored as
            // 2,147,483,647.
            StoredRankPosition = (int)Math.Min(value, int.MaxValue);
            OnLastRankPosition?.Invoke();
        }
    }

    /// <summary>The story quest being followed, or 0.</summary>
    public byte ActiveQuestId
    {
        get => StoredActiveQuestId;
        set
        {
            // Choosing the quest already followed raises nothing, unlike the currency setters,
            // which raise their events on each assignment.
            if (StoredActiveQuestId == value)
                return;

            StoredActiveQuestId = value;
            OnActiveQuestChanged?.Invoke(value);
        }
    }

    public TutorialProgressionState TutorialProgress
    {
        get => StoredTutorial;
        set
        {
            StoredTutorial = value;
            // Passes the whole mask, not only what was added: completing PickUpTomatoes (2) on a
            // mask of 5 reports 7. Completing a lesson a second time raises it again.
            OnTutorialProgressed?.Invoke(value);
        }
    }

    /// <summary>
    /// The row must match SaveType exactly. One that combines both modes, 3, is not found for
    /// Story, and First throws when no row fits.
    /// </summary>
    internal IEnumerable<PlayerSkillType> DefaultSkills =>
        ProjectPredefinedValuesController.Instance.Data.DefaultUnlockedSkills.First(entry => entry.Platform == SaveType).Data;

    private int ExperienceInLevel { get; set; }

    /// <summary>
    /// The type is settled first because later steps depend on it; the combined value 3 is not a
    /// defined one either and becomes Story. Meant for a new or freshly loaded record: on one in
    /// play it would overwrite Level and Experience with what LvlAndExp last held.
    /// </summary>
    public void PrepareAfterLoadFromCloud()
    {
        // The zero of a damaged save is no game mode.
        if (!Enum.IsDefined(SaveType))
            SaveType = CharacterSaveType.Story;

        // Nobody has lessons in a PVP room.
        if (IsPvp)
            StoredTutorial |= TutorialProgressionState.EquipPistol;

        // Comes before the split because it can raise LvlAndExp from 0 to 1, from which Level is
        // then derived.
        InitializeFieldIfNeeded();
        ConvertLvlAndExpToTwoVariables();
        TakeBackImpossibleTimes();
    }

    public void PrepareToSaveInCloud() => ConvertLvlAndExpToOneVariable();

    /// <summary>
    /// An event can be invoked only from within its own class, so rules kept outside go through
    /// this and the methods below.
    /// </summary>
    internal void RaiseCompletedQuestAdded(int questId) => OnCompletedQuestAdded?.Invoke(questId);

    internal void RaiseNewQuestAdded(StoryQuest quest) => OnNewQuestAdded?.Invoke(quest);

    internal void RaiseTreasureHintAdd(int hintId) => OnTreasureHintAdd?.Invoke(hintId);

    /// <summary>
    /// Repeats the current balance to its listeners without a change, and without
    /// OnCurrencyBasicChangedDifference.
    /// </summary>
    internal void RaiseCurrencyBasicChanged() => OnCurrencyBasicChangedEvent?.Invoke(CurrencyBasic);

    internal void RaiseCurrencySpent(SpendingType type, int amount) => OnCurrencySpent?.Invoke(type, amount);

    internal void RaiseWeaponBuyAmmo(int itemId) => OnWeaponBuyAmmoEvent?.Invoke(itemId);

    internal void RaiseWeaponSkinEquip(int itemId, int skinId) => OnWeaponSkinEquip?.Invoke(itemId, skinId);

    /// <summary>
    /// Locked slots get no entry at all. With slots 0 and 1 open and 2 locked, the list is (0, -1),
    /// (1, -1).
    /// </summary>
    private static List<IdToData<int, int>> CreateStartingSlots() =>
    [
        .. ProjectPredefinedValuesController.Instance.Data.defaultEquipmentSlots
            .Where(slot => !slot.isLocked)
            .Select(slot => new IdToData<int, int>(slot.slotNr, -1)),
    ];

    /// <summary>
    /// Writes ExperienceInLevel and not Experience, so that loading grants no skill points and
    /// raises no level or experience events.
    /// </summary>
    private void ConvertLvlAndExpToTwoVariables() => (Level, ExperienceInLevel) = LevelFunction.ConvertLevelFromOneVariable(LvlAndExp);

    private void ConvertLvlAndExpToOneVariable() => LvlAndExp = LevelFunction.ConvertLevelAndExpToOneVariable(Level, Experience);

    /// <summary>
    /// A clock that ran ahead and was put right would else hold everything back until the time it showed. No calendar knows what lies far
    /// enough before the first possible time.
    /// </summary>
    private void TakeBackImpossibleTimes()
    {
        // Seconds since 1970. With the clock at 4000, a stored 5000 becomes 4000 and -50 becomes
        // 0, while a time between 0 and 4000 is kept.
        var now = (long)(Time.UtcNow - DateTime.UnixEpoch).TotalSeconds;
        LastSupplyClaimTime = Math.Clamp(LastSupplyClaimTime, 0, now);
        DailyQuestsTimestamp = Math.Clamp(DailyQuestsTimestamp, 0, now);
        MerchantLastRestockTime = Math.Clamp(MerchantLastRestockTime, 0, now);
        // This time counts from the year 1, which gives 62,135,596,800 seconds more than the count
        // from 1970, so now would be far too low a limit. A 0, for no training, stays 0.
        WeaponTrainingTimeStart = Math.Clamp(WeaponTrainingTimeStart, 0, Time.UtcNow.Ticks / TimeSpan.TicksPerSecond);
    }

    private PlayerNeeds CreateStartingNeeds() =>
        new(GlobalSettings.balancePredefinedData.playerStats.Select(stat => (stat.statType, stat.values.GetValue(SaveType))));

    private void InitializeFieldIfNeeded()
    {
        // Turns a missing value into the present maximum and keeps it, so a later change of the
        // maximum does not alter this character's stamina.
        StoredStamina = PlayerCurrentStamina;
        // Without a remote configuration the version stays below 1 and is asked for again at the
        // next preparation.
        if (LevelFunctionVersion < 1 && RemoteConfigController.Current is { } remoteConfig)
            LevelFunctionVersion = remoteConfig.GetPlayerLevelFunctionVersion();
        // True for a new character, whose number is still 0. SetInitialValues makes it 1, so
        // preparing the record again does not repeat the starting values.
        if (LvlAndExp < 1)
            SetInitialValues();
    }

    private void SetInitialValues()
    {
        foreach (var skill in DefaultSkills)
            Skills.UnlockSkill(skill, 1);

        IsFirstLaunch = true;
        LvlAndExp = 1;
        CurrentConsumableItemId = 0;
    }

    private readonly record struct StoredPoint(float x, float y, float z);
}
