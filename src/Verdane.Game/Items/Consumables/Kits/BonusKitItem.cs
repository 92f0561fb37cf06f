namespace Verdane.Game.Items;

/// <summary>A kit that strengthens the player for a while. Two of a kind run side by side, but only if both are asked for.</summary>
public abstract class BonusKitItem(BonusType bonus) : ConsumableItem
{
    public override bool IsTakenInARow(SceneObject consumer) => false;

    public override void Apply(SceneObject consumer) =>
        PlayerBonusesController.Instance.AddBonus(new ConsumableItemBonus(bonus, boostStrength, durationInSeconds));
}
