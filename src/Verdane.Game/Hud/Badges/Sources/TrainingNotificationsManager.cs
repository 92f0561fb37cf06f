/*
 * Watches the running training and badges its category's node once it can be claimed. Enabling, a
 * change of character and the start of a training all lead to CheckNotification, which starts a
 * polling routine. The first two also clear the nodes beforehand. When the wait ends with the
 * training still active, Notify sets the badge.
 */
namespace Verdane.Game.Hud;

/// <summary>Badges the category whose training is ready to claim.</summary>
public sealed class TrainingNotificationsManager : Component
{
    private const float RefreshDelay = 1;

    [Wired] internal NotificationNode strengthNode;
    [Wired] internal NotificationNode precisionNode;
    [Wired] internal NotificationNode reflexNode;
    [Wired] internal NotificationNode enduranceNode;
    [Wired] internal NotificationNode agilityNode;
    [Wired] internal TrainingTabData trainingData;

    public bool IsTrainingActive() => TrainingController.IsTraining;

    public bool IsTrainingCompletedAndPending() => IsTrainingActive() && TrainingController.IsReadyToClaim(trainingData);

    public void CheckNotification()
    {
        // Stops the earlier poll, so that one started for another category cannot set its badge
        // later.
        StopRoutines();
        StartRoutine(CheckTrainingCompletion(PlayerSaveController.CurrentPlayerSave.CategoryInTraining));
    }

    /// <summary>One training runs at a time, so its badge never counts above one.</summary>
    public void Notify(TrainingCategory category)
    {
        // The pattern also fails on null, so a category without a node is ignored.
        if (NodeOf(category) is { Count: 0 } node)
            node.SetNotification(1);
    }

    protected override void OnEnable()
    {
        PlayerSaveController.PlayerCharacterChanged += Initialize;
        TrainingController.OnTrainingStarted += CheckNotification;
        // Catches up with starts and character changes that went unheard while the component was
        // disabled.
        Initialize();
    }

    protected override void OnDisable()
    {
        PlayerSaveController.PlayerCharacterChanged -= Initialize;
        TrainingController.OnTrainingStarted -= CheckNotification;
    }

    /// <summary>Starts anew for the present character, as each has a training of their own.</summary>
    private void Initialize()
    {
        // The old character's poll has to end before the nodes are cleared, or it could badge them
        // again.
        StopRoutines();
        // ClaimAll takes each node's count off its parents too; the badge comes back through the
        // poll if a training is ready.
        foreach (var category in Enum.GetValues<TrainingCategory>())
            NodeOf(category)?.ClaimAll();
        if (PlayerSaveController.HasPlayerCharacterLoaded)
            CheckNotification();
    }

    private NotificationNode? NodeOf(TrainingCategory category) => category switch
    {
        TrainingCategory.strength => strengthNode,
        TrainingCategory.reflex => reflexNode,
        TrainingCategory.precision => precisionNode,
        TrainingCategory.endurance => enduranceNode,
        TrainingCategory.agility => agilityNode,
        _ => null,
    };

    /// <summary>
    /// The category is fixed when the routine starts, so the badge goes to the training that was
    /// then running.
    /// </summary>
    private IEnumerator<Wait> CheckTrainingCompletion(TrainingCategory category)
    {
        // The state is tested before the first wait, so a training that is already complete is
        // badged without the delay.
        while (IsTrainingActive() && !IsTrainingCompletedAndPending())
            yield return Wait.RealSeconds(RefreshDelay);
        // The loop also ends when the training stops being active, and then there is nothing to
        // badge.
        if (IsTrainingActive())
            Notify(category);
    }
}
