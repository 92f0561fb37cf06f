/*
 * Once the player has authority, each change of a need rechecks all the conditions, and health
 * regeneration is started or stopped to match. It starts only if it is not already running.
 */
namespace Verdane.Game.Player;

/// <summary>Lets the player's health regenerate only while every need is met.</summary>
public sealed class PlayerNeedsHealthRegenController : Component, IPlayerComponentSetupable
{
    [Wired] internal HealthRegenController regenController;
    internal List<PlayerStatThresholdCondition> needsRegenConditions = [];

    /// <summary>
    /// Conditions on other kinds of stat still count in CanRegenerate, but their changes do not
    /// trigger a check.
    /// </summary>
    private IEnumerable<PlayerNeedController> Needs => needsRegenConditions.Select(gate => gate.PlayerStat).OfType<PlayerNeedController>();

    public void AutorityChange(bool hasAutority)
    {
        if (!hasAutority)
            return;
        foreach (var need in Needs)
            need.OnSatiationChanged += UpdateHealthRegenState;
        // Sets the state at once instead of waiting for the first change; the argument is not
        // used.
        UpdateHealthRegenState(0);
    }

    public bool CanRegenerate() => needsRegenConditions.TrueForAll(static gate => gate.CheckCondition());

    /// <summary>
    /// Throws if no condition watches the stat, so ask only for types that are listed.
    /// </summary>
    public float GetNeedRegenThreshold(PlayerStatType type) =>
        needsRegenConditions.First(gate => gate.PlayerStat.StatType == type).Threshold;

    protected override void OnDisable()
    {
        foreach (var need in Needs)
            need.OnSatiationChanged -= UpdateHealthRegenState;
    }

    private void UpdateHealthRegenState(float change)
    {
        // Stopping also calls off a start that is still waiting.
        if (!CanRegenerate())
            regenController.StopRegen();
        else if (!regenController.IsRegeneratingHp)
            regenController.StartHealthRegeneration();
    }
}
