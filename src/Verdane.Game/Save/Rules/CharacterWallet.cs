namespace Verdane.Game.Save;

/// <summary>Earning and spending a character's currencies.</summary>
public static class CharacterWallet
{
    extension(PlayerCharacterSave save)
    {
        public DateTime LastDailyRewardDate => DateTime.UnixEpoch.AddSeconds(save.LastSupplyClaimTime);

        /// <summary>A gift never lifts gold above the cap, nor cuts a balance that is above it already.</summary>
        public void GiveCurrency(int amount, CurrencyType currencyType, bool isMultiplied = false)
        {
            if (currencyType == CurrencyType.Premium)
                save.CurrencyPremium += amount;
            if (currencyType != CurrencyType.Basic)
                return;

            if (isMultiplied && amount > 0 && PlayerBonusesController.Current is { } bonuses)
                amount = (int)(bonuses.BonusMultiplier(BonusType.Coins) * amount);

            var cap = Math.Max(save.CurrencyBasic, ProjectPredefinedValuesController.Instance.Data.goldCap);
            save.CurrencyBasic = (int)Math.Clamp((long)save.CurrencyBasic + amount, 0, cap);
        }

        public void GiveLootBoxKeys(int amount)
        {
            save.LootboxKeys += amount;
            PlayerSaveController.OnKeyAdd();
        }

        public bool TryPayCurrencyBasic(int amount)
        {
            if (amount < 0 || save.CurrencyBasic < amount)
                return false;

            save.CurrencyBasic -= amount;

            // Payments are announced a second time.
            save.RaiseCurrencyBasicChanged();
            return true;
        }

        public bool TryPayCurrencyPremium(int amount)
        {
            if (amount < 0 || save.CurrencyPremium < amount)
                return false;

            save.CurrencyPremium -= amount;
            return true;
        }

        /// <summary>Takes as much of the amount as there is.</summary>
        public void DeductCurrency(int amount, CurrencyType currencyType)
        {
            if (currencyType == CurrencyType.Premium)
                save.CurrencyPremium -= Math.Max(0, Math.Min(amount, save.CurrencyPremium));
            else
                save.CurrencyBasic -= Math.Max(0, Math.Min(amount, save.CurrencyBasic));
        }

        public void ReportSpentCurrency(SpendingType spendingType, int amount)
        {
            save.CurrencySpent.FindOrAdd(
                total => total.SpendingType == spendingType, () => new() { SpendingType = spendingType }).Amount += amount;
            try
            {
                save.RaiseCurrencySpent(spendingType, amount);
            }
            catch (Exception exception)
            {
                // The buyer has paid, and must get the goods whatever a listener does.
                Log.Exception(exception);
            }
        }

        /// <summary>The claim counts at once, and is taken back if the server cannot say when it was made.</summary>
        public async Task ClaimDailyReward()
        {
            save.DailyRewardProgress++;
            try
            {
                save.LastSupplyClaimTime = await CloudDatabase.Instance.GetTimestamp();
            }
            catch
            {
                save.DailyRewardProgress--;
                throw;
            }
        }

        /// <summary>Makes the next daily reward due.</summary>
        public void ResetRewardProgress() => save.LastSupplyClaimTime -= TimeSpan.SecondsPerDay;
    }
}
