/*
 * Runs the tabs, the title and the dialogs of the friends window. The tab handlers share OpenTab,
 * which remembers the button and the title key, so that closing the add dialog can restore the
 * selection and a change of language can redraw the title. Requests and removals go through
 * CloudDatabase, and the message box tells how they went. Removing takes two steps:
 * OpenDeleteFriendPanel stores the id and asks, and OnApplyDeleteFriend acts on the stored id.
 */
namespace Verdane.Game.Social;

/// <summary>The friends window: three tabs, and the dialogs for adding and removing a friend.</summary>
public sealed class FriendsPanelController : Component
{
    [Wired] internal MenuChatPanelGUI menuChatPanelGUI;
    [Wired] internal FriendsOnlineControllerUI friendsOnlineControllerUI;
    [Wired] internal TextField addFriendInputField;
    [Wired] internal Label tabTitleText;
    [Wired] internal SceneObject myFriendsPanel;
    [Wired] internal SceneObject friendsRequestsPanel;
    [Wired] internal SceneObject socialPanel;
    [Wired] internal SceneObject addFriendPanel;
    [Wired] internal SceneObject deleteFriendPanel;
    [Wired] internal Label friendToRemoveText;
    [Wired] internal MessageBoxPanel messageBoxPanel;
    [Wired] internal SelectableButton myFriendsButton;
    [Wired] internal SelectableButton requestsButton;
    [Wired] internal SelectableButton socialButton;
    [Wired] internal SelectableButton addFriendButton;

    /// <summary>
    /// The button of the last opened tab. The add button is not recorded here, so closing its
    /// dialog selects the tab's button again.
    /// </summary>
    private SelectableButton? previouslySelectedButton;
    private string titleKey = "";
    private string friendIdToRemove = "";

    public void OnMyFriendsButton() => OpenTab(myFriendsPanel, myFriendsButton, "Friends_MyFriends");

    public void OnRequestsButton() => OpenTab(friendsRequestsPanel, requestsButton, "Friends_Requests");

    public void OnSocialButton() => OpenTab(socialPanel, socialButton, "Friends_Social");

    public void OnOptionsAddFriendButton()
    {
        addFriendPanel.SetActive(true);
        SelectOnly(addFriendButton);
    }

    public void CloseAddFriendsPanel()
    {
        addFriendPanel.SetActive(false);
        SelectOnly(previouslySelectedButton);
    }

    public async void OnSendFriendRequest()
    {
        // The text is read once, so the name that was checked is the name that is sent, even if
        // the field changes during the awaits.
        var name = addFriendInputField.Text;
        if (await ReasonToRefuse(name) is { } refusal)
        {
            // The add dialog stays open after a refusal, so the name can be corrected and sent
            // again.
            ShowMessage(refusal);
            return;
        }

        CloseAddFriendsPanel();
        ShowMessage("Friends_RequestSent");
        CloudDatabase.Instance.AddFriendRequest(name);
    }

    public void OpenFriendChatPanel(string friendId) => menuChatPanelGUI.OpenFriendChat(friendId);

    public void OpenDeleteFriendPanel(string friendName, string friendId)
    {
        friendIdToRemove = friendId;
        friendToRemoveText.Text = Markup.Escape(friendName);
        deleteFriendPanel.SetActive(true);

        // The chat lists the friends too, and would cover the question.
        menuChatPanelGUI.Object.SetActive(false);
        Object.SetActive(true);
    }

    public async void OnApplyDeleteFriend()
    {
        deleteFriendPanel.SetActive(false);
        ShowMessage("Friends_RemovingMessage");
        var isRemoved = await CloudDatabase.Instance.DeleteFriend(friendIdToRemove);
        // The row goes only once the removal is reported as done; after a failure the friend stays
        // listed.
        if (isRemoved)
            friendsOnlineControllerUI.RemoveFriendPanel(friendIdToRemove);
        ShowMessage(isRemoved ? "Friends_RemovedMessage" : "Friends_RemoveFailed");
    }

    protected override void OnStart()
    {
        addFriendPanel.SetActive(false);
        messageBoxPanel.Object.SetActive(false);
        LocalizationController.Instance.onLanguageChange += SetLocalizedPanelTitles;
        // Opening a tab also sets titleKey, which is empty until then, and gives the title its
        // first text.
        OnMyFriendsButton();
    }

    /// <summary>
    /// Without this, the LocalizationController would go on calling a window that has been
    /// destroyed.
    /// </summary>
    protected override void OnDestroy() => LocalizationController.Instance.onLanguageChange -= SetLocalizedPanelTitles;

    /// <summary>The key of the first objection to a request, or null.</summary>
    private static async Task<string?> ReasonToRefuse(string name)
    {
        // The checks that need no service come first, and each later one runs only when those
        // before it found nothing. An empty name or the player's own is thus refused without a
        // call to CloudDatabase.
        if (name.Length == 0)
            return "Friends_EmptyNickname";
        if (name == PlayerSaveController.Nickname)
            return "Friends_AddingYourself";
        if (!await CloudDatabase.Instance.UserExists(name))
            return "Friends_userNotExist";
        if (await CloudDatabase.Instance.FriendRequestExists(name))
            return "Friends_RequestAlreadySent";
        return await CloudDatabase.Instance.IsFriend(name) ? "Friends_AlreadyFriend" : null;
    }

    private void OpenTab(SceneObject panel, SelectableButton button, string key)
    {
        // The caller passes one of these three, so one panel is shown and the other two are
        // hidden: opening the requests hides the friends and the social panel.
        foreach (var tab in (ReadOnlySpan<SceneObject>)[myFriendsPanel, friendsRequestsPanel, socialPanel])
            tab.SetActive(tab == panel);
        titleKey = key;
        // The title is built from titleKey, so the key has to be set before this call.
        SetLocalizedPanelTitles();
        SelectOnly(previouslySelectedButton = button);
    }

    private void SelectOnly(SelectableButton? selected)
    {
        // A null selection, as before any tab was opened, matches no button and leaves all four
        // unselected.
        foreach (var button in (ReadOnlySpan<SelectableButton>)[myFriendsButton, requestsButton, socialButton, addFriendButton])
            button.ManualSelect(button == selected);
    }

    private void SetLocalizedPanelTitles() => tabTitleText.Text = LocalizationController.Text(titleKey);

    private void ShowMessage(string key) => messageBoxPanel.ShowErrorMessage(LocalizationController.Text(key));
}
