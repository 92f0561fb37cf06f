/*
 * Adds up the size of every turn the tracker reports, whichever way it goes, and plays a random
 * clip once the sum exceeds the threshold.
 */
namespace Verdane.Game.Pellam;

/// <summary>Clicks as its object turns.</summary>
public class PLMRotationSFX : Component
{
    private float angleAccumulated;

    /// <summary>The one beside this unless it is set.</summary>
    public PLMRotationTracker? Tracker { get; set; }

    public SoundClip[] SFX { get; set; } = [];

    public float AngleThreshold { get; set; } = 30;

    protected override void OnCreate()
    {
        Tracker ??= Require<PLMRotationTracker>();
        Tracker.AngleChanged.Add(OnAngleChanged);
    }

    protected virtual void PlaySFX(SoundClip clip) => SFXPlayer.Current?.PlaySFX(clip, Transform.Position);

    private void OnAngleChanged(float angle, float delta)
    {
        angleAccumulated += MathF.Abs(delta);
        if (SFX.Length == 0 || angleAccumulated <= AngleThreshold)
            return;
        // The excess is dropped, so a single turn of 100 degrees with a threshold of 30 clicks
        // once, not three times.
        angleAccumulated = 0;
        PlaySFX(Rng.Pick(SFX));
    }
}
