/*
 * Shows or hides a window according to InternetConnectionStatus.SeemsReachable.
 */
namespace Verdane.Game.Network;

/// <summary>Shows a notice for as long as the game is offline.</summary>
public sealed class InternetAvailabilityChecker : Component
{
    private const float TimeBetweenNetworkChecks = 4;

    [Wired] internal SceneObject noInternetWindow;

    private float nextCheckTime;

    protected override void OnStart() => noInternetWindow.SetActive(false);

    protected override void OnFrame()
    {
        // Only a visible window waits. A loss shows in the next frame, but the window then stays
        // for 4 seconds or more, so it does not flicker.
        if (noInternetWindow.IsActive && Time.UnscaledNow < nextCheckTime)
            return;

        noInternetWindow.SetActive(!InternetConnectionStatus.SeemsReachable);
        nextCheckTime = Time.UnscaledNow + TimeBetweenNetworkChecks;
    }
}
