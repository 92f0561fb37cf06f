/*
 * Turns DistanceRatio, which MetalDetectorController sets each frame, into light and sound. Above
 * the visibility threshold the lamp stays lit and the constant beep plays; between the two
 * thresholds Blink toggles the lamp on a timer; below both it is dark. Each path only settles
 * isLighted, and SetLight then applies it.
 */
namespace Verdane.Game.World;

/// <summary>The detector's lamp and beeps: they quicken towards a find, and hold over it.</summary>
public sealed class MetalDetectorIndicatorController : Component
{
    [Wired] internal Visual flashingLight;
    [Wired] internal SoundSource beep;

    /// <summary>Is never stopped, so it must not loop.</summary>
    [Wired] internal SoundSource beepConstantly;

    internal Color lit = new(0, 1, 0);
    internal Color unlit = new(0.5f, 0.5f, 0.5f);

    /// <summary>Seconds between blinks: the shortest over a find, the longest at the edge of the detector's reach.</summary>
    internal MinMax<float> indicationFrequency = (1, 5);

    private float flashingTimer;
    private bool isLighted;

    public event Action<bool>? OnIndicationLightChanged;

    public float DistanceRatio { get; set; }

    public float MinDistanceRatioToStartDetection { get; set; }

    public float MinDistanceRatioToSetDetectableVisible { get; set; }

    /// <summary>
    /// A wait in seconds, with Max given first so that it shrinks as the ratio grows: 5 at ratio 0,
    /// 3 at 0.5 and 1 at 1.
    /// </summary>
    public float FlashingFrequency => Scalar.Mix(indicationFrequency.Max, indicationFrequency.Min, DistanceRatio);

    protected override void OnEnable() => SetLight(false);

    protected override void OnDisable()
    {
        SetLight(false);
        flashingTimer = DistanceRatio = 0;
    }

    protected override void OnFrame()
    {
        if (DistanceRatio > MinDistanceRatioToSetDetectableVisible)
        {
            isLighted = true;
            if (!beepConstantly.IsPlaying)
                beepConstantly.Play();
        }
        else if (DistanceRatio > MinDistanceRatioToStartDetection)
        {
            Blink();
        }
        else
        {
            (flashingTimer, isLighted) = (0, false);
        }

        SetLight(isLighted);
    }

    private void Blink()
    {
        flashingTimer += Time.Delta;
        // The wait is worked out anew each frame, so moving closer can end one that has already
        // begun.
        if (flashingTimer <= FlashingFrequency)
            return;

        (flashingTimer, isLighted) = (0, !isLighted);
        // Ratio 0.5 gives the normal pitch of 1, and 0.2 gives 0.9, so the beep rises on the way
        // to a find.
        beep.Pitch = (DistanceRatio - 0.5f) / 3 + 1;
        if (isLighted && !beep.IsPlaying)
            beep.Play();
    }

    private void SetLight(bool isLit)
    {
        isLighted = isLit;
        // Raised on every call, also when the state is the same, so handlers must bear repeats.
        OnIndicationLightChanged?.Invoke(isLit);
        flashingLight.Tint = isLit ? lit : unlit;
    }
}
