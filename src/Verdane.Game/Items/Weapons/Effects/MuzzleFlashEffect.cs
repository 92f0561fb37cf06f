/*
 * Runs one routine per shot that shows the flash for a frame and then animates the light until
 * effectTime has passed.
 */
namespace Verdane.Game.Items;

/// <summary>A flash that shows for one frame, and a light that swells and fades after it.</summary>
public sealed class MuzzleFlashEffect : Component
{
    [Wired] internal PointLight muzzleLight;
    [Wired] internal Transform muzzleFlash;
    internal float effectTime;
    internal float delay;

    private float peakIntensity;

    public void StartEffect()
    {
        // An effectTime of zero switches the effect off.
        if (effectTime == 0 || !IsLive)
            return;
        // A new shot cuts off the previous routine, since two would both write the light's
        // intensity.
        StopRoutines();
        StartRoutine(Flash());
    }

    protected override void OnCreate() => peakIntensity = muzzleLight.Intensity;

    /// <summary>
    /// Clears a flash that was left showing when the object was disabled halfway.
    /// </summary>
    protected override void OnEnable() => Show(false);

    private void Show(bool isShown)
    {
        muzzleLight.Intensity = peakIntensity;
        muzzleLight.Enabled = isShown;
        muzzleFlash.Object.SetActive(isShown);
    }

    private IEnumerator<Wait> Flash()
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        muzzleFlash.LocalEuler = new Vector3(0, 0, Rng.Range(0f, 360f));
        Show(true);
        yield return Wait.Frame;

        muzzleFlash.Object.SetActive(false);
        for (var time = 0f; time < effectTime; time += Time.Delta)
        {
            // The argument runs from 0 to 2 and passes 1 halfway: at 0.05 seconds for an
            // effectTime of 0.1.
            muzzleLight.Intensity = peakIntensity * Scalar.Bounce(2 * time / effectTime, 1);
            yield return Wait.Frame;
        }

        Show(false);
    }
}
