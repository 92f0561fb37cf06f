/*
 * Feeds the base class's damage calculation with a player's values. The base applies the reduction
 * first and then rolls for a block, reading the overridden getters at every hit, so a changed
 * training, bonus or buff counts from the next hit. Buffs last until the caller removes them with
 * the amount it added.
 */
namespace Verdane.Game.Combat;

/// <summary>A player's defence, which comes from trainings, timed bonuses and improvements.</summary>
public sealed class DamageReductorPlayer : DamageReductor
{
    internal TrainingStat damageReductionTraining;
    internal TrainingStat damageBlockChanceTraining;
    internal TrainingStat damageToBlockTraining;

    private readonly List<float> buffReductions = [];
    /// <summary>
    /// The share that buffs let through, where 1 means no buff. Buffs of 0.5 and 0.2 leave 0.5 *
    /// 0.8 = 0.4.
    /// </summary>
    private float buffDamageReduction = 1;
    private float buffDamageBlockChance;
    private int buffDamageToBlock;

    public override float DamageReductionMultiplier => damageReductionTraining.Value;

    public override float DamageBlockChance => damageBlockChanceTraining.Value;

    public override int DamageToBlock => (int)damageToBlockTraining.Value;

    public override float GetDamageReduction()
    {
        // A multiplier of 1.1 becomes a bonus of 0.1, and without a controller the bonus is 0.
        // With a training of 0.2 and one buff of 0.5, 0.8 * 0.9 * 0.5 = 0.36 of the hit gets
        // through.
        var bonus = (PlayerBonusesController.Current?.BonusMultiplier(BonusType.DamageReduction) ?? 1) - 1;
        return base.GetDamageReduction() * (1 - bonus) * buffDamageReduction;
    }

    public override float GetDamageBlockChance() => DamageBlockChance + buffDamageBlockChance;

    public override int GetDamageToBlock() => DamageToBlock + buffDamageToBlock;

    public void AddBuffDamageReduction(float reduction)
    {
        buffReductions.Add(reduction);
        MultiplyReductions();
    }

    public void RemoveBuffDamageReduction(float reduction)
    {
        // Takes out one entry of exactly this value, so equal buffs from two sources end one at a
        // time. An unknown value changes nothing.
        buffReductions.Remove(reduction);
        MultiplyReductions();
    }

    public void AddBuffBlockChance(float chance) => buffDamageBlockChance += chance;

    public void RemoveBuffBlockChance(float chance) => buffDamageBlockChance -= chance;

    public void AddBuffDamageToBlock(int amount) => buffDamageToBlock += amount;

    public void RemoveBuffDamageToBlock(int amount) => buffDamageToBlock -= amount;

    // Worked out afresh, because a full reduction could not be divided out again.
    private void MultiplyReductions() => buffDamageReduction = buffReductions.Aggregate(1f, (product, share) => product * (1 - share));
}
