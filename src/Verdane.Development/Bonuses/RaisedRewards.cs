namespace Verdane.Development;

/// <summary>Bonuses that raise all that play earns, and do away with adverts.</summary>
internal sealed class RaisedRewards
{
    private readonly CheatPlayerBonus[] raised =
        [new(BonusType.Exp, 0), new(BonusType.Coins, 0), new(BonusType.Loot, 0), new(BonusType.Ammo, 0)];

    private readonly CheatPlayerBonus noAdverts = new(BonusType.Ads, 1);

    public float Multiplier => raised[0].Multiplier;

    /// <summary>Adds so many times the plain reward, once it is applied.</summary>
    public void Set(float multiplier)
    {
        foreach (var bonus in raised)
            bonus.Adjust(multiplier);
    }

    public void Apply()
    {
        if (PlayerBonusesController.Current is not { } bonuses)
            return;

        foreach (var bonus in raised)
            bonuses.AddBonus(bonus);
        bonuses.AddBonus(noAdverts);
    }
}
