/*
 * Keeps the whole state of a training in two saved values, CategoryInTraining and
 * WeaponTrainingTimeStart, and derives the rest from them. The tabs' events change those values: a
 * purchase stamps the start, a skip marks it finished, and a claim clears it and raises the level.
 * Each handler then calls SetTraining to redraw the tabs. While enabled, a routine checks once a
 * second to update the countdown and to finish a training whose time is over. The order of
 * trainingTabs must match TrainingCategory, because CurrentTab uses the category as an index.
 */
namespace Verdane.Game.Combat;

/// <summary>
/// Runs one training at a time. Its clock is the server's and its start is saved, so it goes on while the game is closed.
/// </summary>
public sealed class TrainingController : Component
{
    private const float RefreshSeconds = 1;

    // Start times with a meaning of their own.
    private const long NotTraining = 0;
    /// <summary>
    /// As a start time this lies so far back that the elapsed time exceeds any ordinary duration,
    /// so IsReadyToClaim holds without a case of its own.
    /// </summary>
    private const long Finished = 1;

    internal List<TrainingTab> trainingTabs = [];

    public static event Action? OnTrainingStarted;

    public event Action? OnTrainingReadyToClaim;

    /// <summary>
    /// Stays true for a finished training until it is claimed, which also blocks the next purchase
    /// until then.
    /// </summary>
    public static bool IsTraining => Save.WeaponTrainingTimeStart != NotTraining;

    private static PlayerCharacterSave Save => PlayerSaveController.CurrentPlayerSave;

    private static long Now => CloudDatabase.Instance.GetSimulatedServerDateTime().Ticks / TimeSpan.TicksPerSecond;

    private TrainingTab CurrentTab => trainingTabs[(int)Save.CategoryInTraining];

    private long CurrentTabWeaponTrainingTime => CurrentTab.TrainingTime;

    /// <summary>Counts up from the start of the training.</summary>
    public static long GetTimeLeftSeconds() => Now - Save.WeaponTrainingTimeStart;

    /// <summary>Whether the time is over, by the table of the stat in training. Also true while nothing trains.</summary>
    public static bool IsReadyToClaim(TrainingTabData trainingTab) =>
        (trainingTab[Save.TrainingLevels[(int)Save.CategoryInTraining]]?.TrainingTime ?? 0) < GetTimeLeftSeconds();

    public static TrainingState StateOf(TrainingTabData trainingTab)
    {
        // Tested first because a start of 0 would also pass as ready. The readiness test is
        // strict: a 60 second training is still active at 60 elapsed seconds and ready at 61.
        if (!IsTraining)
            return TrainingState.inactive;

        return IsReadyToClaim(trainingTab) ? TrainingState.readyToClaim : TrainingState.active;
    }

    public TrainingState GetCurrentTrainingState() => StateOf(CurrentTab.trainingTabData);

    protected override void OnCreate()
    {
        foreach (var tab in trainingTabs)
        {
            tab.OnTrainingBought += SetTrainingTimeLeft;
            tab.OnTrainingSkipped += SkipTraining;
            tab.OnTrainingClaimed += FinishTraining;
        }
    }

    protected override void OnEnable()
    {
        if (PlayerSaveController.HasPlayerCharacterLoaded)
            StartRoutine(RefreshEverySecond());
    }

    protected override void OnDisable() => StopRoutines();

    private static void UpdateTabIndexAndTimeVisited(TrainingCategory category) =>
        (Save.CategoryInTraining, Save.WeaponTrainingTimeStart) = (category, Now);

    private IEnumerator<Wait> RefreshEverySecond()
    {
        SetTraining();
        while (true)
        {
            var state = GetCurrentTrainingState();
            // A training that ran out, perhaps while the game was closed, goes through
            // SkipTraining once. That stores Finished, so later rounds do not raise
            // OnTrainingReadyToClaim again.
            if (state == TrainingState.active)
                ShowTimeLeft();
            else if (state == TrainingState.readyToClaim && Save.WeaponTrainingTimeStart != Finished)
                SkipTraining(CurrentTab);

            yield return Wait.RealSeconds(RefreshSeconds);
        }
    }

    private void SetTrainingTimeLeft(TrainingTab tab)
    {
        // The save must change first, since CurrentTab and all that follows read the category from
        // it.
        UpdateTabIndexAndTimeVisited(tab.category);
        SetTraining();
        ShowTimeLeft();
        OnTrainingStarted?.Invoke();
        PushNotificationManager.Current?.SendNotification(NotificationType.Training, TimeSpan.FromSeconds(CurrentTabWeaponTrainingTime));
    }

    private void SkipTraining(TrainingTab tab)
    {
        Save.WeaponTrainingTimeStart = Finished;
        PushNotificationManager.Current?.CancelNotification(NotificationType.Training);
        OnTrainingReadyToClaim?.Invoke();
        SetTraining();
    }

    private void FinishTraining(TrainingTab tab)
    {
        Save.WeaponTrainingTimeStart = NotTraining;
        // The level rises before SetTraining, so that the redrawn costs and values belong to the
        // new level.
        PlayerSaveController.IncreaseTrainingLevel(tab.category);
        SetTraining();
    }

    /// <summary>Shows what the save says.</summary>
    private void SetTraining()
    {
        var state = GetCurrentTrainingState();
        CurrentTab.ShowState(state);
        SetOtherTabsActive(state == TrainingState.inactive);
        // Has to follow the two calls above, which can switch the buy buttons of fully trained
        // stats back on.
        DisableMaxLevelTabs();
        SetTrainingTabTexts();
    }

    private void SetOtherTabsActive(bool isActive)
    {
        foreach (var tab in trainingTabs.Where(tab => tab != CurrentTab))
        {
            // ShowState turns the buy button on, so the next line must come after it to hide the
            // button during a training.
            tab.ShowState(TrainingState.inactive);
            tab.SetBuyWithGoldButtonActive(isActive);
        }
    }

    private void DisableMaxLevelTabs()
    {
        foreach (var tab in trainingTabs.Where(tab => tab.IsMaxLevel()))
            tab.SetBuyWithGoldButtonActive(false);
    }

    private void SetTrainingTabTexts() => trainingTabs.ForEach(tab => tab.SetTextsFromSave());

    private void ShowTimeLeft()
    {
        // Elapsed time, despite the method's name: 900 of 3600 seconds leaves 2700 and puts the
        // slider at 0.25. The divisor is at least 1, so a duration of zero cannot divide by zero.
        var elapsed = GetTimeLeftSeconds();
        CurrentTab.SetTimeLeftText(CurrentTabWeaponTrainingTime - elapsed);
        CurrentTab.SetTimeLeftSliderVal((float)elapsed / Math.Max(1, CurrentTabWeaponTrainingTime));
    }
}
