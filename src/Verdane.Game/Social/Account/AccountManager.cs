/*
 * Switches between the profile window and the dialogs for nickname, linking, signing out and
 * deletion. Most dialogs go through ShowInsteadOfProfile, which keeps the profile and the dialog
 * in opposite states. Signing out and deleting call SignInController, and deletion also calls
 * CloudDatabase.
 */
namespace Verdane.Game.Social;

/// <summary>The buttons of the profile window and the dialogs behind them.</summary>
public sealed class AccountManager : Component
{
    [Wired] internal ChooseNameWindowController chooseNameWindow;
    [Wired] internal PlayerProfileWindowController playerProfileWindowController;
    [Wired] internal SceneObject signOutGuestConfirmationWindow;
    [Wired] internal SceneObject signInWindow;
    [Wired] internal SceneObject linkingAccountWindow;
    [Wired] internal SceneObject deleteAccountWindow;
    [Wired] internal SceneObject deleteAccountInProgress;

    private SceneObject Profile => playerProfileWindowController.Object;

    public static void LoadPrivacyPolicyLink() => App.OpenLink(GlobalSettings.applicationSettings.PrivacyPolicyLink);

    public void ShowPlayerProfileWindowController() => Profile.SetActive(true);

    public void ShowChangeNicknameWindow() => chooseNameWindow.Object.SetActive(true);

    /// <summary>
    /// Unlike ShowChangeNicknameWindow, this allows the window to be closed without a new name and
    /// hides the profile behind it.
    /// </summary>
    public void OnChangeNickButton()
    {
        chooseNameWindow.SetCloseButtonActive(true);
        ShowInsteadOfProfile(chooseNameWindow.Object, true);
    }

    /// <summary>
    /// Draws names until the database knows no user by the latest one, at the cost of one lookup
    /// per draw. If the first is taken and the second free, the second goes to ChangeUsername.
    /// </summary>
    public async Task GenerateNicknameAsync()
    {
        ShowChangeNicknameWindow();
        var generator = new NameGenerator(CharacterSelectionWindow.MaxNickNameLength);
        do
        {
            generator.GenerateNewNickName();
        }
        while (await CloudDatabase.Instance.UserExists(generator.NickName));

        await chooseNameWindow.ChangeUsername(generator.NickName);
    }

    public void ShowLinkingWindow(bool isOpen) => ShowInsteadOfProfile(linkingAccountWindow, isOpen);

    /// <summary>
    /// A guest is asked to confirm first; other players go straight to OnConfirmSignOutButton.
    /// </summary>
    public void OnSignOutButton()
    {
        if (SignInController.Instance.IsSignedByProvider(SignInType.Guest))
            ShowInsteadOfProfile(signOutGuestConfirmationWindow, true);
        else
            OnConfirmSignOutButton();
    }

    /// <summary>
    /// Serves both the confirmation window and the direct path from OnSignOutButton. Save is called
    /// before SignOut, while the player is still signed in.
    /// </summary>
    public void OnConfirmSignOutButton()
    {
        UserSaveManager.Save();
        ClearSaveAndLocalData();
        SignInController.Instance.SignOut();
        signOutGuestConfirmationWindow.SetActive(false);
        ShowInsteadOfProfile(signInWindow, true);
    }

    public void OnSignOutCancelButton() => ShowInsteadOfProfile(signOutGuestConfirmationWindow, false);

    public void OnDeleteAccountButton() => ShowInsteadOfProfile(deleteAccountWindow, true);

    public void OnDeleteAccountCancelButton() => ShowInsteadOfProfile(deleteAccountWindow, false);

    /// <summary>
    /// The profile was hidden when the delete dialog opened, so after a failure the popup's
    /// callback brings it back once the message is answered.
    /// </summary>
    public async void OnDeleteAccountConfirmButton()
    {
        Log.Info("Deleting account ...");
        deleteAccountWindow.SetActive(false);
        deleteAccountInProgress.SetActive(true);
        var isDeleted = await TryDeleteAccount();
        ClearSaveAndLocalData();
        deleteAccountInProgress.SetActive(false);
        if (isDeleted)
            return;

        var failure = new MessageWindowData("Profile_Delete", "Account_CannotDelete", PopupResult.Ok);
        PopupWindowsManager.Instance.ShowPopup(failure, _ => ShowPlayerProfileWindowController());
    }

    /// <summary>
    /// Turns every failure into false, so the caller's progress object is hidden in either case. If
    /// the database deletion throws, the sign-in deletion is not tried. A null task from
    /// SignInController, as VrSignInController returns, becomes an exception here and so takes the
    /// same path.
    /// </summary>
    private static async Task<bool> TryDeleteAccount()
    {
        try
        {
            await CloudDatabase.Instance.DeleteAccount();
            await (SignInController.Instance.DeleteAccount() ?? throw new NotSupportedException("This sign-in has no account to delete."));
            return true;
        }
        catch (Exception exception)
        {
            Log.Error($"DeleteAccount faild: {exception.Message}");
            return false;
        }
    }

    /// <summary>Frees memory only: no file or stored value is deleted.</summary>
    private static void ClearSaveAndLocalData()
    {
        Log.Info("Clear save and local data");
        GC.Collect();
    }

    private void ShowInsteadOfProfile(SceneObject window, bool show)
    {
        window.SetActive(show);
        Profile.SetActive(!show);
    }
}
