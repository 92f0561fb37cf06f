/*
 * Offers a button per sign-in provider and carries a press through to a result message. OnCreate
 * wires each button to LinkAccount with its own SignInType, so linkButtons must be filled before
 * then. LinkAccount awaits SignInController, then starts the routine that hides the progress
 * object and shows the popup. Analytics and OnSuccessLinkAccount follow on success only, without
 * waiting for that popup.
 */
namespace Verdane.Game.Social;

/// <summary>A button for each offered provider that the account is not yet linked to.</summary>
public sealed class AccountLinkingWindowController : Component
{
    private const int AuthAlreadyExistsErrorCode = 10;
    private const float HideLinkinAccountMessageTime = 0.25f;
    private const string LinkingMassageTitleKey = "Account_LinkingResultLabel";
    private const string LinkingSuccessMessageLocKey = "Account_LinkingSuccess";
    private const string LinkingAccountExistsErrorLocKey = "Account_AlreadyAssigned";
    private const string LinkingAccountUnknownErrorLocKey = "Account_CannotLink";

    public readonly WiredEvent OnSuccessLinkAccount = new();

    [Wired] internal SceneObject linkingAccountInProgress;
    internal List<LinkButtonByType> linkButtons = [];

    public async void LinkAccount(SignInType type)
    {
        Log.Info($"Linking account {type}");
        linkingAccountInProgress.SetActive(true);
        // A null task means linking is not offered; default then gives (false, 0), which takes the
        // same failure path as a refused link.
        var (success, errorCode) = SignInController.Instance.LinkAccount(type) is { } request ? await request : default;
        _ = StartRoutine(UpdateMessagesAboutLinking(success, errorCode));
        if (!success)
            return;
        AnalyticsController.OnAccountLinked(type);
        OnSuccessLinkAccount.Raise();
    }

    protected override void OnCreate() => linkButtons.ForEach(entry => entry.LinkButton.Clicked.Wire(() => LinkAccount(entry.Type)));

    /// <summary>
    /// Visibility is worked out on enabling, so a link made while the window is open does not hide
    /// its button until the next enabling.
    /// </summary>
    protected override void OnEnable()
    {
        foreach (var (button, type) in linkButtons)
            button.Object.SetActive(GlobalSettings.applicationSettings.SignInMethod.Contains(type)
                && !SignInController.Instance.IsSignedByProvider(type));
    }

    private IEnumerator<Wait> UpdateMessagesAboutLinking(bool success, int errorCode)
    {
        yield return Wait.Seconds(HideLinkinAccountMessageTime);
        linkingAccountInProgress.SetActive(false);
        // Code 10 gets its own message; any other failure, such as the 0 of a null task, gets the
        // general one and is logged with its code.
        var key = success ? LinkingSuccessMessageLocKey
            : errorCode == AuthAlreadyExistsErrorCode ? LinkingAccountExistsErrorLocKey
            : LinkingAccountUnknownErrorLocKey;
        if (key == LinkingAccountUnknownErrorLocKey)
            Log.Error($"Link account faild: {errorCode}");
        PopupWindowsManager.Instance.ShowPopup(new MessageWindowData(LinkingMassageTitleKey, key, PopupResult.Ok), null);
    }

    public sealed record LinkButtonByType(Button LinkButton, SignInType Type);
}
