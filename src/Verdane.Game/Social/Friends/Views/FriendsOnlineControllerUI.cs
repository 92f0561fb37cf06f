/*
 * Keeps the rows of the friends list in step with the store. On enabling or on request, rows whose
 * name has left the store are dropped and ids without a row get one; a timer also clears the rows
 * once the store has no friends. Statuses arrive separately, through
 * UpdateAllExistingFriendPanels. Rows are made in CreateNewEmptyFriendPanel and removed in
 * DeleteRows, which both keep friendPanelList and the empty note up to date.
 */
namespace Verdane.Game.Social;

/// <summary>The list of friends to talk to, with their status and unread messages.</summary>
public sealed class FriendsOnlineControllerUI : Component
{
    [Wired] internal FriendPanel friendPanelSingleLine;
    internal SceneObject? panelToHoldFriendsPanels;
    internal SceneObject? emptyNote;
    internal NotificationNode? targetNode;
    internal float timeBetweenUpdateList = 3;

    private readonly List<FriendPanel> friendPanelList = [];
    private FriendsDatabaseMonitor? friendsDatabase;

    public event Action? OnFriendsPanelSetup;

    public event Action<string>? OnFriendPanelPressedEvent;

    public async Task UpdateFriendListFromFriendsDatabaseMonitor()
    {
        if (friendsDatabase is null)
            return;
        // Rows are dropped by name but added by id, so the store's two lists have to describe the
        // same friends.
        DeleteFriendPanelsWithoutUsername(friendsDatabase.UserFriendsListByNickname);
        // FindAll returns a list of its own, so the store may change its list during the awaits
        // without breaking the loop.
        foreach (var id in friendsDatabase.UserFriendsListById.FindAll(id => GetExistingFriendPanel(id) is null))
            CreateNewEmptyFriendPanel().SetUser(id, await friendsDatabase.GetUsename(id));
        if (friendPanelList.Count > 0)
            OnFriendsPanelSetup?.Invoke();
    }

    public async Task UpdateAllExistingFriendPanels(List<FriendStatus> friendList)
    {
        // The loop walks a copy, because rows may come and go while an id is awaited.
        foreach (var row in friendPanelList.ToArray())
        {
            // The UserId of a status is the friend's online name, so it is compared with Username,
            // and the store supplies the id that the row keeps. A row without a status in the list
            // stays as it is.
            if (friendsDatabase is not null && friendList.Find(friend => friend.UserId == row.Username) is { } status)
                row.SetFriendInfo(await friendsDatabase.GetFriendId(status.UserId), status);
        }
    }

    public void AddFriendPanel(FriendStatus friendInfo, string friendId) => CreateNewEmptyFriendPanel().SetFriendInfo(friendId, friendInfo);

    public FriendPanel CreateNewEmptyFriendPanel()
    {
        var row = friendPanelSingleLine.Instantiate(panelToHoldFriendsPanels ?? Object);
        if (targetNode is not null)
            row.notificationNode?.SetParentNode(targetNode);
        row.OnButtonPressedEvent += OnFriendPanelButtonPressed;
        friendPanelList.Add(row);
        emptyNote?.SetActive(false);
        return row;
    }

    public void DeselectAll() => friendPanelList.ForEach(row => row.ShowButtonGlow(false));

    public FriendPanel? GetFriendPanelById(string friendId) => friendPanelList.Find(row => row.UserId == friendId);

    public FriendPanel? GetExistingFriendPanel(string friendId) => GetFriendPanelById(friendId);

    public FriendPanel? GetFriendPanel(string friendName) => friendPanelList.Find(row => row.Username == friendName);

    public FriendPanel? GetUserNameFromFriendPanel(FriendStatus friendInfo) => GetFriendPanel(friendInfo.UserId);

    public void ClaimNotifications(string friendId) => GetFriendPanelById(friendId)?.ClaimAllNotifications();

    public void RemoveFriendPanel(string friendId)
    {
        // For an unknown id this is null, which equals no row, so nothing is deleted.
        var doomed = GetFriendPanelById(friendId);
        DeleteRows(row => row == doomed);
    }

    public void DeleteAllFriendPanels() => DeleteRows(static _ => true);

    public void DeleteFriendPanelsWithoutUsername(List<string> friendsNamesToNotDelete) =>
        DeleteRows(row => !friendsNamesToNotDelete.Contains(row.Username));

    protected override void OnCreate()
    {
        friendsDatabase = FriendsController.FindMonitor();
        CallEvery(timeBetweenUpdateList, UpdateFriendList);
    }

    protected override async void OnEnable() => await UpdateFriendListFromFriendsDatabaseMonitor();

    private void UpdateFriendList()
    {
        // Without a store the count is null, which is not equal to 0, so the rows stay.
        if (friendsDatabase?.UserFriendsListByNickname.Count == 0)
            DeleteAllFriendPanels();
    }

    private void OnFriendPanelButtonPressed(string friendId)
    {
        OnFriendPanelPressedEvent?.Invoke(friendId);
        // This clears the former selection; the pressed row lights its own glow after this handler
        // returns, and so ends up the only one lit.
        DeselectAll();
    }

    private void DeleteRows(Predicate<FriendPanel> which)
    {
        // The objects are destroyed first, since after RemoveAll the list no longer tells which
        // rows matched. The predicate runs twice per row and must answer the same both times.
        friendPanelList.FindAll(which).ForEach(static row => row.Object.Destroy());
        friendPanelList.RemoveAll(which);
        emptyNote?.SetActive(friendPanelList.Count == 0);
    }
}
