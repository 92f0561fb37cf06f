/*
 * Passes named events from animation clips on to C# events, so that listeners need not know the
 * clips. ListenTo ties each clip event name to a handler, and the handler raises the matching
 * event, or does nothing if nobody listens. Only footsteps are filtered by the weight of their
 * clip. Respawned can also be called from code, as BodyAnimator does.
 */
namespace Verdane.Game.Player;

/// <summary>Turns the events of the body's clips into plain events.</summary>
public sealed class PlayerAnimatorEvents : Component, IClipEventListener
{
    /// <summary>The steps of a clip that weighs no more than this stay silent.</summary>
    public const float AnimationEventBlendThreshold = 0.5f;

    /// <summary>
    /// Code outside this class can only subscribe to these events or unsubscribe. Raising one takes
    /// a method here.
    /// </summary>
    public event Action? onWeaponSwap;
    public event Action? onWeaponSwapEnd;
    public event Action? onFinishReload;
    public event Action? onStepLeftFoot;
    public event Action? onStepRightFoot;
    public event Action? onStepBackRight;
    public event Action? onStepBackLeft;
    public event Action? onRespawned;
    public event Action? onCampfireRest;
    public event Action? OnMeleeAttackStart;
    public event Action? OnMeleeAttackEnd;
    public event Action? OnThrow;
    public event Action? OnBakingStart;
    public event Action? OnBakingEnd;
    public event Action? OnDetachBakeableItem;
    public event Action? OnAttachBakeableItem;
    public event Action? OnSitDownEvent;
    public event Action? OnStandUpEvent;
    public event Action? OnFishingRodHookPullOut;
    public event Action? OnFishingRodHookCast;
    public event Action? OnStartUseBow;
    public event Action? OnStopPullBow;
    public event Action? OnStartPullBow;

    /// <summary>
    /// Has two callers: BodyAnimator.SetRespawn, and a clip event of the same name. Listeners are
    /// told once for each call.
    /// </summary>
    public void Respawned() => onRespawned?.Invoke();

    public void ListenTo(ClipEventTable events)
    {
        // The lambda reads the event's field when the step arrives, so listeners who subscribe
        // after ListenTo are heard too. Delegates are immutable, and one captured here in advance
        // would miss them.
        events.On("StepRight", step => Step(step, onStepRightFoot));
        events.On("StepLeft", step => Step(step, onStepLeftFoot));
        events.On("StepBackRight", step => Step(step, onStepBackRight));
        events.On("StepBackLeft", step => Step(step, onStepBackLeft));
        // From here on the clip's event name is the method's name. Renaming a method changes the
        // name listened for, and clips that carry the old one no longer reach it.
        events.On(nameof(WeaponSwap), WeaponSwap);
        events.On(nameof(WeaponSwapEnd), WeaponSwapEnd);
        events.On(nameof(WeaponFinishReload), WeaponFinishReload);
        events.On(nameof(StartMeleeAttack), StartMeleeAttack);
        events.On(nameof(EndMeleeAttack), EndMeleeAttack);
        events.On(nameof(CampfireRest), CampfireRest);
        events.On(nameof(OnThrowAnimationEvent), OnThrowAnimationEvent);
        events.On(nameof(StartBaking), StartBaking);
        events.On(nameof(EndBaking), EndBaking);
        // The spelling differs from that of the event it raises, OnAttachBakeableItem, and it is
        // this one that the clip must use.
        events.On(nameof(AttachBakableItem), AttachBakableItem);
        events.On(nameof(DetachBakeableItem), DetachBakeableItem);
        events.On(nameof(OnSitDown), OnSitDown);
        events.On(nameof(OnStandUp), OnStandUp);
        events.On(nameof(FishingRodHookPullOut), FishingRodHookPullOut);
        events.On(nameof(FishingRodHookCast), FishingRodHookCast);
        events.On(nameof(StartUseBow), StartUseBow);
        events.On(nameof(StopPullBow), StopPullBow);
        events.On(nameof(StartPullBow), StartPullBow);
        events.On(nameof(Respawned), Respawned);
    }

    private static void Step(ClipEvent step, Action? listeners)
    {
        // Keeps blended clips from each sounding a step: at weights of 0.7 and 0.3 only the first
        // is heard. At exactly 0.5 each, both are silent.
        if (step.Weight > AnimationEventBlendThreshold)
            listeners?.Invoke();
    }

    /// <summary>
    /// These handlers take no ClipEvent and so can't see its weight: they raise their event even
    /// when the clip is barely blended in.
    /// </summary>
    private void WeaponSwap() => onWeaponSwap?.Invoke();
    private void WeaponSwapEnd() => onWeaponSwapEnd?.Invoke();
    private void WeaponFinishReload() => onFinishReload?.Invoke();
    private void StartMeleeAttack() => OnMeleeAttackStart?.Invoke();
    private void EndMeleeAttack() => OnMeleeAttackEnd?.Invoke();
    private void CampfireRest() => onCampfireRest?.Invoke();
    private void OnThrowAnimationEvent() => OnThrow?.Invoke();
    private void StartBaking() => OnBakingStart?.Invoke();
    private void EndBaking() => OnBakingEnd?.Invoke();
    private void AttachBakableItem() => OnAttachBakeableItem?.Invoke();
    private void DetachBakeableItem() => OnDetachBakeableItem?.Invoke();
    private void OnSitDown() => OnSitDownEvent?.Invoke();
    private void OnStandUp() => OnStandUpEvent?.Invoke();
    private void FishingRodHookPullOut() => OnFishingRodHookPullOut?.Invoke();
    private void FishingRodHookCast() => OnFishingRodHookCast?.Invoke();
    private void StartUseBow() => OnStartUseBow?.Invoke();
    private void StopPullBow() => OnStopPullBow?.Invoke();
    private void StartPullBow() => OnStartPullBow?.Invoke();
}
