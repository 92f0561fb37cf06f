/*
 * Adds up the time spent in a flame, tints the mesh towards burntTint as it grows, and starts the
 * fire once it passes timeToLightUp. A caller such as Lighter has to call LightUp once a frame, as
 * each call adds Time.Delta. Leaving the flame takes nothing off; the time goes back to zero on
 * creation and on disabling.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Chars under a lighter's flame, and catches fire once it has been in it for long enough.</summary>
public sealed class LightableObject : Component
{
    [Wired] internal ParticleEmitter fireParticle;
    [Wired] internal SoundSource fireSound;
    [Wired] internal MeshVisual burnRenderer;
    internal PLMGrabbable? grabbable;
    internal bool requireObjectToBeGrabbedByLocalPlayer;
    internal float timeToLightUp = 1.5f;
    internal Color burntTint = Color.Hex(0x5a4638);

    private float currentLightUpTime;

    public WiredEvent OnLitUpEvent { get; } = new();

    /// <summary>Where a flame must be held.</summary>
    public Transform Wick => fireParticle.Transform;

    /// <summary>
    /// With the default of 1.5, a time of 0.75 gives 0.5. A timeToLightUp of 0 gives 1 instead of
    /// dividing by zero.
    /// </summary>
    public float LightingUpProgress => timeToLightUp == 0 ? 1 : currentLightUpTime / timeToLightUp;

    /// <summary>
    /// If a hold is required, the first hand in the list has to be the local player's, and a
    /// missing grabbable means no fire.
    /// </summary>
    private bool CanLightUp => !requireObjectToBeGrabbedByLocalPlayer || grabbable is { IsHandGrabbed: true, HandGrabbers: [{ IsMine: true }, ..] };

    /// <summary>Spends one frame in a flame.</summary>
    public void LightUp()
    {
        // Once past the limit nothing below runs, so the event is raised once until a reset.
        if (currentLightUpTime > timeToLightUp || !CanLightUp)
            return;

        currentLightUpTime += Time.Delta;
        ShowBurnt();
        if (currentLightUpTime <= timeToLightUp)
            return;
        OnLitUpEvent.Raise();
        fireParticle.Play();
        fireSound.Play();
    }

    protected override void OnCreate() => ResetObject();

    protected override void OnDisable() => ResetObject();

    private void ResetObject()
    {
        currentLightUpTime = 0;
        ShowBurnt();
        fireParticle.Stop();
        fireSound.Stop();
    }

    private void ShowBurnt() => burnRenderer.Tint = Color.Mix(Color.White, burntTint, Scalar.Clamp01(LightingUpProgress));
}
