using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Keeps a hand from fetching things from afar while it means something else: when the menu is open, and, for the hand that reaches for a
/// held weapon's second grip, beside that grip.
/// </summary>
public sealed class PlayerInteractorManager : Component
{
    [Wired] internal PlayerController playerController;
    [Wired] internal ItemDetector leftHandItemDetector;
    [Wired] internal ItemDetector rightHandItemDetector;
    [Wired] internal PLMForceGrabber leftHandInteractor;
    [Wired] internal PLMForceGrabber rightHandInteractor;

    private ItemDetector? offHandItemDetector;
    private bool isItemClose;

    public void SetDominantHandInteractors()
    {
        StopDetecting();
        offHandItemDetector = playerController.IsRightHandDominant ? leftHandItemDetector : rightHandItemDetector;
        offHandItemDetector.OnItemCloseUp += OnItemCloseUp;
        offHandItemDetector.Enabled = true;
        Update();
    }

    public void OnGuiToggle(bool isOpen) => Update();

    public void OnItemCloseUp(bool isClose)
    {
        isItemClose = isClose;
        Update();
    }

    protected override void OnEnable()
    {
        playerController.OnDominantHandChanged += SetDominantHandInteractors;
        MainMenuManager.OnGUIShow += OnGuiToggle;
        SetDominantHandInteractors();
    }

    protected override void OnDisable()
    {
        playerController.OnDominantHandChanged -= SetDominantHandInteractors;
        MainMenuManager.OnGUIShow -= OnGuiToggle;
        StopDetecting();
    }

    private void StopDetecting()
    {
        if (offHandItemDetector is not { } detector)
            return;
        detector.Enabled = false;
        detector.OnItemCloseUp -= OnItemCloseUp;
        offHandItemDetector = null;
    }

    private void Update()
    {
        var canReach = !MainMenuManager.Instance.IsMenuShown && playerController.IsAlive;
        leftHandInteractor.AllowHovering = canReach && !(isItemClose && offHandItemDetector == leftHandItemDetector);
        rightHandInteractor.AllowHovering = canReach && !(isItemClose && offHandItemDetector == rightHandItemDetector);
    }
}
