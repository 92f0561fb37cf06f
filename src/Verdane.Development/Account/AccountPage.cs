/*
 * Builds the account page of the developer panel. One DevDebugPanelController is added to the
 * panel's root, and the buttons call its methods, with the amounts of experience, gold and gems
 * fixed here.
 */
namespace Verdane.Development;

/// <summary>What concerns the account. It is open in the main menu only, where no game holds on to it.</summary>
internal static class AccountPage
{
    public static void Add(DevPanel panel)
    {
        // The consumables are picked out of the released items while the page is being added;
        // AddAllConsumableItems goes through that list later.
        var account = panel.Root.Add(new DevDebugPanelController
        {
            consumableItems = new ItemsCollection
            {
                AssetName = "Consumables",
                defaultItem = GameItems.Released.DefaultItem,
                items = GameItems.Released.Items.FindAll(ConsumableItemController.IsConsumable),
            },
        });
        // OnLobbyButton goes along as the page's check: it gives true in the main menu, and
        // elsewhere shows a message and gives false.
        panel.Page(
            "Account",
            Icons.Key,
            account.OnLobbyButton,
            Ui.Tools("Fortune", Ui.Commands(
                Ui.Command("+1000 experience", () => account.GiveExp(1000)),
                Ui.Command("+10000 gold", () => account.GiveCurrencyBasic(10000)),
                Ui.Command("+100 gems", () => account.GiveCurrencyPremium(100)),
                Ui.Command("All consumables", account.AddAllConsumableItems),
                Ui.Command("Backpack limit", account.ChangeStateOfBackpackLimit))),
            Ui.Tools("The day's reward", Ui.Commands(
                Ui.Command("A day back", account.ResetDailyRewardsProgress),
                Ui.Command("Make it due", account.ResetRewardProgress))),
            Ui.Tools("Save", Ui.Commands(
                Ui.Command("Save now", account.SaveInCloud),
                Ui.Command("Load from the cloud", account.LoadFromCloud),
                Ui.Button(Ui.Literal("New account"), Icons.Trash, ButtonStyle.Danger).Height(34)
                    .OnClick(account.ClearSaveAndThenCloseApp))));
    }
}
