/*
 * Carries out the account page's commands on the current character, the backpack and the save.
 * Most change one thing and then report the new state through DevReport, reading it back after the
 * change. Starting a new account is the exception: it asks first, and ends the game.
 */
namespace Verdane.Development;

/// <summary>The main menu's tools: money, the day's reward, and the account itself.</summary>
public sealed class DevDebugPanelController : Component
{
    [Wired] internal ItemsCollection consumableItems;

    /// <summary>
    /// Looked up at each use, so a command works on the character that is current when it is
    /// pressed.
    /// </summary>
    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    /// <summary>Whether this is the place for these tools. Elsewhere it says where they are.</summary>
    public bool OnLobbyButton()
    {
        if (GameSceneManager.ActiveScene == SceneName.MainMenu)
            return true;

        // The answer is false at once, without waiting for the message to be closed.
        PopupWindowsManager.Instance.ShowPopup(
            new MessageWindowData("Error", "You need to be in lobby scene", PopupResult.Ok) { IsLocalized = true });
        return false;
    }

    public void ResetDailyRewardsProgress()
    {
        Character.ResetRewardProgress();
        DevReport.Say($"The day's reward is due. It was last claimed at {Character.LastDailyRewardDate:g}.");
    }

    /// <summary>Leaves a reward that is due already as it is.</summary>
    public void ResetRewardProgress()
    {
        // A reward claimed 5 hours ago is reset. One claimed 30 hours ago is more than a day old,
        // so it is left alone and only reported. Exactly one day still counts as not due.
        if (CloudDatabase.Instance.GetSimulatedServerDateTime() - Character.LastDailyRewardDate <= TimeSpan.FromDays(1))
            ResetDailyRewardsProgress();
        else
            DevReport.Say("The day's reward was due already.");
    }

    public void GiveExp(int expToGive)
    {
        Character.Experience += expToGive;
        // The level is read after the gain, so it includes levels that the experience brought.
        DevReport.Say($"+{expToGive} experience. You are at level {Character.Level}.");
    }

    public void GiveCurrencyBasic(int currencyBasicToGive)
    {
        Character.GiveCurrency(currencyBasicToGive, CurrencyType.Basic);
        DevReport.Say($"You have {Character.CurrencyBasic} gold.");
    }

    public void GiveCurrencyPremium(int currencyPremiumToGive)
    {
        Character.GiveCurrency(currencyPremiumToGive, CurrencyType.Premium);
        DevReport.Say($"You have {Character.CurrencyPremium} gems.");
    }

    public void SaveInCloud()
    {
        UserSaveManager.Save();
        DevReport.Say("The game is saved.");
    }

    /// <summary>The save is read at the start of the game, and at no other time.</summary>
    public void LoadFromCloud()
    {
        Log.Error("devtool is not avaible");
        DevReport.Say("devtool is not avaible");
    }

    /// <summary>Starts all over. The game ends, since what runs still belongs to the old account.</summary>
    public void ClearSaveAndThenCloseApp()
    {
        var question = new MessageWindowData(
            "New account", "All your characters will be gone, and the game ends.", PopupResult.Accept, PopupResult.Cancel)
        {
            IsLocalized = true,
        };
        // Showing the question doesn't stop this method; the work happens in the callback. Any
        // answer but Accept leaves the account as it is.
        PopupWindowsManager.Instance.ShowPopup(question, answer =>
        {
            if (answer == PopupResult.Accept)
                StartAllOver();
        });
    }

    public void ChangeStateOfBackpackLimit()
    {
        var backpack = BackpackController.Instance;
        backpack.IsBackpackLimitOn = !backpack.IsBackpackLimitOn;
        DevReport.Say(
            backpack.IsBackpackLimitOn ? $"The backpack holds {backpack.BackpackCapacity} things." : "The backpack holds anything.");
    }

    public void AddAllConsumableItems()
    {
        // Counting does the adding: AddItem runs once for each item, and those it returns true for
        // are counted. An item that is refused doesn't stop the ones after it.
        var added = consumableItems.Items.Count(item => BackpackController.Instance.AddItem(item));
        DevReport.Say($"{added} of {consumableItems.Items.Count} consumables fit into the backpack.");
    }

    private static void StartAllOver()
    {
        try
        {
            UserSaveManager.CreateNewAccount(CloudDatabase.Instance.UserId, CloudDatabase.Instance.UserName);
        }
        catch (Exception exception)
        {
            Log.Error($"Couldn't clear and save correctly, {exception}");
        }

        // The save must come before Quit, which ends the game.
        UserSaveManager.Save();
        App.Quit();
    }
}
