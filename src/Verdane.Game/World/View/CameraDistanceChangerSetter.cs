/*
 * Turns the local player's trigger contacts and the opening of the menu into fades of
 * CameraDistanceChanger. Entering an area fades to its multiplier, and leaving it fades to the
 * default one over that area's own time. The area is remembered so that closing the menu can
 * return to it.
 */
namespace Verdane.Game.World;

/// <summary>Shortens the local player's view inside reduced rendering areas and behind the menu.</summary>
public sealed class CameraDistanceChangerSetter : Component
{
    [Wired] internal PlayerController playerController;
    internal float openedMenuQualityMultiplier = 0.5f;
    internal float defaultQualityMultiplier = 1;
    internal float defaultLerpTime = 0.5f;
    internal bool defaultShouldChangeFogStartDistance;

    private ReducedRenderingArea? currentReducedRenderingArea;

    protected override void OnEnable() => playerController.OnLocalPlayerLoaded += OnLocalPlayerLoad;

    protected override void OnDisable()
    {
        playerController.OnLocalPlayerLoaded -= OnLocalPlayerLoad;
        MainMenuManager.Current?.OnMenuShow -= OnMenuShow;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!playerController.IsMine || other.Get<ReducedRenderingArea>() is not { } area)
            return;

        currentReducedRenderingArea = area;
        StartFade(area.qualityMultiplier, area.fadeTime, area.shouldChangeFogStartDistance);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (!playerController.IsMine || other.Get<ReducedRenderingArea>() is not { } area)
            return;

        StartFade(defaultQualityMultiplier, area.fadeTime, area.shouldChangeFogStartDistance);
        currentReducedRenderingArea = null;
    }

    private static void StartFade(float qualityMultiplier, float lerpTime, bool shouldChangeFogStartDistance) =>
        CameraDistanceChanger.Current?.StartFade(qualityMultiplier, lerpTime, shouldChangeFogStartDistance);

    private void OnLocalPlayerLoad()
    {
        // Waits for the local player to load, since authority decides whether the menu concerns
        // this player at all.
        if (playerController.HasAuthority)
            MainMenuManager.Current?.OnMenuShow += OnMenuShow;

        // Lets the handler run once per enabling, so OnMenuShow isn't added twice.
        playerController.OnLocalPlayerLoaded -= OnLocalPlayerLoad;
    }

    private void OnMenuShow(bool isMainMenuOpened)
    {
        // In an area with 0.3, opening the menu fades to 0.5 and closing it goes back to 0.3.
        // Outside any area it goes back to 1.
        var inPlay = currentReducedRenderingArea?.qualityMultiplier ?? defaultQualityMultiplier;
        StartFade(isMainMenuOpened ? openedMenuQualityMultiplier : inPlay, defaultLerpTime, defaultShouldChangeFogStartDistance);
    }
}
