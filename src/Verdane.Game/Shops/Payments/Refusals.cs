namespace Verdane.Game.Shops;

/// <summary>The text keys of the reasons for which a merchant will not trade.</summary>
public static class Refusals
{
    public const string NotEnoughGold = "Shop_NotEnoughGold";
    public const string BackpackFull = "Shop_BackpackFull";
    public const string AmmoFull = "Shop_AmmoFull";

    /// <summary>A format: {0} is the level.</summary>
    public const string NeedsLevel = "Shop_RefusedBelowLevel";

    public const string NeedsSkill = "Shop_RefusedWithoutSkill";
    public const string HeldBack = "Shop_HeldBack";

    public static string? ForPrice(int gold) => PlayerSaveController.CurrentPlayerSave.CurrencyBasic < gold ? NotEnoughGold : null;

    /// <summary>Lets the button be pressed unless there is a refusal, which the label then gives.</summary>
    public static void Offer(this Button button, Label reason, string? refusal, params object?[] values)
    {
        button.Interactable = refusal is null;
        reason.Object.SetActive(refusal is not null);
        reason.ShowKey(refusal, values);
    }
}
