/*
 * Turns a press into a timed flip: the lever is locked, swings while the two clips play one after
 * the other, then takes its new state, unlocks and tells its listeners. SetQuietly sets the state
 * and the angle together without an event, both for other code and for the end of a flip.
 */
namespace Verdane.Game.TopDown;

/// <summary>A lever that flips when it is used. A flip takes as long as its two sounds.</summary>
public sealed class TopDownLeverController : Component, ICountedLever
{
    [Wired] internal PointerTarget target;
    [Wired] internal AudioEmiter audioEmiter;
    [Wired] internal SoundClip switchClip;
    [Wired] internal SoundClip setClip;
    [Wired] internal Transform leverObject;
    internal MinMax<float> minMaxVolume = (1, 1);
    internal MinMax<float> minMaxPitchRange = (1, 1);

    /// <summary>The angles about the lever's own Z axis when off and when on.</summary>
    internal MinMax<float> rotationRange;

    private Routine? flip;

    public event Action<bool>? OnLeverStateChanged;

    public bool IsActivated { get; private set; }

    public void SetLeverActive(bool isUsable) => target.IsInteractable = isUsable;

    public void SetQuietly(bool isOn)
    {
        IsActivated = isOn;
        TurnTo(isOn ? 1 : 0);
    }

    /// <summary>
    /// Brings the object's angle in line with the state before the first use.
    /// </summary>
    protected override void OnCreate() => SetQuietly(IsActivated);

    protected override void OnEnable() => target.OnInteractEvent += OnInteract;

    protected override void OnDisable() => target.OnInteractEvent -= OnInteract;

    private void OnInteract(bool isPressed)
    {
        // Releases are ignored, and so is a press while a flip is still running.
        if (isPressed && flip is not { IsRunning: true })
            flip = StartRoutine(Flip());
    }

    private IEnumerator<Wait> Flip()
    {
        SetLeverActive(false);
        Play(switchClip);
        CallAfter(switchClip.Length, () => Play(setClip));
        // With clips of 0.4 s and 0.6 s a flip takes 1 s; after 0.25 s the share is 0.25 on the
        // way on and 0.75 on the way off.
        var fullSwitchTime = switchClip.Length + setClip.Length;
        for (var elapsed = 0f; elapsed < fullSwitchTime; elapsed += Time.Delta)
        {
            TurnTo(IsActivated ? 1 - elapsed / fullSwitchTime : elapsed / fullSwitchTime);
            yield return Wait.Frame;
        }

        // The loop ends short of the full share, so this sets the exact end angle. IsActivated
        // keeps its old value until here, as the loop takes its direction from it.
        SetQuietly(!IsActivated);
        SetLeverActive(true);
        // Comes last, so that listeners see the new state and one that locks the lever is not
        // overruled.
        OnLeverStateChanged?.Invoke(IsActivated);
    }

    private void TurnTo(float share) => leverObject.LocalEuler = new Vector3(0, 0, Scalar.Mix(rotationRange.Min, rotationRange.Max, share));

    private void Play(SoundClip clip) => audioEmiter.Play(audioEmiter.Transform, minMaxVolume, minMaxPitchRange, clip);
}
