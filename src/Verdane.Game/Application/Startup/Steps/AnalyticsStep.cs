/*
 * Succeeds at once when consentsDataCollection already holds an answer; when it is null, the
 * answer comes through AskForConsentCallback, which saves it and marks the step Successful. The
 * controller then calls FinishUpOnMainThread, which sets up each sender with the answer before
 * AnalyticsController receives the list.
 */
namespace Verdane.Game.Application;

/// <summary>Settles the consent to data collection and sets the analytics senders up with it.</summary>
public sealed class AnalyticsStep : InitSequenceStep
{
    /// <summary>
    /// True only if the answer was recorded in this run, so that a stored one is not reported again
    /// as a tracking result.
    /// </summary>
    private bool hasAsked;

    public override ErrorType ErrorType => ErrorType.InitPermissions;

    public void AskForConsent() => AskForConsentCallback(true);

    public void AskForConsentCallback(bool consent)
    {
        UserGameSettings.Settings.consentsDataCollection = consent;
        UserGameSettings.Save();
        hasAsked = true;
        StepState = InitSequenceStepState.Successful;
    }

    public override void FinishUpOnMainThread()
    {
        var senders = GlobalSettings.applicationSettings.AnalyticsSenderProviders;
        foreach (var sender in senders)
            sender.Setup(UserGameSettings.Settings.consentsDataCollection == true);
        AnalyticsController.SetSenders(senders);
        if (hasAsked)
            AnalyticsController.OnTrackingRequestResult(UserGameSettings.Settings.consentsDataCollection == true);

        base.FinishUpOnMainThread();
    }

    protected override void Run()
    {
        if (UserGameSettings.Settings.consentsDataCollection is null)
            AskForConsent();
        else
            base.Run();
    }
}
