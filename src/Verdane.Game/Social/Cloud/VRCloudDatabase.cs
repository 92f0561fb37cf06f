/*
 * Answers the database calls on the device itself, mostly with fixed results in completed tasks.
 * Searches for users and saves find nothing, rankings are empty, and changes report success or do
 * nothing. Only the clock keeps state here: SetServerTime stores a start time with the matching
 * Time.RealNow, and the two time getters count on from that pair. It has to run before they give a
 * usable time.
 */
namespace Verdane.Game.Social;

/// <summary>The database of a build without a server: it knows no other user, stores nothing, and takes the time from the device.</summary>
public class VRCloudDatabase : CloudDatabase
{
    /// <summary>
    /// Until SetServerTime replaces it, this pair puts the clock in the year 1, and GetTimestamp
    /// gives a large negative number.
    /// </summary>
    private volatile Anchor anchor = new(DateTime.MinValue, 0);

    public override string UserId
    {
        get => UserName;
        // The id is the user name, so an assignment changes nothing and is only logged as an
        // error.
        set => Log.Error("CloudDatabase user id is set to nickname");
    }

    public override void InvokeIfUsernameExists()
    {
        if (!string.IsNullOrEmpty(PlayerSaveController.Nickname))
            SetUsername(PlayerSaveController.Nickname);
    }

    public override Task Init() => Task.CompletedTask;

    /// <summary>
    /// The two readings belong together: any delay between them would stay in the clock as a
    /// constant error.
    /// </summary>
    public override async Task SetServerTime() => anchor = new Anchor(await GetServerDateTime(), Time.RealNow);

    /// <summary>Counted on from the anchor, so that changing the device's clock during play gains nothing.</summary>
    public override DateTime GetSimulatedServerDateTime()
    {
        // Reads the field once, so both values come from the same anchor even if another thread
        // replaces it meanwhile. With an anchor of 12:00:00 taken at 50 seconds, a call at 80
        // seconds gives 12:00:30.
        var (serverTime, realSeconds) = anchor;
        return serverTime.AddSeconds(Time.RealNow - realSeconds);
    }

    public override Task<long> GetTimestamp() => Task.FromResult((long)(GetSimulatedServerDateTime() - MathConstant.Epoch).TotalSeconds);

    /// <summary>
    /// Together with UserExists, which answers false, this makes any name look free and its
    /// registration succeed.
    /// </summary>
    public override Task<bool> AddUser(string username) => Task.FromResult(true);

    public override Task<bool> ChangeUsername(string newUsername) => Task.FromResult(true);

    public override Task DeleteAccount() => Task.CompletedTask;

    public override Task<bool> UserExists(string username) => Task.FromResult(false);

    public override Task<string?> GetUserId(string username) => Task.FromResult<string?>(null);

    /// <summary>
    /// PrivateMessagesMonitorRelayChat takes its recipient from this lookup, so with this database
    /// it sends no private messages.
    /// </summary>
    public override Task<string?> GetUserName(string userId) => Task.FromResult<string?>(null);

    public override Task<string?> LoadPlayerSave() => Task.FromResult<string?>(null);

    public override Task<long> GetPlayerSaveVersion(string saveCountVariableName) => Task.FromResult(0L);

    public override Task<byte[]?> GetPlayerSaveKeyPart(string keyPartVariableName) => Task.FromResult<byte[]?>(null);

    public override void AddFriendRequest(string friendName) { }

    public override Task<bool> FriendRequestExists(string friendName) => Task.FromResult(true);

    public override Task<bool> IsFriend(string friendName) => Task.FromResult(true);

    public override void FriendRequestAccept(string friendId) { }

    public override void FriendRequestDecline(string friendId) { }

    public override Task<List<string>> FriendsIdList() => Task.FromResult<List<string>>([]);

    public override Task<bool> DeleteFriend(string friendId) => Task.FromResult(true);

    public override Task<List<(string Nickname, float Value)>> GetTopRanking(int numberOfRecordsToGet) => NoRanking();

    public override Task<float?> UserValueInRanking(string userId) => Task.FromResult<float?>(null);

    public override Task<List<(string Nickname, float Value)>> GetRankingAroundPlayer(int before, int after) => NoRanking();

    /// <summary>
    /// Gives 0 and not null, so a caller that tests for null sees a position here, though
    /// UserValueInRanking has no value.
    /// </summary>
    public override Task<long?> GetUserPositionInRanking() => Task.FromResult<long?>(0);

    public override void RemoveGift(string id) { }

    private static Task<DateTime> GetServerDateTime() => Task.FromResult(Time.UtcNow);

    private static Task<List<(string Nickname, float Value)>> NoRanking() => Task.FromResult<List<(string, float)>>([]);

    /// <summary>Replaced whole, since sign-in sets it on a worker thread.</summary>
    private sealed record Anchor(DateTime ServerDateTimeAtStart, double RealSeconds);
}
