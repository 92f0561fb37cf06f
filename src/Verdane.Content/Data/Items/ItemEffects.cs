/*
 * Turns a share and an optional duration into an effect record, with every helper going through
 * Effect to choose the buff type and the sign.
 */
namespace Verdane.Content.Data;

/// <summary>What food and medicine do, each as a share of the stat's full value.</summary>
internal static class ItemEffects
{
    public static ItemEffectsData Hunger(float share) => Effect(BuffType.HungerRestorer, share);

    public static ItemEffectsData Thirst(float share) => Effect(BuffType.ThirstRestorer, share);

    public static ItemEffectsData Health(float share, float seconds = 0) => Effect(BuffType.HPRestorer, share, seconds);

    public static ItemEffectsData Stamina(float share, float seconds = 0) => Effect(BuffType.StaminaRestorer, share, seconds);

    /// <summary>
    /// Shares the Antidote buff with Poison and differs only in sign: Cure(0.5f) stores -0.5, so
    /// callers pass a positive share to both.
    /// </summary>
    public static ItemEffectsData Cure(float share) => Effect(BuffType.Antidote, -share);

    public static ItemEffectsData Poison(float share) => Effect(BuffType.Antidote, share);

    private static ItemEffectsData Effect(BuffType type, float share, float seconds = 0) =>
        new() { type = type, valueToRestore = share, restoreDurationTime = seconds };
}
