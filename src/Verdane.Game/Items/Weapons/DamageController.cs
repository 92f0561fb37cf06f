/*
 * Works out the damage increase on demand from trainings, the current buff and a skill bonus, and
 * tells listeners to read it again when a training level rises.
 */
namespace Verdane.Game.Items;

/// <summary>Sums what training, buffs and skills add to a weapon's damage multiplier.</summary>
public sealed class DamageController : Component
{
    [Wired] internal TrainingTabData trainingData;

    /// <summary>The trainings that raise this weapon's damage.</summary>
    internal List<TrainingCategory> categories = [];

    internal float buffMulitiplier;

    public event Action? OnDamageBonusUpdate;

    public float MultiplierIncrease => GetMultiplierIncreaseRatio(trainingData, categories);

    /// <summary>
    /// The bonus is a factor, so 1.2 becomes an increase of 0.2; without a controller the result is
    /// 0.
    /// </summary>
    public static float GetDamageIncreaseRatioFromSkill() =>
        (SkillsBonusesController.Current?.GetBonus(BonusType.BonusDamageDependentOnHp) ?? 1) - 1;

    public float GetMultiplierIncreaseRatio(TrainingTabData training, List<TrainingCategory> trainedIn)
    {
        var sum = 0f;
        foreach (var category in trainedIn)
            sum += new TrainingStat(category, training).Value;

        // Parts are added, not multiplied: trainings of 0.1 and 0.05 with a buff of 0.2 and no
        // skill give 0.35.
        return sum + (buffMulitiplier + GetDamageIncreaseRatioFromSkill());
    }

    public void ResetBuffEffect() => buffMulitiplier = 0;

    protected override void OnCreate() => PlayerSaveController.OnTrainingLevelIncrease += UpdateTrainingDamage;

    /// <summary>
    /// The event is static and would otherwise keep calling a destroyed component.
    /// </summary>
    protected override void OnDestroy() => PlayerSaveController.OnTrainingLevelIncrease -= UpdateTrainingDamage;

    private void UpdateTrainingDamage(TrainingCategory category) => OnDamageBonusUpdate?.Invoke();
}
