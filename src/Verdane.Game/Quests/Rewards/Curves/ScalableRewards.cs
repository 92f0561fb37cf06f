namespace Verdane.Game.Quests;

/// <summary>The gold and experience that one enemy of a level is worth: the unit in which other rewards are measured.</summary>
public sealed class ScalableRewards
{
    internal float rewardVariance = 0.25f;
    internal int expReward;

    /// <summary>Applies to gold drops in development builds only.</summary>
    internal float goldMultiplier = 1;
    internal Curve expCurve = Curve.Constant(0);
    internal Curve goldCurve = Curve.Constant(0);

    /// <summary>The share by which an enemy's experience grows on reaching a level.</summary>
    public static double ExperienceRewardFunction(int level) =>
        GrowthAt(level, GlobalSettings.balancePredefinedData.ExperienceRewardFunction);

    public static int CalculateGoldDrop(float expectedValue, float variance) =>
        Scalar.Round(Rng.Range((1 - variance) * expectedValue, (1 + variance) * expectedValue));

    public float GetGoldReward(int level, bool includeMultiplier) =>
        MathF.Round(Multiplier(BonusType.Coins, includeMultiplier) * goldCurve.Evaluate(level));

    public int GetExpReward(int level, bool includeMultiplier) =>
        (int)(Multiplier(BonusType.Exp, includeMultiplier) * MathF.Round(expCurve.Evaluate(level)));

    public float GetRandomizedGoldReward(int level, bool includeMultiplier) =>
        MathF.Round(Multiplier(BonusType.Coins, includeMultiplier) * GetIntegerGoldReward(level));

    public int GetIntegerGoldReward(int level) =>
        CalculateGoldDrop(goldCurve.Evaluate(level) * (App.IsDevelopmentBuild ? goldMultiplier : 1), rewardVariance);

    /// <param name="amount">With the running bonus, which is not applied a second time.</param>
    public void GiveExpReward(int amount) => PlayerSaveController.AddFlatExperience(amount);

    /// <inheritdoc cref="GiveExpReward"/>
    public void GiveBasicReward(int amount) => PlayerSaveController.CurrentPlayerSave.GiveCurrency(amount, CurrencyType.Basic);

    /// <summary>Builds the experience curve. The function's value is passed in, since this runs before the settings are loaded.</summary>
    public ScalableRewards CacheCurve(int numberOfLevelsToCache, float functionValue = 400)
    {
        var keys = new (float Level, float Value)[numberOfLevelsToCache];
        for (var level = 0; level < keys.Length; level++)
            keys[level] = (level, level == 0 ? expReward : (float)(keys[level - 1].Value * (1 + GrowthAt(level, functionValue))));

        expCurve = Curve.Eased(keys);
        return this;
    }

    private static double GrowthAt(int level, float functionValue) => 1 / (1.0 / functionValue * level + 0.025) / 100;

    private static float Multiplier(BonusType bonus, bool isIncluded) =>
        isIncluded ? PlayerBonusesController.Current?.BonusMultiplier(bonus) ?? 1 : 1;
}
