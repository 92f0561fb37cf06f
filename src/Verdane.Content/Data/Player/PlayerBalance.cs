namespace Verdane.Content.Data;

/// <summary>How the player grows, and the records that the game's balance is made of.</summary>
public static class PlayerBalance
{
    public static readonly PlayerStatUpgradeStrategy Stats = new() { AssetName = "PlayerStats", speedScaling = 2 };

    /// <summary>The kills that each level takes. Quests pay for a good part of them.</summary>
    public static readonly PlayerProgressionCurveScriptable Progression = new()
    {
        AssetName = "PlayerProgression",
        progressionCurve = Curve.Linear((1, 9), (2, 14), (5, 28), (10, 50), (20, 85), (50, 180), (99, 350)),
    };

    public static readonly DamageModifiersConfig BodyParts = new()
    {
        AssetName = "BodyParts",
        defaultPartMultipliers =
        [
            new() { AffectedPart = SimplifiedBodyPart.Head, ModifierValue = 2 },
            new() { AffectedPart = SimplifiedBodyPart.LeftLeg, ModifierValue = 0.75f },
            new() { AffectedPart = SimplifiedBodyPart.RightLeg, ModifierValue = 0.75f },
        ],
    };

    public static readonly MerchantBalanceData Merchant = new()
    {
        merchantRefreshCooldown = 1800,
        totalNumberOfItems = (50, 80),
        maxNumberOfUniqueItems = (18, 24),
    };

    public static readonly PVPBalanceData Pvp = new();

    public static readonly SideActivitiesBalanceData SideActivities = new()
    {
        SideActivityMilestoneBalanceDataList =
            [new(1, 3, 5, 5), new(2, 6, 10, 10), new(3, 10, 20, 20), new(4, 15, 35, 35), new(5, 20, 60, 60)],
    };
}
