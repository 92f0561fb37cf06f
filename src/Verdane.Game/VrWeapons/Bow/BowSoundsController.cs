/*
 * Creaks each time the string has moved far enough, falls silent once it rests, and twangs when an
 * arrow is shot. The physics step handles creaks and silence, and the bow's release event the
 * twang. Both use one sound source and one rest timer, so each sets pitch and volume before it
 * plays.
 */
namespace Verdane.Game.VrWeapons;

/// <summary>The creak of a string that is drawn, and its twang.</summary>
public sealed class BowSoundsController : Component
{
    [Wired] internal PLMTarsilPhysicsBow bow;
    [Wired] internal SoundSource audioSource;
    internal IReadOnlyList<SoundClip> stringClip = [];
    internal IReadOnlyList<SoundClip> arrowReleaseClip = [];

    /// <summary>How far the string moves between two creaks.</summary>
    internal float soundStep = 0.1f;
    internal float stringVolume = 0.5f;
    internal float releaseVolume = 1;
    internal float stopAudioTime = 0.5f;
    internal MinMax<float> pitchRange = (0.4f, 0.5f);

    private Vector3 nockStart;
    /// <summary>
    /// The distance at the last creak, not at the last step, so a slow draw adds up. Going from 0
    /// over 0.06 to 0.12 creaks at 0.12, and next above 0.22 or below 0.02.
    /// </summary>
    private float soundedDistance;
    private float notMovingTimer;

    /// <summary>
    /// Measured in local space, so that carrying or turning the bow does not count as drawing it.
    /// </summary>
    protected override void OnCreate() => nockStart = Transform.ToLocalPoint(bow.NockTransform.Position);

    protected override void OnEnable() => bow.OnArrowReleased += OnArrowReleased;

    protected override void OnDisable() => bow.OnArrowReleased -= OnArrowReleased;

    protected override void OnPhysicsStep()
    {
        var distance = Vector3.Distance(Transform.ToLocalPoint(bow.NockTransform.Position), nockStart);
        if (MathF.Abs(distance - soundedDistance) > soundStep)
        {
            // The tension itself serves as pitch, held within the range: 0.2 becomes 0.4, 0.45
            // stays, and 0.9 becomes 0.5.
            audioSource.Pitch = pitchRange.Clamp(bow.Tension);
            audioSource.Volume = stringVolume;
            audioSource.PlayOnce(Rng.Pick(stringClip));
            (soundedDistance, notMovingTimer) = (distance, 0);
            return;
        }

        notMovingTimer += Time.PhysicsStep;
        if (notMovingTimer < stopAudioTime)
            return;
        // Starting over means that a resting string repeats the stop once per interval, not on
        // each step.
        notMovingTimer = 0;
        audioSource.Stop();
    }

    private void OnArrowReleased(bool wasShot)
    {
        if (!wasShot)
            return;
        audioSource.Stop();
        audioSource.Pitch = 1;
        audioSource.Volume = releaseVolume;
        audioSource.PlayOnce(Rng.Pick(arrowReleaseClip));
        // Gives the twang a full interval before the rest timer can stop it.
        notMovingTimer = 0;
    }
}
