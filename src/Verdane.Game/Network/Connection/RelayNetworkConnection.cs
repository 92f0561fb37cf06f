namespace Verdane.Game.Network;

/// <summary>Holds the one network runner. A runner is used once and takes its holder with it; the next holder makes a new one.</summary>
public sealed class RelayNetworkConnection : SceneSingleton<RelayNetworkConnection>, IAutoCreateSingleton, IInitSequenceStep
{
    /// <summary>The boot scene's holder waits for its turn among the start-up steps.</summary>
    internal bool isFromInit;

    private NetRunner? runner;

    /// <summary>With the new runner, or with null when the old one has gone.</summary>
    public static event Action<NetRunner?>? NetworkChanged;

    public static NetRunner? Runner => Current?.runner;

    public InitSequenceStepState StepState { get; set; }

    public ErrorType ErrorType => ErrorType.InitNetwork;

    public bool CanRetryStep => false;

    protected override bool DontDestroySingletonOnLoad => true;

    /// <summary>Makes a holder when there is none, and with it a runner.</summary>
    public static NetRunner? ObtainRunner() => App.IsQuitting ? null : Instance.runner;

    public Task RunStep()
    {
        InitNetwork();
        StepState = InitSequenceStepState.Successful;
        return Task.CompletedTask;
    }

    public void FinishUpOnMainThread() => StepState = InitSequenceStepState.Completed;

    public void InitNetwork()
    {
        Log.Info($"Initialising the network runner, from start-up: {isFromInit}");
        if (Runner is not null)
        {
            Log.Error("The network runner is already initialised.");
            return;
        }

        if (App.IsQuitting)
            return;

        runner = Object.Add(new NetRunner());
        NetworkChanged?.Invoke(runner);
    }

    /// <summary>Shuts the runner down at once. The holder goes at the end of the frame.</summary>
    public void DisconnectNetwork()
    {
        Log.Info("Disconnecting from the network");
        runner?.Shutdown();
        Object.Destroy();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (!isFromInit && !IsDuplicate)
            RunStep();
    }

    protected override void OnQuit() => runner?.Shutdown();

    protected override void OnDestroy()
    {
        runner?.Shutdown();
        runner = null;
        base.OnDestroy();
        if (!IsDuplicate)
            NetworkChanged?.Invoke(null);
    }
}
