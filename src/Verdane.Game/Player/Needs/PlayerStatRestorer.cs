namespace Verdane.Game.Player;

/// <summary>Passes one kind of effect of food or medicine on to the stat that it restores.</summary>
public sealed class PlayerStatRestorer(BuffType buffType, PlayerStatType statType) : IConsumableItem
{
    private static readonly List<PlayerStatRestorer> NeedsToRestore =
    [
        new(BuffType.HPRestorer, PlayerStatType.Health),
        new(BuffType.StaminaRestorer, PlayerStatType.Stamina),
        new(BuffType.ThirstRestorer, PlayerStatType.Thirst),
        new(BuffType.HungerRestorer, PlayerStatType.Hunger),
        new(BuffType.Antidote, PlayerStatType.Poisoning),
    ];

    public BuffType Type => buffType;

    /// <summary>Applies each of an item's effects that has a stat to go to.</summary>
    public static void Apply(Item item, SceneObject consumer)
    {
        foreach (var effect in item.ItemEffects)
            NeedsToRestore.Find(restorer => restorer.Type == effect.Type)?.Use(consumer, effect);
    }

    public bool Use(SceneObject target, ItemEffectsData? effects)
    {
        if (effects is not null)
            target.GetInParents<PlayerStatsRestorer>()?.Restore(
                statType,
                new OverTimeEffect(effects.AffectValue, effects.RestoreDurationTime));
        return true;
    }
}
