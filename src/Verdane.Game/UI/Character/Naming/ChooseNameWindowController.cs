/*
 * Takes a nickname through checks and the cloud, then stores it locally. SaveNameClicked is the
 * entry for both this window's Submit and the creation screen: it validates, asks whether the name
 * is taken, and lets ChangeUsername choose between renaming an account and adding one. Each path
 * calls its Finalize method only after the cloud has accepted the name. Refusals go through
 * Refuse, which shows a message and returns false. A busy flag keeps two attempts from
 * overlapping.
 */
namespace Verdane.Game.UI;

/// <summary>Registers a new player's nickname, or changes an old one.</summary>
public sealed class ChooseNameWindowController : Component
{
    public const string NicknameLengthMessageLocKey = "Account_NicknameLength";
    private const string NicknameEmptyMessageLocKey = "Account_UsernameCannotBeEmpty";
    private const string NicknameAlreadyExistsMessageLocKey = "Account_UsernameAlreadyExists";
    private const string NicknameAlreadyUsedMessageLocKey = "Account_NicknameAlreadyUsed";

    [Wired] internal MessageBoxPanel messageBox;
    [Wired] internal TextField nickInput;
    [Wired] internal NicknameValidator validator;
    [Wired] internal SceneObject chooseNameWindow;
    [Wired] internal SceneObject closePanelButton;
    [Wired] internal SceneObject loadingOverlay;

    private bool isTryingToSaveNickName;

    public delegate void NameChosenDelegate();

    /// <summary>A new account got its name, on a device whose performance has been tested.</summary>
    public event NameChosenDelegate? OnNameChosen;

    /// <summary>A new account got its name before that test.</summary>
    public event Action? OnCreateFirstAccount;

    public event Action? OnAccountCreated;

    private static CloudDatabase Cloud => CloudDatabase.Instance;

    /// <summary>
    /// A non-empty cloud name means that this player is already registered, so ChangeUsername
    /// renames; otherwise it adds a user.
    /// </summary>
    public static bool CanChangeUsername() => !string.IsNullOrEmpty(Cloud.UserName);

    public static Task<bool> CheckIsUserExists(string playerName) => Cloud.UserExists(playerName);

    public async void Submit() => await SaveNameClicked(nickInput.Text);

    /// <summary>True if the name was registered or changed. Otherwise the reason is shown.</summary>
    public async Task<bool> SaveNameClicked(string playerName)
    {
        // A call made while another is running returns false without a message, since the first
        // one will report its own result.
        if (isTryingToSaveNickName)
            return false;
        if (playerName.Length == 0)
            return Refuse(NicknameEmptyMessageLocKey);
        if (!validator.ValidateNick(playerName))
            return Refuse(NicknameLengthMessageLocKey);

        SetBusy(true);
        try
        {
            // The name is looked up first, and only a free one reaches the call that changes
            // anything.
            return await CheckIsUserExists(playerName) ? Refuse(NicknameAlreadyExistsMessageLocKey) : await ChangeUsername(playerName);
        }
        finally
        {
            // Runs even if a cloud call throws. Otherwise the flag would stay set and every later
            // attempt would be turned away.
            SetBusy(false);
        }
    }

    public Task<bool> ChangeUsername(string playerName) => CanChangeUsername() ? ChangeNickname(playerName) : TryAddUser(playerName);

    public async Task<bool> ChangeNickname(string playerName)
    {
        // The player's own name gets here only if the lookup in SaveNameClicked did not already
        // report it as taken, or if this method is called directly.
        if (playerName == Cloud.UserName)
            return Refuse(NicknameAlreadyUsedMessageLocKey);
        if (!await Cloud.ChangeUsername(playerName))
            return Refuse(NicknameLengthMessageLocKey);

        FinalizeChangingUsername(playerName);
        return true;
    }

    public async Task<bool> TryAddUser(string playerName)
    {
        if (!await Cloud.AddUser(playerName))
            return Refuse(NicknameLengthMessageLocKey);

        FinalizeAddingUser(playerName);
        return true;
    }

    /// <summary>
    /// Shared by both paths. It writes to CurrentUserSave, so a new player's save must exist by
    /// now.
    /// </summary>
    public void FinalizeChangingUsername(string playerName)
    {
        UserSaveManager.CurrentUserSave.Nickname = playerName;
        Cloud.SetUsername(playerName);
        chooseNameWindow.SetActive(false);
    }

    public void FinalizeAddingUser(string playerName)
    {
        // A save that already has a slot holds the look that was just chosen, and perhaps whole characters.
        if (!UserSaveManager.HasUserSave || !UserSaveManager.CurrentUserSave.SlotsInUse.Any())
            UserSaveManager.CreateNewAccount(Cloud.UserId, playerName);

        FinalizeChangingUsername(playerName);
        OnNameChosenFunc();
        // Raised for every new account, after whichever of the two events OnNameChosenFunc picked.
        OnAccountCreated?.Invoke();
    }

    public void SetCloseButtonActive(bool active) => closePanelButton.SetActive(active);

    /// <summary>
    /// The field starts with the current name; submitting it unchanged does not succeed.
    /// </summary>
    protected override void OnEnable() => nickInput.Text = Cloud.UserName;

    protected override void OnDisable() => loadingOverlay.SetActive(false);

    /// <summary>
    /// Exactly one of the two events is raised, depending on whether the device's performance has
    /// been tested.
    /// </summary>
    private void OnNameChosenFunc()
    {
        if (GamePrefs.DevicePerformanceTested)
            OnNameChosen?.Invoke();
        else
            OnCreateFirstAccount?.Invoke();
    }

    private void SetBusy(bool isBusy)
    {
        isTryingToSaveNickName = isBusy;
        loadingOverlay.SetActive(isBusy);
    }

    /// <summary>
    /// Returns false so that callers can show the reason and end in one statement. The field asks
    /// for input again only if it has a TypingAtOnce component.
    /// </summary>
    private bool Refuse(string messageKey)
    {
        messageBox.ShowErrorMessage(LocalizationController.Text(messageKey));
        nickInput.Get<TypingAtOnce>()?.AskAgain();
        return false;
    }
}
