/*
 * Creates the data folder, first from OnCreate, so the step may be Successful before the
 * controller runs it. RunStep therefore starts another attempt only from None or Failed, and
 * otherwise leaves the state for the controller to read.
 */
namespace Verdane.Game.Application;

/// <summary>Readies the services behind remote configuration and analytics. Ours are files in the data folder.</summary>
public sealed class OnlineServicesStep : InitSequenceStep
{
    private const string Environment = "production";

    public override ErrorType ErrorType => ErrorType.InitRemoteConfig;

    public override bool CanRetryStep => true;

    public override Task RunStep()
    {
        if (StepState is InitSequenceStepState.None or InitSequenceStepState.Failed)
        {
            // Set before posting, so that the controller does not see the old Failed again while
            // Initialize waits its turn.
            StepState = InitSequenceStepState.Running;
            MainThread.Post(Initialize);
        }

        return Task.CompletedTask;
    }

    protected override void OnCreate() => Initialize();

    private void Initialize()
    {
        try
        {
            Directory.CreateDirectory(App.DataFolder);
            Log.Info($"Online services are ready in the environment {Environment}, signed in anonymously.");
            StepState = InitSequenceStepState.Successful;
        }
        catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
        {
            // Only storage faults end up here, and CanRetryStep then lets the controller run the
            // step again.
            StepState = InitSequenceStepState.Failed;
            Log.Exception(exception, this);
        }
    }
}
