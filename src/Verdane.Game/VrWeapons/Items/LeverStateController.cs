/*
 * Turns the angle of a tracked handle into an on or off state, with sound and haptics as it moves.
 * OnEnable reads the limits and listens to the tracker; OnAngleChanged then compares each new
 * angle with previousAngle, flips IsActivated near the far end and raises the event. SetQuietly
 * sets the state and the handle from code without raising it.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.VrWeapons;

/// <summary>A lever that is on while it is thrown all the way.</summary>
public sealed class LeverStateController : Component, ICountedLever
{
    [Wired] internal PLMRotationTracker plmRotationTracker;
    [Wired] internal AudioEmiter audioEmiter;
    [Wired] internal PLMGrabbable grabbable;
    [Wired] internal SoundClip switchClip;
    [Wired] internal SoundClip setClip;
    [Wired] internal Body handleRigidbody;

    /// <summary>How close to its end, in degrees, the lever counts as on.</summary>
    internal float activationThreshold = 10;
    internal MinMax<float> minMaxVolume = (1, 1);
    internal MinMax<float> minMaxPitchRange = (1, 1);
    internal float hapticAmplitude = 0.4f;
    internal float hapticDuration = 0.1f;

    private Quaternion rest;
    private float maximumAngle;
    private float minimumAngle;
    private float previousAngle;

    public event Action<bool>? OnLeverStateChanged;

    public bool IsActivated { get; private set; }

    public PLMGrabbable Grabbable => grabbable;

    public Body HandleRigidbody => handleRigidbody;

    public void SetQuietly(bool isOn)
    {
        IsActivated = isOn;

        // The tracker measures from where it finds the handle at its start.
        this.ExecuteNextUpdate(() =>
        {
            // Set along with the handle, so that a report of this same angle counts as no movement
            // in OnAngleChanged.
            previousAngle = isOn ? maximumAngle : minimumAngle;
            handleRigidbody.Transform.LocalRotation = rest * Quaternion.FromEuler(previousAngle, 0, 0);
        });
    }

    protected override void OnCreate() => rest = handleRigidbody.Transform.LocalRotation;

    protected override void OnEnable()
    {
        // Angles are compared without their sign, so the lever may turn either way.
        maximumAngle = MathF.Abs(plmRotationTracker.MaximumAngle);
        previousAngle = minimumAngle = AngleOf(plmRotationTracker.Angle);
        plmRotationTracker.AngleChanged.Add(OnAngleChanged);
    }

    protected override void OnDisable() => plmRotationTracker.AngleChanged.Remove(OnAngleChanged);

    private static float AngleOf(float turn) => MathF.Abs(Scalar.AngleBetween(0, turn));

    private void OnAngleChanged(float turn, float change)
    {
        var angle = AngleOf(turn);
        // previousAngle stays as it is here, so slow movement adds up until it makes a whole
        // degree.
        if (MathF.Abs(angle - previousAngle) < 1)
            return;

        // With a maximum of 90 and a threshold of 10 the end is 80: going from 70 to 81 turns the
        // lever on, and back to 79 turns it off.
        var end = maximumAngle - activationThreshold;
        if (IsActivated != angle >= end)
        {
            IsActivated = !IsActivated;
            OnLeverStateChanged?.Invoke(IsActivated);
        }

        // The set clip is for moving towards an end while near it. With the same numbers, going
        // from 85 to 82 plays only the switch clip.
        if (angle > previousAngle ? angle >= end : angle < previousAngle && angle <= minimumAngle + activationThreshold)
            Play(setClip);
        previousAngle = angle;
        Play(switchClip);
    }

    private void Play(SoundClip clip)
    {
        audioEmiter.Play(audioEmiter.Transform, minMaxVolume, minMaxPitchRange, clip);
        if (grabbable.HandGrabbers is [var hand, ..])
            HandsHapticController.SendHapticImpulse(hand.HandSide, hapticAmplitude, hapticDuration);
    }
}
