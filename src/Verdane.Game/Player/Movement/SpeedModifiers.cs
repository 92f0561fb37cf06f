namespace Verdane.Game.Player;

/// <summary>What changes the local player's pace: improvements, the stat points spent on speed and timed bonuses.</summary>
public sealed class SpeedModifiers(PlayerStatUpgradeStrategy upgradeStrategy)
{
    private float speedModifiersPercent;
    private float speedModifiersPercentFromSave;

    public static float MovementMultiplier => PlayerBonusesController.Current?.BonusMultiplier(BonusType.Movement) ?? 1;

    /// <summary>1 is the plain pace.</summary>
    public float SpeedPercentage => Math.Max(0, (speedModifiersPercent + 1 + speedModifiersPercentFromSave) * MovementMultiplier);

    public void AddSpeedPercent(float toAdd) => speedModifiersPercent = Math.Max(-1, speedModifiersPercent + toAdd);

    public void UpdateFromSaveMovementSpeed() => speedModifiersPercentFromSave =
        PlayerSaveController.CurrentPlayerSave.Skills.GetTotalStatValue(upgradeStrategy, SkillPointType.MovementSpeed) * 0.01f;
}
