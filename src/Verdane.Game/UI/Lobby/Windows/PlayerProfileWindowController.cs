/*
 * Shows and hides the account window and prepares it each time it is enabled. ShowWindow activates
 * the object, which leads to OnEnable, where the first opening is reported and the linking button
 * is refreshed.
 */
namespace Verdane.Game.UI;

/// <summary>The player's account window.</summary>
public sealed class PlayerProfileWindowController : Component
{
    [Wired] internal SceneObject DeleteAccountConfirmationWidow;
    [Wired] internal SceneObject linkingButton;

    public static void LoadPrivacyPolicyLink() => AccountManager.LoadPrivacyPolicyLink();

    /// <summary>
    /// Does not quit by itself, but raises the escape button for whatever listens to it.
    /// </summary>
    public static void OnExitGame() => InputController.Instance.RaiseEscButton();

    public void ShowWindow() => Object.SetActive(true);

    public void HideWindow() => Object.SetActive(false);

    public void OnCancelChangingNameWasClicked() => HideWindow();

    public void OnCancelProfileWindowWasClicked() => HideWindow();

    public void OnDeleteButtonClicked()
    {
        // The confirmation has to lie outside this window's object, or hiding the window would
        // hide it too.
        DeleteAccountConfirmationWidow.SetActive(true);
        HideWindow();
    }

    protected override void OnEnable()
    {
        if (!GamePrefs.OpenedAccountManager)
        {
            AnalyticsController.SendOpenAccountManager();
            GamePrefs.OpenedAccountManager = true;
        }

        // Linking is offered only to players who last signed in as a guest or not at all.
        linkingButton.SetActive(GamePrefs.LastSignInType is SignInType.Guest or SignInType.None);
    }
}
