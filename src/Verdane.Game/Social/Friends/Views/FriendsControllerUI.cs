/*
 * Builds a row for each user id in the store's friends or requests, whichever friendListType
 * names. Enabling clears the rows, refills them from the store and then subscribes to its events,
 * so changes made while the list was hidden show up the next time it opens. Disabling unsubscribes
 * again. Without a store the list stays empty.
 */
namespace Verdane.Game.Social;

/// <summary>A plain list of friends or of requests that follows the store while it is shown.</summary>
public sealed class FriendsControllerUI : Component
{
    [Wired] internal FriendPanel friendPanelSingleLine;
    internal FriendListType friendListType;
    internal SceneObject? emptyNote;

    private readonly List<FriendPanel> userPanelList = [];
    private FriendsDatabaseMonitor? friendsDatabase;

    /// <summary>Passes the user id of the row.</summary>
    public event Action<string>? OnUserPanelPressed;

    public async void AddUserPanel(string userId)
    {
        if (friendsDatabase is null)
            return;
        var row = friendPanelSingleLine.Instantiate(Object);
        row.SetUser(userId, await friendsDatabase.GetUsename(userId));
        row.OnButtonPressedEvent += id => OnUserPanelPressed?.Invoke(id);
        userPanelList.Add(row);
        emptyNote?.SetActive(false);
    }

    public void RemoveUserPanel(string userIdToDelete)
    {
        // An id that has no row is ignored, and the note is left as it was.
        if (userPanelList.Find(row => row.UserId == userIdToDelete) is not { } doomed)
            return;
        userPanelList.Remove(doomed);
        doomed.Object.Destroy();
        emptyNote?.SetActive(userPanelList.Count == 0);
    }

    public void DeleteAllUsersPanels()
    {
        userPanelList.ForEach(row => row.Object.Destroy());
        userPanelList.Clear();
        emptyNote?.SetActive(true);
    }

    /// <summary>
    /// This has to run before OnEnable, which reads the store. FindMonitor logs the error when
    /// there is none, so the later null checks stay silent.
    /// </summary>
    protected override void OnCreate() => friendsDatabase = FriendsController.FindMonitor();

    protected override void OnEnable()
    {
        // Rows left from the last showing would otherwise appear twice after the refill.
        DeleteAllUsersPanels();
        if (friendListType == FriendListType.FriendList)
        {
            friendsDatabase?.UserFriendsListById.ForEach(AddUserPanel);
            friendsDatabase?.friendAdded += AddUserPanel;
            friendsDatabase?.friendRemoved += RemoveUserPanel;
        }
        else
        {
            friendsDatabase?.UserFriendsRequestList.ForEach(AddUserPanel);
            friendsDatabase?.friendRequestAdded += AddUserPanel;
            friendsDatabase?.friendRequestRemoved += RemoveUserPanel;
        }
    }

    protected override void OnDisable()
    {
        // Both pairs are taken off whichever list is shown, since removing a handler that was not
        // added does nothing.
        friendsDatabase?.friendAdded -= AddUserPanel;
        friendsDatabase?.friendRemoved -= RemoveUserPanel;
        friendsDatabase?.friendRequestAdded -= AddUserPanel;
        friendsDatabase?.friendRequestRemoved -= RemoveUserPanel;
    }
}
