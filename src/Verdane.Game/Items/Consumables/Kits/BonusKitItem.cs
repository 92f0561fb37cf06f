namespace Verdane.Game.Items;

/// <summary>A kit that strengthens the player for a while. Two of a kind run side by side.</summary>
public abstract class BonusKitItem(BonusType bonus) : ConsumableItem
{
    public override void Apply(SceneObject consumer) =>
        PlayerBonusesController.Instance.AddBonus(new ConsumableItemBonus(bonus, boostStrength, durationInSeconds));
}
