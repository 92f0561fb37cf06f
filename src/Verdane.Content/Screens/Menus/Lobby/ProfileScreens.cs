/*
 * Builds the account's windows and the widgets that show the player's name, level and purse. Add
 * creates the AccountManager, stores each window in it and returns it for the menu manager to
 * keep. Window and Question make the plain dialogs, while NameWindow and ErrorBox together handle
 * a change of name. Bar and Wallet make the top-bar pieces, which get their values through
 * CharacterSummary components.
 */
namespace Verdane.Content.Screens;

/// <summary>The player's name and purse in the lobby, and the account's windows.</summary>
internal static class ProfileScreens
{
    public static AccountManager Add(SceneDraft scene)
    {
        var root = scene.Child("Account");
        var account = root.Add(new AccountManager());
        // The error box is built first because the name window needs it. This line must also come
        // before the NicknameChanger, which takes its validator from the finished name window.
        account.chooseNameWindow = NameWindow(root.Child("Name"), ErrorBox(root.Child("Error")));
        // Question takes the cancel handler before the accept handler. Both are plain actions, so
        // swapping them would still compile and would sign the player out on Cancel.
        account.signOutGuestConfirmationWindow =
            Question(root, "Profile_SignOut", account.OnSignOutCancelButton, account.OnConfirmSignOutButton);
        account.deleteAccountWindow =
            Question(root, "Profile_Delete", account.OnDeleteAccountCancelButton, account.OnDeleteAccountConfirmButton);
        account.deleteAccountInProgress = Window(root, "Deleting", Ui.Spinner());
        account.linkingAccountWindow = SignInScreens.AddLinking(root.Child("Linking"), () => account.ShowLinkingWindow(false));
        account.signInWindow = SignInScreens.AddSignIn(root.Child("SignIn"));

        // The keyboard route shares the name window's validator, so both ways of renaming use the
        // same one.
        var renamer = root.Add(new NicknameChanger { validator = account.chooseNameWindow.validator });
        // The profile controller is created before its window because the close and delete buttons
        // bind to its methods. It is added to the window's object once the layout is done.
        var profile = account.playerProfileWindowController = new PlayerProfileWindowController();
        Window(root, "Profile", Ui.Panel(
            Ui.Header("Profile_Title", Ui.CloseButton().Named("Back").OnEscape().OnClick(profile.OnCancelProfileWindowWasClicked)),
            Identity(),
            Ui.Row(
                Ui.Button("Profile_ChangeName", Icons.Edit).Grow().OnClick(account.OnChangeNickButton),
                Ui.IconButton(Icons.Keyboard).OnClick(renamer.OpenKeyboardPopup)),
            Ui.Button("Profile_RandomName", Icons.Refresh).OnClick(async () => await account.GenerateNicknameAsync()),
            Ui.Button("Profile_Link", Icons.Globe).OnClick(() => account.ShowLinkingWindow(true)).As(out var link),
            PrivacyNotice.AddButton(scene, PlayerProfileWindowController.LoadPrivacyPolicyLink),
            Ui.Actions(
                Ui.Button("Profile_SignOut", Icons.Exit).OnClick(account.OnSignOutButton),
                Ui.Button("Profile_Delete", Icons.Trash, ButtonStyle.Danger).OnClick(profile.OnDeleteButtonClicked)))
                    .Pad(24).Width(480)).Add(profile);
        (profile.linkingButton, profile.DeleteAccountConfirmationWidow) = (link.Object, account.deleteAccountWindow);
        return account;
    }

    public static StackLayout Bar(MainMenuManagerBase manager)
    {
        // The wallet is kept in a local because the bar's controller needs its object as well as
        // the row.
        var wallet = Wallet(manager);
        var bar = new TopBarWithCurrency { centralPanelObjectsHolder = wallet.Object };
        var profile = Ui.Pressable(new Button(), ButtonStyle.Hud, Identity().Grow()).Named("Profile").Width(190).Pad(8, 6);
        return Ui.Row(
            Ui.IconButton(Icons.Trophy, ButtonStyle.Hud).Tooltip("Menu_Ranking")
                .OnClick(() => MainMenuManagerBase.OpenView(MenuViewType.Ranking)),
            Ui.IconButton(Icons.Chart, ButtonStyle.Hud).Tooltip("Stats_Title").OnClick(manager.GoToStatsPanel),
            wallet,
            profile.OnClick(bar.ShowPlayerProfile)).With(bar);
    }

    /// <summary>
    /// Both the lobby's bar and the menu frame call this. Each call makes new labels with their own
    /// CharacterSummary, so the two purses do not share widgets.
    /// </summary>
    public static StackLayout Wallet(MainMenuManagerBase manager)
    {
        var wallet = Ui.Row(
            Ui.Small("Max").Colored(Theme.Gold).OneLine().Hidden().As(out var isFull),
            Purse(Icons.Coin, Theme.Gold, out var gold).OnClick(manager.GoToBasicCurrencyPanel),
            Purse(Icons.Gem, Theme.Premium, out var gems).OnClick(manager.GoToPremiumCurrencyPanel)).Gap(6);
        return wallet.With(new MaxGoldIndicator { maxGoldText = isFull })
            .With(new CharacterSummary { gold = gold, gems = gems });
    }

    /// <summary>A text field with a button for the on-screen keyboard.</summary>
    public static StackLayout NameField(out TextField field)
    {
        // The field is assigned first because the keyboard activator both targets it and lives on
        // its object. The length limit comes from CharacterSelectionWindow, so it is the same
        // wherever this field is used.
        field = Ui.TextField("Creation_Name", CharacterSelectionWindow.MaxNickNameLength, Icons.Person).Named("Nickname");
        var keyboard = field.Object.Add(new VRKeyboardActivator { target = field });
        return Ui.Row(field.With(new KeybordFixerInputField()).Grow(), Ui.IconButton(Icons.Keyboard).OnClick(keyboard.ShowKeyboard)).Gap(6);
    }

    private static Button Purse(Sprite icon, Color color, out Label amount) =>
        Ui.Pressable(new Button(), ButtonStyle.Hud, Ui.Amount(icon, color).Part(out amount)).Named(icon.Name);

    /// <summary>
    /// This CharacterSummary gets only the name and level, and the one in Wallet only gold and
    /// gems. CharacterSummary therefore has to accept labels that are not set.
    /// </summary>
    private static StackLayout Identity() => Ui.Row(
        Ui.Emblem(Icons.Person, Theme.Accent, 38),
        Ui.Column(Ui.Strong().Untrusted().As(out var name), Ui.Small().Muted().OneLine().As(out var level)).Gap(0).Grow())
        .With(new CharacterSummary { nickname = name, level = level });

    /// <summary>
    /// Returns the child object and not the dialog, so that callers can show or hide the whole
    /// window and add controllers to it.
    /// </summary>
    private static SceneObject Window(SceneObject root, string name, Component dialog)
    {
        var window = root.Child(name);
        window.Modal(ScreenOrders.LobbyWindow, dialog);
        return window;
    }

    /// <summary>
    /// One key gives all the names: Profile_Delete is the title, Profile_Delete_Text the body and
    /// Profile_Delete_Question the object. A new question needs both texts.
    /// </summary>
    private static SceneObject Question(SceneObject root, string key, Action cancel, Action accept) =>
        Window(root, $"{key}_Question", Ui.Dialog(
        key,
        Ui.Text($"{key}_Text"),
        Ui.Actions(Ui.Button("Popup_Cancel").OnEscape().OnClick(cancel),
            Ui.Button("Popup_Accept", style: ButtonStyle.Danger).OnClick(accept))));

    private static MessageBoxPanel ErrorBox(SceneObject root)
    {
        // The box has the Popup order and the name dialog the LobbyWindow order, as a refusal is
        // shown while that dialog is open.
        root.Modal(ScreenOrders.Popup, Ui.Dialog(
            "Profile_NameRefused",
            Ui.Text().As(out var message),
            Ui.Actions(Ui.Primary("Popup_Ok").OnEscape(takesEnter: true).OnClick(() => root.SetActive(false)))));
        return root.Add(new MessageBoxPanel { errorMessageHolder = message });
    }

    private static ChooseNameWindowController NameWindow(SceneObject root, MessageBoxPanel errors)
    {
        var validator = root.Add(new NicknameValidator());
        var window = new ChooseNameWindowController { messageBox = errors, chooseNameWindow = root, validator = validator };
        // The name dialog and a hidden spinner are two modal layers on one screen, so the
        // controller can cover the dialog while it is busy. The root starts inactive, and Cancel
        // returns it to that state.
        root.Inactive().Screen(
            ScreenOrders.LobbyWindow,
            Ui.Modal(Ui.Dialog(
                "Profile_ChangeName",
                NameField(out window.nickInput),
                Ui.Actions(
                    Ui.Button("Popup_Cancel").OnEscape().OnClick(() => root.SetActive(false)).As(out var close),
                    Ui.Primary("Popup_Accept").OnClick(window.Submit)))),
            Ui.Modal(Ui.Spinner()).Hidden().As(out var busy));
        (window.closePanelButton, window.loadingOverlay) = (close.Object, busy.Object);
        // Submitting from the field calls the same method as the accept button, so both take the
        // same path through validation.
        window.nickInput.With(new TypingAtOnce { back = close }).Submitted.Wire(window.Submit);
        return root.Add(window);
    }
}
