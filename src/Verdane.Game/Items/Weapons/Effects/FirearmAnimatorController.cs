/*
 * Translates gun events into triggers for the model's motion player. Shots and finished reloads
 * come from the gun itself, while the return to idle comes from the owner's ReloadController. All
 * three subscriptions last only while the component is enabled.
 */
namespace Verdane.Game.Items;

/// <summary>Works the moving parts of a gun's model.</summary>
public sealed class FirearmAnimatorController : Component, IMotionDriver
{
    public static readonly TriggerParameter Shot = new("Shot");
    public static readonly TriggerParameter Empty = new("Empty");
    public static readonly TriggerParameter ClipRelease = new("ClipRelease");
    public static readonly TriggerParameter Idle = new("Idle");

    [Wired] internal FirearmBehavior firearmBehavior;
    [Wired] internal MotionPlayer animator;

    private ReloadController? ownersReload;

    public IEnumerable<MotionParameter> DrivenParameters => [Shot, Empty, ClipRelease, Idle];

    protected override void OnEnable()
    {
        firearmBehavior.OnShoot += PlayShootAnim;
        firearmBehavior.onRelaodFinishEvent += PlayClipReleaseAnim;
        // The owner is looked up at each enabling and may be absent. The controller found is kept,
        // so that OnDisable unsubscribes from that same one even if the gun has a different owner
        // by then.
        ownersReload = firearmBehavior.OwnersPlayerController.OrNull()?.GetInChildren<ReloadController>();
        ownersReload?.OnSelectedItemLoaded += PlayIdleState;
    }

    protected override void OnDisable()
    {
        firearmBehavior.OnShoot -= PlayShootAnim;
        firearmBehavior.onRelaodFinishEvent -= PlayClipReleaseAnim;
        ownersReload?.OnSelectedItemLoaded -= PlayIdleState;
        ownersReload = null;
    }

    /// <summary>
    /// The flag is true for the shot that emptied the magazine, so the last round plays Empty.
    /// </summary>
    private void PlayShootAnim(bool outOfAmmo) => animator.Fire(outOfAmmo ? Empty : Shot);

    private void PlayClipReleaseAnim(ItemBehavior item) => animator.Fire(ClipRelease);

    private void PlayIdleState() => animator.Fire(Idle);
}
