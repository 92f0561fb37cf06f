namespace Verdane.Game.Shops;

/// <summary>Takes the price of one purchase at a time, and offers the top-up window to a player who is short.</summary>
public sealed class Checkout
{
    public bool IsWaiting { get; private set; }

    /// <summary>
    /// True once the price is paid and recorded. The game goes on while the top-up window is open, so a purchase that
    /// <paramref name="isStillPossible"/> rules out by then is refunded.
    /// </summary>
    public async Task<bool> Pay(SpendingType spending, CurrencyType currency, int price, Func<bool>? isStillPossible = null)
    {
        if (IsWaiting)
            return false;

        var save = PlayerSaveController.CurrentPlayerSave;
        if (currency == CurrencyType.Premium)
        {
            if (!save.TryPayCurrencyPremium(price))
            {
                IapLinkWindowController.Instance.ShowNotEnoughCurrencyWithButtonToShop();
                return false;
            }
        }
        else if (!save.TryPayCurrencyBasic(price))
        {
            if (!await TopUp(price))
                return false;

            if (isStillPossible?.Invoke() == false)
            {
                save.CurrencyBasic += price;
                return false;
            }
        }

        save.ReportSpentCurrency(spending, price);
        return true;
    }

    private async Task<bool> TopUp(int price)
    {
        IsWaiting = true;
        try
        {
            return await IapLinkWindowController.Instance.PayWithCurrencyBasicAndPremium(price);
        }
        finally
        {
            IsWaiting = false;
        }
    }
}
