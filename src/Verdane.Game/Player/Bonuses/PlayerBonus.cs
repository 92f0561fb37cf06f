namespace Verdane.Game.Player;

/// <summary>A timed bonus that the player is offered.</summary>
public sealed class PlayerBonus : IPlayerBonus
{
    internal Sprite? bonusIcon;
    internal BonusType type;
    internal float multiplier = 1;
    internal int duration = 1;
    internal int premiumCurrencyPrice = 1;
    internal bool enableWatchAdToActivate = true;
    internal int weight = 1;
    internal bool isCumulative;

    public Sprite? BonusIcon => bonusIcon;

    public BonusType Type => type;

    public int Duration => duration;

    public float Multiplier => multiplier;

    public bool IsCumulative => isCumulative;

    public int PremiumCurrencyPrice => premiumCurrencyPrice;

    public bool EnableWatchAdToActivate => enableWatchAdToActivate;

    /// <summary>Whether the player may take it at all, for an advert or for gems.</summary>
    public bool CanBeTaken => IsFree || PlayerSaveController.CanBuyByGems();

    public bool IsAffordable => IsFree || PlayerSaveController.CurrentPlayerSave.CurrencyPremium >= premiumCurrencyPrice;

    private bool IsFree => enableWatchAdToActivate && RewardedAdsController.Current is { CanAdBeDisplayed: true };

    /// <summary>The factor as the player sees it.</summary>
    public float GetRealMultipler() => multiplier + 1;

    public string[] GetBonusParametersArray(string description) =>
        [description, GetRealMultipler().ToString(LocalizationController.Numbers), TimeConverter.SecondsToDateString(duration)];
}
