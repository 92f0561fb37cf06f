/*
 * Turns an amount of experience into levels, cost and damage for the weapon given to SetWeapon,
 * which must be called first. Preview and ResetSlider both go through SetSelection, which updates
 * TotalExp and the price; Preview then animates the bar, while ResetSlider jumps. The display is
 * drawn from currentExp, which trails TotalExp during an animation. LevelUp alone stores a result,
 * and it charges nothing itself.
 */
namespace Verdane.Game.Combat;

/// <summary>Works out and shows what feeding experience to a weapon would bring and cost.</summary>
public sealed class WeaponLevelUpInfo : Component
{
    private const int FirstWeaponsMaxRank = 2;
    private const string MaxKey = "Max";

    [Wired] internal RankIconController RankController;
    [Wired] internal Label levelNrText;
    [Wired] internal Label levelChangeText;
    [Wired] internal Label dpsText;
    [Wired] internal Label dpsChangeText;
    [Wired] internal Label totalExpIncreaseText;
    [Wired] internal Label currentLevelExpText;
    [Wired] internal Gauge expSlider;
    [Wired] internal ButtonWithCost buttonWithCost;

    private ItemSaveData weaponSave = null!;
    private Item weapon = null!;
    /// <summary>
    /// The experience now on display. It outlives an interrupted animation, so the next one starts
    /// from where the bar stopped.
    /// </summary>
    private float currentExp;

    /// <summary>Tells whether the selection takes the weapon to the last level of its rank.</summary>
    public event Action<bool>? OnLevelReachMax;

    public event Action<bool>? OnAnimationRunning;
    public event Action? OnDisableLevelUpInfo;

    public int CurrentRank => weaponSave.Rank;

    public int CurrentLevel => weaponSave.Lvl;

    public int MaxLevel => UpgradePattern.MaxLevelByRank(CurrentRank);

    public int MaxRank => UpgradePattern.MaxRank;

    /// <summary>The stored experience and the selection together.</summary>
    public int TotalExp { get; private set; }

    private UpgradePattern UpgradePattern => weapon.PatternFor(weaponSave.Rarity);

    private int ExpPerLevel => ExpForLevel(CurrentRank, MaxRank);

    public void SetWeapon(ItemSaveData save, Item item)
    {
        weaponSave = save;
        weapon = item;
        TotalExp = save.Exp;
    }

    public int ExpForLevel(int rank, int maxRank) =>
        UpgradePattern.ExpForLevelByRank(rank, weapon.LevelRequirement) * ExpRequirementsMultiplier(maxRank);

    /// <summary>
    /// Whole levels gained, counted from the start of the current level: 250 at 100 per level is 2.
    /// </summary>
    public int GetLevelFromExp(int exp) => exp / ExpPerLevel;

    /// <summary>
    /// Gains stop at the rank's last level: from 9 of 10, experience for 2 levels gives 1. The
    /// inner Max keeps the upper bound from going below 0, where Clamp would throw.
    /// </summary>
    public int GetLevelChange(int newExpAmount) => Math.Clamp(GetLevelFromExp(newExpAmount), 0, Math.Max(0, MaxLevel - CurrentLevel));

    /// <summary>
    /// Stored experience counts too: 60 stored and 50 added reach one level at 100 each. Each
    /// gained level costs the same, the price for the weapon as now saved.
    /// </summary>
    public int LevelUpCost(int expIncrease) =>
        UpgradePattern.UpgradeCost(weaponSave, weapon) * GetLevelChange(weaponSave.Exp + expIncrease);

    /// <summary>
    /// At 100 per level, 250 leaves 50 to go; exactly 200 leaves a full 100, not 0.
    /// </summary>
    public int GetExpForNextLevel() => ExpPerLevel - TotalExp % ExpPerLevel;

    /// <summary>
    /// At level 7 of 10 with 100 per level and a total of 250, 50 is still needed.
    /// </summary>
    public int GetExpForMaxLevel() => Math.Max(0, ExpPerLevel * (MaxLevel - CurrentLevel) - TotalExp);

    /// <summary>Shows the price of a selection, and moves the bar there from wherever it is.</summary>
    public void Preview(int expIncrease)
    {
        // This also stops a running animation, so two never move the bar at once.
        SetSelection(expIncrease);
        StartRoutine(AnimateLevelIncrease());
    }

    /// <summary>Shows the weapon as it is stored.</summary>
    public void ResetSlider()
    {
        SetSelection(0);
        currentExp = TotalExp;
        SetAllLevelInfo();
    }

    public void LevelUp(int expIncrease)
    {
        var newExpAmount = weaponSave.Exp + expIncrease;
        PlayerSaveController.SetWeaponLvl(weaponSave.Pointer, CurrentLevel + GetLevelChange(newExpAmount));
        // The remainder carries over: level 3 with 60 stored and 170 added, at 100 per level,
        // becomes level 5 with 30.
        weaponSave.Exp = newExpAmount % ExpPerLevel;
        ResetSlider();
    }

    protected override void OnDisable() => OnDisableLevelUpInfo?.Invoke();

    /// <summary>
    /// Maximum ranks up to 2 give 1, 3 gives 2 and 4 gives 3. Without the first case, a maximum
    /// rank of 1 would give 0 and GetLevelFromExp would divide by zero.
    /// </summary>
    private static int ExpRequirementsMultiplier(int maxRank) => maxRank <= FirstWeaponsMaxRank ? 1 : maxRank - 1;

    private void SetSelection(int expIncrease)
    {
        StopRoutines();
        TotalExp = weaponSave.Exp + expIncrease;
        buttonWithCost.SetCost(LevelUpCost(expIncrease), CurrencyType.Basic);
        CheckIfMaxLevel(CurrentLevel + GetLevelChange(TotalExp));
    }

    private void CheckIfMaxLevel(int nextLevel) => OnLevelReachMax?.Invoke(nextLevel >= MaxLevel);

    private IEnumerator<Wait> AnimateLevelIncrease()
    {
        OnAnimationRunning?.Invoke(true);
        var start = currentExp;
        for (var seconds = Time.UnscaledDelta; seconds < 1; seconds += Time.UnscaledDelta)
        {
            // Eases in and out over one second: about 0.16 of the way after a quarter second, half
            // after half a second. Unscaled time keeps it independent of the game's time scale.
            currentExp = Scalar.Mix(start, TotalExp, seconds * seconds * (3 - 2 * seconds));
            SetAllLevelInfo();
            yield return Wait.Frame;
        }

        // The loop ends without reaching the full second exactly, so the final value is set here.
        currentExp = TotalExp;
        SetAllLevelInfo();
        OnAnimationRunning?.Invoke(false);
    }

    private void SetAllLevelInfo()
    {
        // Uses the displayed experience, so level and damage count up along with the bar.
        var levelChange = GetLevelChange((int)currentExp);
        var nextLevel = CurrentLevel + levelChange;
        var expIncrease = (int)MathF.Round(currentExp) - weaponSave.Exp;
        RankController.SetRank(CurrentRank, MaxRank);
        levelNrText.Text = $"{Math.Min(nextLevel, MaxLevel)}";
        dpsText.Text = string.Create(LocalizationController.Numbers, $"{GetDps(nextLevel)}");
        levelChangeText.Text = $"(+{levelChange})";
        // The difference of two rounded floats can carry noise, such as 0.1999998, so it is
        // rounded again.
        dpsChangeText.Text = string.Create(LocalizationController.Numbers, $"(+{MathF.Round(GetDps(nextLevel) - GetDps(CurrentLevel), 2)})");
        totalExpIncreaseText.Text = $"(+{expIncrease})";
        SetChangeTextActivity(activeExpChange: expIncrease != 0, activeLevelAndDPSChange: levelChange != 0);

        SetSliderValues(isAtMax: nextLevel >= MaxLevel);
    }

    private void SetChangeTextActivity(bool activeExpChange, bool activeLevelAndDPSChange)
    {
        totalExpIncreaseText.Object.SetActive(activeExpChange);
        levelChangeText.Object.SetActive(activeLevelAndDPSChange);
        dpsChangeText.Object.SetActive(activeLevelAndDPSChange);
    }

    private void SetSliderValues(bool isAtMax)
    {
        expSlider.Max = ExpPerLevel;
        // At the last level the bar is full; otherwise it shows the remainder, so 250 at 100 per
        // level reads 50/100.
        expSlider.Value = isAtMax ? ExpPerLevel : currentExp % ExpPerLevel;
        currentLevelExpText.Text = isAtMax ? LocalizationController.Text(MaxKey) : $"{(int)currentExp % ExpPerLevel}/{ExpPerLevel}";
    }

    private float GetDps(int level) => MathF.Round(weapon.WeaponData.CalculateDamage(CurrentRank, level, weaponSave.Rarity), 1);
}
