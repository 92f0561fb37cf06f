/*
 * Lists what points, trainings, improvements and timed bonuses promise. Four helpers each join a
 * switch that grants or withdraws the purchase, a gauge that reads its effect, and a judge built
 * from the worth in the game's own balance data. Building the list reads those worths but grants
 * nothing; the caller does that through Grant, going off, on and off again. Each switch therefore
 * has to work from either state.
 */
using static Verdane.Scenarios.Promise;
using Judge = System.Func<float, System.Func<float, float, bool>>;
using Measure = System.Func<System.Threading.Tasks.Task<float>>;

namespace Verdane.Scenarios;

/// <summary>
/// What the points of each level, gold and gems buy besides skills and things, each with what its card says that it is worth.
/// </summary>
internal static class Purchases
{
    private const int Spent = 10;

    /// <summary>
    /// Looked up at each use, whereas Points keeps the Skills that it finds while the list is
    /// built.
    /// </summary>
    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    /// <summary>
    /// Flat worths are judged by Adds and shares by Scales: a damage reduction of 0.2 has to leave
    /// 0.8 of the blow. The worth of movement points is in percent, hence the division by 100.
    /// Recovery sums ten rises, hence the factor of ten. An improvement with two effects, such as
    /// GameItems.FireImprovement, has a promise for each.
    /// </summary>
    public static Promise[] Promises(PurchaseGauges gauge) =>
    [
        Points(SkillPointType.MaxHp, Reading(gauge.MaxHealth), worth => Adds(worth, give: 1)),
        Points(SkillPointType.HpRegen, gauge.Recovery, worth => Adds(10 * worth, give: 1 + worth)),
        Points(SkillPointType.MovementSpeed, gauge.Pace, worth => Scales(1 + worth / 100)),

        Training(TrainingCategory.strength, Trainings.Strength, gauge.DamageOfASwing, worth => Scales(1 + worth)),
        Training(TrainingCategory.precision, Trainings.Precision, gauge.DamageOfAShot, worth => Scales(1 + worth)),
        Training(TrainingCategory.endurance, Trainings.Endurance, Reading(gauge.MaxHealth), worth => Adds(worth)),
        Training(TrainingCategory.agility, Trainings.Agility, gauge.DamageOfABlow, worth => Scales(1 - worth)),
        Training(TrainingCategory.reflex, Trainings.Reflex, gauge.ShareOfBlocks, worth => Adds(worth, give: 0.05f)),

        Wearing(GameItems.HealthImprovement, BuffType.IncreaseMaxHpFlat, Reading(gauge.MaxHealth), worth => Adds(worth)),
        Wearing(GameItems.DamageImprovement, BuffType.MeleeDamagePercent, gauge.DamageOfASwing, worth => Scales(1 + worth)),
        Wearing(GameItems.PoisonImprovement, BuffType.HpRegenFlat, gauge.Recovery, worth => Adds(10 * worth, give: worth)),
        Wearing(GameItems.CriticalImprovement, BuffType.BlockChance, gauge.ShareOfBlocks, worth => Adds(worth, give: 0.05f)),
        Wearing(GameItems.SpeedImprovement, BuffType.SlowPercent, gauge.Pace, worth => Scales(1 - worth, give: 0.02f)),
        Wearing(GameItems.ArmorImprovement, BuffType.DamageReductionPercent, gauge.DamageOfABlow, worth => Scales(1 - worth)),
        Wearing(GameItems.ShockImprovement, BuffType.ReflectionChance, gauge.ShareOfBlowsThrownBack, worth => Adds(worth, give: 0.05f)),
        Wearing(GameItems.FireImprovement, BuffType.IncreaseMaxHpPercent, Reading(gauge.MaxHealth), worth => Scales(1 + worth)),
        Wearing(GameItems.FireImprovement, BuffType.HpRegenPercent, gauge.Recovery, worth => Scales(1 + worth, give: 0.15f)),

        Bonus(BonusType.Exp, Reading(PurchaseGauges.Experience)),
        Bonus(BonusType.Coins, Reading(gauge.Gold)),
        Bonus(BonusType.Damage, gauge.DamageOfAShot),
        Bonus(BonusType.Damage, gauge.DamageOfASwing),
        Bonus(BonusType.Loot, gauge.Loot),
        Bonus(BonusType.Ammo, Reading(PurchaseGauges.RoundsInAPack)),
        Bonus(BonusType.Movement, gauge.Pace),
        Bonus(BonusType.HealthRegeneration, gauge.Recovery),
    ];

    private static Promise Points(SkillPointType type, Measure measure, Judge holds)
    {
        var (stats, skills) = (PlayerBalance.Stats, Character.Skills);
        // Only the difference from no points is promised, so a base value cancels out: 100 at none
        // and 150 at ten make a worth of 50.
        return new($"Points for {type}", Spend, measure, holds(WorthOf(Spent) - WorthOf(0)));

        float WorthOf(int points) => stats.CalculateCurrStatsValue(points, type);
        void Spend(bool all) =>
            skills.SetSkill(On(SkillPointType.MaxHp, all), On(SkillPointType.HpRegen, all), On(SkillPointType.MovementSpeed, all));
        // SetSkill takes the three stats together, so the two that are not being measured get 0,
        // and withdrawing sets the three to 0.
        int On(SkillPointType other, bool all) => all && other == type ? Spent : 0;
    }

    private static Promise Training(TrainingCategory category, TrainingTabData table, Measure measure, Judge holds) => new(
        $"Training of {category}",
        isDone =>
        {
            // Sets the level one short of the goal and lets the game raise it by its own route.
            // With a table of six rows, 4 becomes 5, the last row, and -1 becomes 0, which stands
            // for untrained.
            Character.TrainingLevels[(int)category] = isDone ? table.Length - 2 : -1;
            PlayerSaveController.IncreaseTrainingLevel(category);
        },
        measure,
        holds(table[table.Length - 1]!.ValueIncrease));

    private static Promise Wearing(Item item, BuffType type, Measure measure, Judge holds)
    {
        var improvement = GameItems.Improvements.GetItemById(item.Id)!;
        // Takes the effect of the type asked for at common rarity, the rarity that the judge then
        // relies on.
        var worth = improvement.GetEffectValue(improvement.Effects.Find(effect => effect.Type == type)!, RarityType.Common);
        // The asset name is what the scenario looks for when it checks that no improvement lacks a
        // promise, so it must stay the promise's name.
        return new(item.AssetName, Wear, measure, holds(worth));

        void Wear(bool isWorn)
        {
            // Adds the item even when it is to be taken off, so that the lookup of its pointer
            // below finds one. The flags keep the backpack's limit and notifications out of it.
            BackpackController.Instance.AddItem(item, 1, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
            var pointer = PlayerSaveController.GetFirstItemSaveDataById(item.Id)!.Pointer;
            // Changes the improvement only if its state differs from the one wanted, so
            // withdrawing what is not worn does nothing.
            if (isWorn != Character.GetEquippedImprovements().Contains(pointer))
                Character.ChangeImprovement(pointer, isWorn);
        }
    }

    private static Promise Bonus(BonusType type, Measure measure)
    {
        var (bonuses, offer) = (PlayerBonusesController.Instance, BonusOffers.All.playerBonuses.Find(offer => offer.Type == type)!);
        // The multiplier is itself the expected ratio: for 1.5, anything from 1.35 to 1.65 holds.
        return new($"Bonus on {type}", Take, measure, Scales(offer.GetRealMultipler(), give: 0.15f));

        // The cast gives the conditional a delegate type; the chosen method is then called with
        // the offer. Removal comes first in a run, before the bonus was ever added.
        void Take(bool isTaken) => (isTaken ? (Action<IPlayerBonus>)bonuses.AddBonus : bonuses.RemoveActiveBonus)(offer);
    }
}
