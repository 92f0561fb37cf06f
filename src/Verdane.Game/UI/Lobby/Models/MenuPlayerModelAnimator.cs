/*
 * Polls the motion player and, once it stands in Idle, schedules a single call that picks a random
 * variant whose waiting time is over and sets its index. When a later frame finds the player
 * fading, the index returns to 0 and the next round can begin. Locking, disabling and fading all
 * end a round through CancelChange, which also drops the scheduled call.
 */
namespace Verdane.Game.UI;

/// <summary>Has the menu's character do something else now and then while it stands idle.</summary>
public sealed class MenuPlayerModelAnimator : Component, IMotionDriver
{
    public const string IdleAnimationClipName = "Idle";

    private const int DefaultIdleIndex = 0;

    public static readonly IntParameter IdeTypeHash = new("IdleType");
    public static readonly TriggerParameter ForceDefaultIdleHash = new("ForceDefault");

    [Wired] internal MotionPlayer animator;
    internal float timeBetweenIdleChange = 8;
    internal List<AnimationIndexWithTime> animationsSettings = [];

    /// <summary>
    /// The earliest time each variant may play. The keys are records compared by value, so two
    /// identical entries in animationsSettings make ToDictionary throw.
    /// </summary>
    private Dictionary<AnimationIndexWithTime, float> animationsAllowStartTimes = [];
    /// <summary>
    /// True from the scheduling until the round ends, which keeps OnFrame from queueing another
    /// call on each frame of the wait.
    /// </summary>
    private bool isChangePending;
    private bool isLockedOnDefault;

    public IEnumerable<MotionParameter> DrivenParameters => [IdeTypeHash, ForceDefaultIdleHash];

    public void SetModelAvatar(BoneTree newAvatar) => animator.Bones = newAvatar;

    public void LockOnDefaultIdle(bool makeLock)
    {
        isLockedOnDefault = makeLock;
        if (!makeLock)
            return;

        CancelChange();
        animator.Fire(ForceDefaultIdleHash);
    }

    protected override void OnCreate() =>
        animationsAllowStartTimes = animationsSettings.ToDictionary(variant => variant, variant => Time.Now + variant.MinStartTime);

    protected override void OnFrame()
    {
        if (!animator.IsLive)
            return;

        if (animator.IsFading())
        {
            if (isChangePending)
                CancelChange();
        }
        else if (!isLockedOnDefault && !isChangePending && animator.Status().State?.Name == IdleAnimationClipName)
        {
            isChangePending = true;
            CallAfter(timeBetweenIdleChange, PlayVariant);
        }
    }

    protected override void OnDisable() => CancelChange();

    private void CancelChange()
    {
        CancelCalls();
        isChangePending = false;
        animator.Set(IdeTypeHash, DefaultIdleIndex);
    }

    private void PlayVariant()
    {
        var ready = animationsSettings.FindAll(variant => variant.Index >= 0 && animationsAllowStartTimes[variant] <= Time.Now);
        if (ready.Count == 0)
        {
            // With no variant ready the flag is dropped, so OnFrame can start another full wait.
            isChangePending = false;
            return;
        }

        var chosen = Rng.Pick(ready);
        // A variant with an interval of 20 that is picked at second 30 is left out until second
        // 50.
        animationsAllowStartTimes[chosen] = Time.Now + chosen.TimeInterval;
        animator.Set(IdeTypeHash, chosen.Index);
    }

    /// <summary>An idle variant, the seconds before it may repeat, and the seconds before it may first play.</summary>
    public sealed record AnimationIndexWithTime(int Index, float TimeInterval, float MinStartTime);
}
