namespace Verdane.Content.Data;

/// <summary>What each stat's training gives and costs. Every level brings a little less than the one before, and takes longer.</summary>
internal static class Trainings
{
    /// <summary>With all five stats at this level, the character holds the last badge.</summary>
    private const int MaxLevel = 12;

    /// <summary>The level at which a stat would have half of what it can ever give.</summary>
    private const float HalfwayLevel = 24;

    private const int FirstCost = 40;

    public static readonly TrainingTabData Strength = Table(nameof(Strength), best: 0.6f, step: 0.01f);
    public static readonly TrainingTabData Precision = Table(nameof(Precision), best: 0.6f, step: 0.01f);

    /// <summary>The chance to block part of a hit.</summary>
    public static readonly TrainingTabData Reflex = Table(nameof(Reflex), best: 0.36f, step: 0.01f);

    /// <summary>How much of a blocked hit is stopped, by the level of reflex.</summary>
    public static readonly TrainingTabData BlockedDamage = Table(nameof(BlockedDamage), best: 30, step: 1);

    public static readonly TrainingTabData Endurance = Table(nameof(Endurance), best: 100, step: 1);
    public static readonly TrainingTabData Agility = Table(nameof(Agility), best: 0.25f, step: 0.01f);

    private static TrainingTabData Table(string name, float best, float step)
    {
        var table = new TrainingTabData
        {
            AssetName = name,
            valueIncreaseA = -HalfwayLevel,
            valueIncreaseB = -1,
            valueIncreaseC = 1,
            valueIncreaseD = MaxLevel / (MaxLevel + HalfwayLevel) / best,
        };
        table.TrainingProgressTabs = [.. Enumerable.Range(0, MaxLevel + 1).Select(level => Entry(table, level, step))];
        return table;
    }

    private static TrainingProgressTab Entry(TrainingTabData table, int level, float step)
    {
        var value = MathF.Round(table.TrainingValueIncreaseFunction(level) / step) * step;
        var seconds = (long)TimeSpan.FromMinutes(table.TrainingTimeFunction(level + 1)).TotalSeconds;
        var gold = ((int)(FirstCost * MathF.Pow(level + 1, 1.7f))).RoundToLogicalInt();
        return new TrainingProgressTab(value, gold, Math.Max(1, TrainingTabData.GemsCost(seconds)), seconds);
    }
}
