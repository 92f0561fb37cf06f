/*
 * Shows the object and raises onStartMessage, then waits showTime seconds before it reports
 * success, hides the object and raises onEndMessage.
 */
namespace Verdane.Game.Application;

/// <summary>Shows a notice for a fixed real time.</summary>
public sealed class TimedShowMessageStep : InitSequenceStep
{
    public readonly WiredEvent onStartMessage = new();
    public readonly WiredEvent onEndMessage = new();

    [Wired] internal SceneObject objectToShow;
    internal float showTime;

    public override ErrorType ErrorType => ErrorType.InitPermissions;

    public override bool CanRetryStep => true;

    /// <summary>
    /// Does not call the base method, which would succeed at once; the state stays Running until
    /// the routine sets it.
    /// </summary>
    protected override void Run() => StartRoutine(ShowMessage());

    private IEnumerator<Wait> ShowMessage()
    {
        objectToShow.SetActive(true);
        onStartMessage.Raise();
        yield return Wait.RealSeconds(showTime);
        StepState = InitSequenceStepState.Successful;
        objectToShow.SetActive(false);
        onEndMessage.Raise();
    }
}
