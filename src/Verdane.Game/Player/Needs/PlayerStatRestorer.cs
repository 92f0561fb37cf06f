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

    public PlayerStatType StatType => statType;

    /// <summary>Applies each of an item's effects that has a stat to go to.</summary>
    public static void Apply(Item item, SceneObject consumer)
    {
        foreach (var effect in item.ItemEffects)
            RestorerOf(effect)?.Use(consumer, effect);
    }

    /// <summary>Whether an item would still do some good, after all that was consumed before it.</summary>
    public static bool IsOfUse(Item item, SceneObject consumer)
    {
        var stats = consumer.GetInParents<PlayerStatsRestorer>();
        foreach (var effect in item.ItemEffects)
        {
            if (RestorerOf(effect) is { } restorer
                && stats?.WouldImprove(restorer.StatType, effect.AffectValue) == true)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Shows how full the needs are that an item is for.</summary>
    public static void ShowNeeds(Item item, SceneObject consumer)
    {
        var needs = consumer.GetInParents<PlayerController>()?.PlayerNeedsController;
        foreach (var effect in item.ItemEffects)
        {
            if (RestorerOf(effect) is { } restorer)
                needs?.GetController(restorer.StatType)?.InvokeWarning();
        }
    }

    public bool Use(SceneObject target, ItemEffectsData? effects)
    {
        if (effects is not null)
        {
            target.GetInParents<PlayerStatsRestorer>()?.Restore(
                statType,
                new OverTimeEffect(effects.AffectValue, effects.RestoreDurationTime));
        }

        return true;
    }

    private static PlayerStatRestorer? RestorerOf(ItemEffectsData effect) => NeedsToRestore.Find(restorer => restorer.Type == effect.Type);
}
