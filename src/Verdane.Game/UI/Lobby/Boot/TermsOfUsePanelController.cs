/*
 * Reports the step as successful at once if the policy was accepted before, and otherwise opens
 * the panel and stays Running until AcceptPolicy. FinishUpOnMainThread hides the panel and tells
 * the listeners.
 */
namespace Verdane.Game.UI;

/// <summary>Holds start-up until the player has accepted the privacy policy.</summary>
public sealed class TermsOfUsePanelController : InitSequenceStep
{
    public readonly WiredEvent OnAcceptPolicy = new();

    public override ErrorType ErrorType => ErrorType.InitPermissions;

    public static void SeeDetails() => App.OpenLink(GlobalSettings.applicationSettings.PrivacyPolicyLink);

    public override Task RunStep()
    {
        if (UserGameSettings.Settings.acceptedPolicy)
        {
            StepState = InitSequenceStepState.Successful;
        }
        else
        {
            StepState = InitSequenceStepState.Running;
            Object.SetActive(true);
            // Subscribed only on this path, so a player who had accepted earlier is not reported
            // again.
            InitSequenceController.Instance.OnFinishInitSequence += AnalyticsController.PlayerAcceptedPrivacyPolicy;
        }

        // The task is complete even while the panel waits; StepState is what shows that the step
        // is unfinished.
        return Task.CompletedTask;
    }

    public void AcceptPolicy()
    {
        UserGameSettings.Settings.acceptedPolicy = true;
        UserGameSettings.Save();
        StepState = InitSequenceStepState.Successful;
    }

    public override void FinishUpOnMainThread()
    {
        base.FinishUpOnMainThread();
        Object.SetActive(false);
        OnAcceptPolicy.Raise();
    }
}
