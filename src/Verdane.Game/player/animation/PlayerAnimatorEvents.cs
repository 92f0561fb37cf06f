/*
 * Passes named events from animation clips on to C# events, so that listeners need not know the
 * clips. ListenTo registers a handler for each name in the table it is given, and a handler looks
 * up its listeners when the clip event fires. Footsteps take a detour through Step, which drops
 * those of weakly blended clips, while the other events pass whatever their weight.
 */
namespace Verdane.Game.Player;

/// <summary>Turns the events of the body's clips into plain events.</summary>
public sealed class PlayerAnimatorEvents : Component, IClipEventListener
{
    /// <summary>The steps of a clip that weighs no more than this stay silent.</summary>
    public const float AnimationEventBlendThreshold = 0.5f;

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
    /// Public, so other code can announce a respawn without a clip; the table calls the same
    /// method.
    /// </summary>
    public void Respawned() => onRespawned?.Invoke();

    /// <summary>
    /// The names must match those in the clips letter for letter, so renaming one here silences its
    /// event.
    /// </summary>
    public void ListenTo(ClipEventTable events)
    {
        // The lambda reads the event field when the step happens, so listeners that join after
        // this call are heard too.
        events.On("StepRight", step => Step(step, onStepRightFoot));
        events.On("StepLeft", step => Step(step, onStepLeftFoot));
        events.On("StepBackRight", step => Step(step, onStepBackRight));
        events.On("StepBackLeft", step => Step(step, onStepBackLeft));
        events.On("WeaponSwap", () => onWeaponSwap?.Invoke());
        events.On("WeaponSwapEnd", () => onWeaponSwapEnd?.Invoke());
        events.On("WeaponFinishReload", () => onFinishReload?.Invoke());
        events.On("StartMeleeAttack", () => OnMeleeAttackStart?.Invoke());
        events.On("EndMeleeAttack", () => OnMeleeAttackEnd?.Invoke());
        events.On("CampfireRest", () => onCampfireRest?.Invoke());
        events.On("OnThrowAnimationEvent", () => OnThrow?.Invoke());
        events.On("StartBaking", () => OnBakingStart?.Invoke());
        events.On("EndBaking", () => OnBakingEnd?.Invoke());
        events.On("AttachBakableItem", () => OnAttachBakeableItem?.Invoke());
        events.On("DetachBakeableItem", () => OnDetachBakeableItem?.Invoke());
        events.On("OnSitDown", () => OnSitDownEvent?.Invoke());
        events.On("OnStandUp", () => OnStandUpEvent?.Invoke());
        events.On("FishingRodHookPullOut", () => OnFishingRodHookPullOut?.Invoke());
        events.On("FishingRodHookCast", () => OnFishingRodHookCast?.Invoke());
        events.On("StartUseBow", () => OnStartUseBow?.Invoke());
        events.On("StopPullBow", () => OnStopPullBow?.Invoke());
        events.On("StartPullBow", () => OnStartPullBow?.Invoke());
        events.On("Respawned", Respawned);
    }

    private static void Step(ClipEvent step, Action? listeners)
    {
        // While two clips blend, both send their steps. At weights 0.7 and 0.3 just the first is
        // heard, which avoids doubled footsteps; at exactly 0.5 each, both are silent.
        if (step.Weight > AnimationEventBlendThreshold)
            listeners?.Invoke();
    }
}
