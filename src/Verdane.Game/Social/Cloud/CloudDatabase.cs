/*
 * Declares the operations on a user's online data and runs the start-up step that makes them
 * ready. RunStep hands out a task that, once started, calls Connect; this awaits Init and reports
 * its progress through StepState. FinishUpOnMainThread then marks the step Completed. The object
 * outlives scene changes, and OnStart arranges for the server clock to be set after sign-in.
 */
namespace Verdane.Game.Social;

/// <summary>The gateway to a user's online data: name, clock, friends, ranking, stored save and gifts.</summary>
public abstract class CloudDatabase : SceneSingleton<CloudDatabase>, IInitSequenceStep, IAutoFindSingleton
{
    /// <summary>
    /// Volatile because Connect may write it on a worker thread while StepState is read on another.
    /// </summary>
    private volatile InitSequenceStepState stepState;

    /// <summary>Raised on the thread that set the name.</summary>
    public event Action<string>? UserNameChanged;

    public string UserName { get; set; } = "";

    public abstract string UserId { get; set; }

    public InitSequenceStepState StepState => stepState;

    public ErrorType ErrorType => ErrorType.InitCloudError;

    public bool CanRetryStep => false;

    protected override bool DontDestroySingletonOnLoad => true;

    /// <summary>
    /// The task is returned unstarted, so nothing happens until the caller starts it. It ends as
    /// soon as Connect reaches an await that has to wait, not when Init is done, so the outcome
    /// must be read from StepState.
    /// </summary>
    public Task RunStep() => new(() => _ = Connect());

    public void FinishUpOnMainThread() => stepState = InitSequenceStepState.Completed;

    /// <summary>
    /// The name is stored before the event is raised, so handlers can already read it from
    /// UserName. Assigning UserName directly raises nothing.
    /// </summary>
    public void SetUsername(string username)
    {
        UserName = username;
        UserNameChanged?.Invoke(username);
    }

    public virtual void DeleteInstance() => Object.Destroy();

    /// <summary>Makes the current slot's nickname, if it has one, the user name.</summary>
    public abstract void InvokeIfUsernameExists();

    public abstract Task Init();

    /// <summary>Server time in whole seconds since 1970.</summary>
    public abstract Task<long> GetTimestamp();

    /// <summary>Anchors the clock behind <see cref="GetSimulatedServerDateTime"/>.</summary>
    public abstract Task SetServerTime();

    public abstract DateTime GetSimulatedServerDateTime();

    public abstract Task<bool> AddUser(string username);

    public abstract Task<bool> ChangeUsername(string newUsername);

    public abstract Task DeleteAccount();

    public abstract Task<bool> UserExists(string username);

    public abstract Task<string?> GetUserId(string username);

    public abstract Task<string?> GetUserName(string userId);

    public abstract Task<string?> LoadPlayerSave();

    public abstract Task<long> GetPlayerSaveVersion(string saveCountVariableName);

    public abstract Task<byte[]?> GetPlayerSaveKeyPart(string keyPartVariableName);

    public abstract void AddFriendRequest(string friendName);

    public abstract Task<bool> FriendRequestExists(string friendName);

    public abstract Task<bool> IsFriend(string friendName);

    public abstract void FriendRequestAccept(string friendId);

    public abstract void FriendRequestDecline(string friendId);

    public abstract Task<List<string>> FriendsIdList();

    public abstract Task<bool> DeleteFriend(string friendId);

    /// <summary>From the lowest value to the highest.</summary>
    public abstract Task<List<(string Nickname, float Value)>> GetTopRanking(int numberOfRecordsToGet);

    public abstract Task<float?> UserValueInRanking(string userId);

    public abstract Task<List<(string Nickname, float Value)>> GetRankingAroundPlayer(int before, int after);

    public abstract Task<long?> GetUserPositionInRanking();

    public abstract void RemoveGift(string id);

    /// <summary>
    /// Without a sign-in controller nothing is registered, and the clock is not set from here.
    /// </summary>
    protected override void OnStart() => SignInController.Current?.aftersignIn.Add(async () => await SetServerTime());

    private async Task Connect()
    {
        stepState = InitSequenceStepState.Running;
        try
        {
            await Init();
            // Reached only when Init has finished without throwing, so whoever sees this state can
            // rely on its work being done.
            stepState = InitSequenceStepState.Successful;
        }
        catch (Exception exception)
        {
            // RunStep discards the task of Connect, so an exception that escaped would go
            // unnoticed. It is logged and turned into the Failed state instead.
            Log.Exception(exception, this);
            stepState = InitSequenceStepState.Failed;
        }
    }
}
