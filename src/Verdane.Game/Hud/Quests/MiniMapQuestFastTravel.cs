/*
 * Follows the navigation target through two static events and checks every 20 frames whether a
 * trip would pay; FindDestination is the one test behind both showing the button and using it.
 * Once a teleport is accepted, isTeleporting keeps the button hidden and further presses without
 * effect until OnAfterTeleport comes.
 */
namespace Verdane.Game.Hud;

/// <summary>
/// A button that travels to the open destination nearest to the navigation target. It is shown while that is far and nobody is after the player.
/// </summary>
public sealed class MiniMapQuestFastTravel : Component
{
    private const int FramesToUpdateDistance = 20;
    private const float LeastGain = 30;

    [Wired] internal UiGroup canvasGroup;
    internal float distanceToHideFastTravel = 60;

    private Transform? target;
    private bool isTeleporting;

    public void TeleportToClosestFastTravel()
    {
        // The destination is sought again, as the button's last check may be some frames old.
        // TryTeleportTo comes last because it acts, and a refusal leaves the state here untouched.
        if (isTeleporting || FindDestination() is not { } destination || !FastTravelManager.Instance.TryTeleportTo(destination))
            return;
        isTeleporting = true;
        // Listened to for this one trip only; AfterTeleport takes itself off again.
        FastTravelManager.Instance.OnAfterTeleport += AfterTeleport;
        HideFastTravel();
    }

    protected override void OnCreate()
    {
        RoadPathNavigationController.OnNavigationTargetAdded += OnAddedIndicator;
        RoadPathNavigationController.OnNavigationTargetRemoved += OnRemovedIndicator;
        // Without a target FindDestination gives null, so the button starts hidden.
        UpdateDistance();
    }

    protected override void OnDestroy()
    {
        RoadPathNavigationController.OnNavigationTargetAdded -= OnAddedIndicator;
        RoadPathNavigationController.OnNavigationTargetRemoved -= OnRemovedIndicator;
    }

    protected override void OnFrame()
    {
        if (Time.Frame % FramesToUpdateDistance == 0)
            UpdateDistance();
    }

    private void OnAddedIndicator(Transform obj)
    {
        target = obj;
        UpdateDistance();
    }

    private void OnRemovedIndicator(Transform obj)
    {
        target = null;
        HideFastTravel();
    }

    private void AfterTeleport()
    {
        FastTravelManager.Instance.OnAfterTeleport -= AfterTeleport;
        isTeleporting = false;
        UpdateDistance();
    }

    private void UpdateDistance()
    {
        if (FindDestination() is null)
            HideFastTravel();
        else
            ShowFastTravel();
    }

    private void ShowFastTravel()
    {
        // The periodic check goes on during a trip and must not bring the button back.
        if (!isTeleporting)
            canvasGroup.Show(true);
    }

    private void HideFastTravel() => canvasGroup.Show(false);

    /// <summary>Null in danger, while the target is near, or if no open destination is clearly nearer to it than the player.</summary>
    private LocationData? FindDestination()
    {
        if (!target.Exists() || CloseQuarters.IsThreatened || PlayerIdentity.LocalPlayerInstance is not { } player)
            return null;

        var distance = Vector3.Distance(player.MovementTransformRoot.Position, target.Position);
        // With the defaults, a player 100 from the target needs a destination less than 70 from
        // it; at 59 there is no offer at all.
        return distance >= distanceToHideFastTravel
            && FastTravelManager.Instance.GetClosestLocationFromTarget(target.Position)?.LocationData is { } destination
            && Vector3.Distance(destination.Position, target.Position) < distance - LeastGain
                ? destination
                : null;
    }
}
