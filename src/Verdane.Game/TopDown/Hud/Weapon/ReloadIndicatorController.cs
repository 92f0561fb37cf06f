/*
 * Follows whichever animator the player has at the moment: each change of animator moves the
 * subscription from the old reload watcher to the new one, whose percentage goes on to the HUD's
 * progress indicator.
 */
namespace Verdane.Game.TopDown;

/// <summary>Shows the progress of the reload animation.</summary>
public sealed class ReloadIndicatorController : Component
{
    [Wired] internal TopDownPlayerAnimatorController topDownPlayerAnimatorController;

    private PlayerReloadStateManager? playerReloadStateManager;

    protected override void OnStart()
    {
        topDownPlayerAnimatorController.OnAnimatorChanged += Bind;
        Bind();
    }

    protected override void OnDestroy() => playerReloadStateManager?.OnAnimationPercentChanged -= Show;

    private static void Show(float progress) =>
        HUDManager.Instance.ProgressIndicatorController.Open(new ReloadProgressIndicatorDM(progress));

    private void Bind()
    {
        // The old watcher must be released before the field is overwritten, or it would go on
        // reporting.
        playerReloadStateManager?.OnAnimationPercentChanged -= Show;
        playerReloadStateManager = topDownPlayerAnimatorController.Animator.Watcher<PlayerReloadStateManager>();
        playerReloadStateManager?.OnAnimationPercentChanged += Show;
    }
}
