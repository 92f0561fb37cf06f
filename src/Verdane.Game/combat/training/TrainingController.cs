/*
 * Moves through stages that are told by the saved start time: none, waiting, and finished but not
 * yet claimed. A purchase saves the tab's category and the present time; a routine then checks
 * once a second, and either the clock or a skip leads to EndWait, which marks the training as
 * finished. Claiming clears the start and raises the level.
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
    /// Now counts seconds since the year 1, some 63 billion, so neither marker can be a real start.
    /// With 1 as the start, the elapsed seconds come out so large that IsReadyToClaim holds without
    /// a case of its own.
    /// </summary>
    private const long Finished = 1;

    internal List<TrainingTab> trainingTabs = [];

    public static event Action? OnTrainingStarted;

    public event Action? OnTrainingReadyToClaim;

    /// <summary>
    /// Also true for a finished training until it is claimed.
    /// </summary>
    public static bool IsTraining => Save.WeaponTrainingTimeStart != NotTraining;

    private static PlayerCharacterSave Save => PlayerSaveController.CurrentPlayerSave;

    private static long Now => CloudDatabase.Instance.GetSimulatedServerDateTime().Ticks / TimeSpan.TicksPerSecond;

    public static long GetElapsedSeconds() => Now - Save.WeaponTrainingTimeStart;

    /// <summary>Whether the time is over, by the table of the stat in training. Also true while nothing trains.</summary>
    public static bool IsReadyToClaim(TrainingTabData trainingTab) =>
        (trainingTab[Save.TrainingLevels[(int)Save.CategoryInTraining]]?.TrainingTime ?? 0) < GetElapsedSeconds();

    public static TrainingState StateOf(TrainingTabData trainingTab)
    {
        // Must come first, as a start of 0 makes IsReadyToClaim true.
        if (!IsTraining)
            return TrainingState.inactive;

        return IsReadyToClaim(trainingTab) ? TrainingState.readyToClaim : TrainingState.active;
    }

    /// <summary>
    /// The list is indexed by category, so the order of trainingTabs has to follow the numeric
    /// values of TrainingCategory.
    /// </summary>
    public TrainingState GetCurrentTrainingState() => StateOf(trainingTabs[(int)Save.CategoryInTraining].trainingTabData);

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
        while (true)
        {
            // Leaving out Finished keeps OnTrainingReadyToClaim from being raised again each
            // second until the claim. The comparison is strict: a training of 60 seconds ends once
            // 61 are counted.
            if (Save.WeaponTrainingTimeStart != Finished && GetCurrentTrainingState() == TrainingState.readyToClaim)
                EndWait();

            RefreshTabs();
            yield return Wait.RealSeconds(RefreshSeconds);
        }
    }

    private void SetTrainingTimeLeft(TrainingTab tab)
    {
        UpdateTabIndexAndTimeVisited(tab.category);
        RefreshTabs();
        OnTrainingStarted?.Invoke();
        PushNotificationManager.Current?.SendNotification(NotificationType.Training, TimeSpan.FromSeconds(tab.TrainingTime));
    }

    private void SkipTraining(TrainingTab tab)
    {
        EndWait();
        RefreshTabs();
    }

    private void EndWait()
    {
        Save.WeaponTrainingTimeStart = Finished;
        // After a skip the notification is still due at the original end, so it has to be
        // withdrawn.
        PushNotificationManager.Current?.CancelNotification(NotificationType.Training);
        OnTrainingReadyToClaim?.Invoke();
    }

    private void FinishTraining(TrainingTab tab)
    {
        Save.WeaponTrainingTimeStart = NotTraining;
        PlayerSaveController.IncreaseTrainingLevel(tab.category);
        // Comes last, so that the tabs find both the cleared start and the new level in the save.
        RefreshTabs();
    }

    private void RefreshTabs()
    {
        foreach (var tab in trainingTabs)
            tab.Refresh();
    }
}
