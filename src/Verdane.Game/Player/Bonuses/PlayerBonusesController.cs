/*
 * Keeps one entry for each running bonus, counts the entries down every frame and drops them when
 * their time is up. AddBonus fills the list, and BonusMultiplier sums it afresh on each call, so
 * an expired bonus stops counting without any further step.
 */
namespace Verdane.Game.Player;

/// <summary>The local player's timed bonuses. They are not saved, and end with the scene.</summary>
public sealed class PlayerBonusesController : SceneSingleton<PlayerBonusesController>
{
    private readonly List<BonusInfo> activeBonuses = [];

    /// <summary>1 plus what the active bonuses of a type add.</summary>
    public float BonusMultiplier(BonusType type)
    {
        // Bonuses add up and do not compound: two of the same type with 0.5 each give 2, not 2.25.
        var sum = 1f;
        foreach (var active in activeBonuses)
            sum += active.Bonus.Type == type ? active.Multiplier : 0;
        return sum;
    }

    public bool HasBonus(BonusType type) => Enum.IsDefined(type);

    public bool HasActiveBonus(BonusType type) => activeBonuses.Exists(active => active.Bonus.Type == type);

    public float BonusDurationLeft(IPlayerBonus playerBonus) => EntryOf(playerBonus)?.TimeRemaining ?? 0;

    public void AddBonus(IPlayerBonus playerBonus)
    {
        if (!playerBonus.IsCumulative)
            RemoveActiveBonus(playerBonus);
        activeBonuses.Add(new BonusInfo(playerBonus));
    }

    public void RemoveActiveBonus(IPlayerBonus playerBonus)
    {
        if (EntryOf(playerBonus) is { } active)
            activeBonuses.Remove(active);
    }

    /// <summary>
    /// The test also does the counting down, so it must run exactly once per entry and frame.
    /// </summary>
    protected override void OnFrame() => activeBonuses.RemoveAll(static active => (active.TimeRemaining -= Time.Delta) <= 0);

    private BonusInfo? EntryOf(IPlayerBonus playerBonus) => activeBonuses.FindBy(static active => active.Bonus, playerBonus);

    private sealed class BonusInfo(IPlayerBonus bonus)
    {
        public IPlayerBonus Bonus { get; } = bonus;

        /// <summary>
        /// Read once when the bonus is added, so a later change to the source's Multiplier leaves
        /// the running entry as it was.
        /// </summary>
        public float Multiplier { get; } = bonus.Multiplier;

        public float TimeRemaining { get; set; } = bonus.Duration;
    }
}
