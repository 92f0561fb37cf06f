/*
 * Raises rewards level by level and counts what the player does under them. StartTest takes the
 * opening figures, subscribes to the character and to zombie deaths, and applies the first boost;
 * each level-up then opens a new LevelProgressInfo and works out the boost again. Time and kills
 * go to the last entry of that list, so StartTest has to come before UpdateTest. ConcludeTest ends
 * the test through Dispose and then writes the report from the counts that remain.
 */
namespace Verdane.Development;

/// <summary>
/// A test of how fast a character progresses. It raises what play earns so far that a chosen number of kills makes a level, and works out
/// how long each would really have taken.
/// </summary>
public sealed class ProgressTestManager(ScalableRewards killRewards, float zombiesPerLevel) : IDisposable
{
    private readonly RaisedRewards rewards = new();
    private readonly List<LevelProgressInfo> levelProgressInfos = [];
    private CharacterSubscription? character;
    private int startingExp;
    /// <summary>
    /// Holds the balance at the last change, not the one at the start, because UpdateGoldGained
    /// moves it along.
    /// </summary>
    private int startGoldValue;
    private int startGemsValue;

    /// <summary>Kills that make a level. A new number counts from the next level or pause on.</summary>
    public float ZombiesPerLevel { get; set; } = zombiesPerLevel;

    public bool IsPaused { get; private set; }

    public float CurrentMultiplier { get; private set; }

    public int StartingLevel { get; private set; }

    public int TotalGoldGain { get; private set; }

    public int TotalGoldSpent { get; private set; }

    public int TotalGemsSpent { get; private set; }

    public Dictionary<SpendingType, int> CurrencySpent { get; } = [];

    public IReadOnlyList<LevelProgressInfo> Levels => levelProgressInfos;

    /// <summary>
    /// Adds up the levels with the boost that each had: 60 seconds at a boost of 4 count as 300.
    /// </summary>
    public float SimulatedTime
    {
        get
        {
            var seconds = 0f;
            foreach (var level in levelProgressInfos)
                seconds += level.SimulatedSeconds;
            return seconds;
        }
    }

    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    public void StartTest()
    {
        (StartingLevel, startingExp) = (Character.Level, Character.Experience);
        (startGoldValue, startGemsValue) = (Character.CurrencyBasic, Character.CurrencyPremium);
        Log.Info($"Starting test, duration: 0, starting level {StartingLevel}");
        // Has to come before the subscriptions and AdjustBonuses, which write to the last entry.
        levelProgressInfos.Add(new LevelProgressInfo(StartingLevel));
        character = new CharacterSubscription(Listen, StopListening);
        ZombieManager.Instance.zombieDeathWithInfo += UpdateStats;
        AdjustBonuses();
        rewards.Apply();
    }

    public void PauseTest()
    {
        // Leaves the levels' own BoostMultiplier alone, so time and kills already counted keep
        // their weight.
        rewards.Set(0);
        rewards.Apply();
        IsPaused = true;
    }

    public void ResumeTest()
    {
        AdjustBonuses();
        rewards.Apply();
        IsPaused = false;
    }

    public void UpdateTest(float time) => levelProgressInfos[^1].DeltaTime += time;

    public float GetSimulatedZombieKills() => levelProgressInfos.Sum(level => level.SimulatedKills);

    /// <summary>
    /// Compares totals over all levels. If level 2 begins at 100 and level 3 at 250, going from
    /// level 2 with 30 to level 3 with 10 gives 260 - 130 = 130.
    /// </summary>
    public int CalculateExperienceGained() =>
        LevelFunction.GetTotalExpForLevel(Character.Level) + Character.Experience
        - LevelFunction.GetTotalExpForLevel(StartingLevel) - startingExp;

    /// <summary>Ends the test and gives its report.</summary>
    public string ConcludeTest()
    {
        Dispose();
        return ProgressReport.Write(this);
    }

    /// <summary>Takes the boost back.</summary>
    public void Dispose()
    {
        PauseTest();
        character?.Dispose();
        // Current may be null, for instance when the scene is being torn down, and then there is
        // nothing to unsubscribe from.
        ZombieManager.Current?.zombieDeathWithInfo -= UpdateStats;
    }

    private void Listen(PlayerCharacterSave save)
    {
        save.OnLevelUpEvent += OnLevelUp;
        save.OnCurrencyBasicChangedEvent += UpdateGoldGained;
        save.OnCurrencyPremiumChangedEvent += UpdateGems;
        save.OnCurrencySpent += UpdateCurrencySpending;
    }

    /// <summary>
    /// Has to mirror Listen, or a save would go on calling a test that has ended.
    /// </summary>
    private void StopListening(PlayerCharacterSave save)
    {
        save.OnLevelUpEvent -= OnLevelUp;
        save.OnCurrencyBasicChangedEvent -= UpdateGoldGained;
        save.OnCurrencyPremiumChangedEvent -= UpdateGems;
        save.OnCurrencySpent -= UpdateCurrencySpending;
    }

    /// <summary>Makes up for the kills that the level takes beyond the wanted number.</summary>
    private void AdjustBonuses()
    {
        var level = Character.Level;
        // The cast keeps the fraction, and the lower limit of 1 prevents a division by zero. A
        // level of 1000 experience at 10 a kill takes 100 kills; with 20 wanted, the multiplier
        // becomes 5.
        var kills = (float)LevelFunction.GetExpForLevel(level) / Math.Max(1, killRewards.GetExpReward(level, includeMultiplier: false));
        CurrentMultiplier = kills / ZombiesPerLevel;
        if (CurrentMultiplier > 1)
            rewards.Set(CurrentMultiplier);
        levelProgressInfos[^1].BoostMultiplier = rewards.Multiplier;
    }

    private void OnLevelUp()
    {
        levelProgressInfos.Add(new LevelProgressInfo(Character.Level));
        // A level reached during a pause still gets its entry, with a boost of 0, but rewards stay
        // as usual.
        if (IsPaused)
            return;

        AdjustBonuses();
        rewards.Apply();
    }

    private void UpdateStats(ZombieHitInfo kill) => levelProgressInfos[^1].Kills += kill.DamageInfo.IsFromLocalPlayer ? 1 : 0;

    private void UpdateGoldGained(int balance)
    {
        // The sign of the change decides which total grows: from 100 to 150 adds 50 to the gain,
        // and from there to 120 adds 30 to the spending.
        TotalGoldGain += Math.Max(0, balance - startGoldValue);
        TotalGoldSpent += Math.Max(0, startGoldValue - balance);
        startGoldValue = balance;
    }

    private void UpdateGems(int balance)
    {
        TotalGemsSpent += Math.Max(0, startGemsValue - balance);
        startGemsValue = balance;
    }

    private void UpdateCurrencySpending(SpendingType type, int amount) =>
        CurrencySpent[type] = CurrencySpent.GetValueOrDefault(type) + amount;
}
