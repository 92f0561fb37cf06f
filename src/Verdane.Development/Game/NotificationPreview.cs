/*
 * Plays sample notifications through the game's own event handler, as routines that wait between
 * them. Both buttons go through Run, which stops the preview under way before it starts the next,
 * so two never mix.
 */
namespace Verdane.Development;

/// <summary>Shows notifications one after another, as they look in play.</summary>
public sealed class NotificationPreview : Component
{
    private const float Pause = 2;
    private const float LongPause = 6;
    private const float LowNeed = 0.25f;
    private const float RaisedNeed = 0.3f;

    [Wired] internal GameplayNotificationMediator notificationController;
    internal List<Item> notificationExampleItems = [];

    private NotificationEventHandler Notifications => notificationController.EventHandler;

    public void ShowItems() => Run(PreviewItems(), "Finds");

    public void ShowNeeds() => Run(
        PreviewNeeds([Notifications.ShowHungerWarningLevel, Notifications.ShowThirstWarningLevel, Notifications.ShowPoisoningWarningLevel]),
        "Needs");

    private void Run(IEnumerator<Wait> preview, string what)
    {
        StopRoutines();
        StartRoutine(preview);
        DevReport.Say($"{what} are announced, one after another.");
    }

    private IEnumerator<Wait> PreviewItems()
    {
        foreach (var item in notificationExampleItems)
        {
            // Each item is announced as a single find, and the pause follows the last one too:
            // three items take 6 seconds. An empty list announces nothing.
            Notifications.ShowCollectItemNotification(item, 1, RarityType.Undefined, RewardModifiers.None);
            yield return Wait.Seconds(Pause);
        }
    }

    private static IEnumerator<Wait> PreviewNeeds(Action<float>[] warnings)
    {
        // All warnings come at once with the low value, then after 6 seconds one by one with the
        // raised value, 2 seconds apart. Three warnings take 12 seconds in all.
        foreach (var warn in warnings)
            warn(LowNeed);
        yield return Wait.Seconds(LongPause);
        foreach (var warn in warnings)
        {
            warn(RaisedNeed);
            yield return Wait.Seconds(Pause);
        }
    }
}
