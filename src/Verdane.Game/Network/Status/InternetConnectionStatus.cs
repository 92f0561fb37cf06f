using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>
/// Knows whether the relay answers, and whether it lets this game in. It asks whenever the runner changes, and keeps asking while it
/// does not.
/// </summary>
public sealed class InternetConnectionStatus : SceneSingleton<InternetConnectionStatus>, IAutoFindSingleton
{
    private const float ReconnectTriesInterval = 2;

    private static bool? lastAnswer;

    private bool isChecking;
    private NetRunner? runner;

    public event Action<bool>? OnConnectionStatusChanged;

    public static bool IsConnected => lastAnswer == true;

    /// <summary>Why a relay that answers turned this game away, until it takes it in.</summary>
    public static CloseReason? Refusal { get; private set; }

    /// <summary>Whether the relay is of an older version than this game.</summary>
    public static bool IsRelayOlder { get; private set; }

    /// <summary>Also true before the first answer, so that no screen raises a false alarm.</summary>
    public static bool SeemsReachable => lastAnswer != false && Refusal is null;

    protected override bool DontDestroySingletonOnLoad => true;

    protected override bool DestroyGameobjectDuplicate => true;

    public static async Task CheckInternetConnectionAsync(Action<bool> callback)
    {
        var status = Instance;
        status.CheckConnection();
        await Wait.While(() => status.isChecking);
        callback(IsConnected);
    }

    public void CheckConnection()
    {
        if (!isChecking && IsLive && !App.IsQuitting)
            StartRoutine(Check());
    }

    protected override void OnStart()
    {
        RelayNetworkConnection.NetworkChanged += SetNetworkRunner;
        SetNetworkRunner(RelayNetworkConnection.Runner);
    }

    protected override void OnDestroy()
    {
        RelayNetworkConnection.NetworkChanged -= SetNetworkRunner;
        StopListening();
        base.OnDestroy();
    }

    private void SetNetworkRunner(NetRunner? next)
    {
        StopListening();
        runner = next;
        runner?.ShutDown += OnShutDown;
        runner?.RoomListChanged += OnAdmitted;
        CheckConnection();
    }

    private void StopListening()
    {
        runner?.ShutDown -= OnShutDown;
        runner?.RoomListChanged -= OnAdmitted;
    }

    private void OnAdmitted(IReadOnlyList<RoomListing> rooms) => Refusal = null;

    private void OnShutDown(CloseReason reason)
    {
        Refusal = reason is CloseReason.WrongVersion or CloseReason.RelayFull ? reason : null;
        CheckConnection();
    }

    private IEnumerator<Wait> Check()
    {
        isChecking = true;
        CancelCalls();
        var ping = NetSettings.PingRelay();
        yield return Wait.For(ping);
        isChecking = false;

        var wasConnected = IsConnected;
        lastAnswer = ping.Result is not null;
        IsRelayOlder = ping.Result < Limits.Version;
        if (IsConnected != wasConnected)
            OnConnectionStatusChanged?.Invoke(IsConnected);
        if (!IsConnected)
            CallAfter(ReconnectTriesInterval, CheckConnection);
    }
}
