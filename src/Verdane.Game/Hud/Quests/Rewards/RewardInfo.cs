/*
 * Shows the amount paired with a reward giver, not the giver's own, beside its icon; only a giver
 * that names a font material changes the controller's.
 */
namespace Verdane.Game.Hud;

/// <summary>One entry of a <see cref="GenericRewardList"/>.</summary>
public sealed class RewardInfo : Component
{
    [Wired] internal Label amount;
    [Wired] internal FontController amountFontController;
    [Wired] internal Image icon;

    public void Setup(AmountToObject<RewardGiver> amountToObject)
    {
        icon.Sprite = amountToObject.obj.Icon;
        amount.Text = amountToObject.amount.ToString();
        if (amountToObject.obj.amountFontMaterialId is { } material)
            amountFontController.MaterialId = material;
    }
}
