/*
 * Runs the fight as a routine that turns IsFishEscaping on and off, from a real bite until a fake
 * bite, a hook reset or a broken line. While it is on, OnFrame lowers or raises
 * CurrentRopeEndurance by the frame's time. The setter of that property does the rest: it colours
 * the lines, sends haptics, splashes, and breaks the line at zero where this peer has authority.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>
/// Has a hooked fish fight now and then. Whoever reels meanwhile strains the line, which reddens and at last breaks; at rest it recovers.
/// Friends see the same fight, but only the angler's game breaks the line.
/// </summary>
public sealed class FishEscapingController : Component
{
    private const float LineEnduranceDeadZone = 0.9f;

    [Wired] internal FishingRodController fishingController;
    [Wired] internal RotationInteraction reel;
    [Wired] internal FishingHook fishingHook;
    [Wired] internal RandomSoundPlayer splashSoundPlayer;
    [Wired] internal FishingRodHapticsController fishingRodHapticsController;
    [Wired] internal FishingParticleRippleEffectControllerRandom escapingParticle;
    [Wired] internal LineVisual lineOnRodRenderer;
    [Wired] internal LineVisual lineToHookRenderer;

    /// <summary>Seconds of reeling against the fish.</summary>
    internal float ropeEndurance = 3;
    internal float initEscapingTime = 5;
    internal float initEscapingTimeOffset = 2;
    internal float cooldown = 10;
    internal float escapingTime = 7;
    internal float escapingTimeOffset = 3;
    internal MinMax<float> delayBetweenSplashSounds = (0.2f, 0.8f);
    internal Color maxRopeStrainColor = new(1, 0, 0);

    private bool didPlayerRotateThisFrame;
    private float currentSoundCountdown;
    private float currentRopeEndurance;
    private Color originalLineColor;
    private RandomStream luck = new(0);

    public bool IsFishEscaping { get; private set; }

    public float CurrentRopeEndurance
    {
        get => currentRopeEndurance;
        private set
        {
            currentRopeEndurance = Scalar.Clamp(value, 0, ropeEndurance);
            PlayEnduranceEffects(currentRopeEndurance / ropeEndurance);
            // The break fills the endurance through this same setter, which then gets a value
            // above 0 and does not break again. Without authority the value just stays at 0 while
            // the reeling goes on.
            if (value <= 0 && fishingController.fishingRPCsCaller is { HasAuthority: true })
                BreakRope();
        }
    }

    protected override void OnCreate() => originalLineColor = lineOnRodRenderer.Color;

    protected override void OnEnable()
    {
        currentRopeEndurance = ropeEndurance;
        reel.OnRotate += OnFishingRodRotate;
        fishingController.OnFishRealBite += StartInitialFishEscapingSequence;
        fishingController.OnFishFakeBite += StopFishEscapingSequence;
        fishingHook.OnHookReset += StopFishEscapingSequence;
    }

    protected override void OnDisable()
    {
        reel.OnRotate -= OnFishingRodRotate;
        fishingController.OnFishRealBite -= StartInitialFishEscapingSequence;
        fishingController.OnFishFakeBite -= StopFishEscapingSequence;
        fishingHook.OnHookReset -= StopFishEscapingSequence;
    }

    protected override void OnFrame()
    {
        if (!IsFishEscaping)
            return;

        currentSoundCountdown -= Time.Delta;
        // A frame of reeling costs its own length and a frame of rest gives as much back: 1 second
        // of reeling takes 3 to 2. Just after a turn neither branch runs, and the value holds.
        if (didPlayerRotateThisFrame)
            CurrentRopeEndurance -= Time.Delta;
        else if (!reel.DidRotateRecently)
            CurrentRopeEndurance += Time.Delta;
        didPlayerRotateThisFrame = false;
    }

    private void StartInitialFishEscapingSequence()
    {
        // Has to come before StartRoutine, since it stops the routines; without it a second bite
        // would leave two running.
        StopFishEscapingSequence();

        // By where the hook floats, all peers come to the same times.
        var place = fishingHook.Transform.Position;
        // Places that round alike give one seed: X 12.3 and Z -4.6 give 12 * 4099 - 5 = 49183.
        luck = new RandomStream((int)MathF.Round(place.X) * 4099 + (int)MathF.Round(place.Z));
        StartRoutine(Escape());
    }

    private void StopFishEscapingSequence()
    {
        StopRoutines();
        // Cleared before the endurance is filled, so that the setter restores the colour without a
        // splash.
        IsFishEscaping = false;
        CurrentRopeEndurance = ropeEndurance;
    }

    private IEnumerator<Wait> Escape()
    {
        // By default 3 to 7 seconds pass before the first fight; each fight lasts 4 to 10, with 10
        // of calm after it.
        yield return Wait.Seconds(initEscapingTime + luck.Range(-initEscapingTimeOffset, initEscapingTimeOffset));
        while (true)
        {
            currentSoundCountdown = 0;
            IsFishEscaping = true;
            yield return Wait.Seconds(escapingTime + luck.Range(-escapingTimeOffset, escapingTimeOffset));
            IsFishEscaping = false;
            CurrentRopeEndurance = ropeEndurance;
            yield return Wait.Seconds(cooldown);
        }
    }

    /// <summary>
    /// Keeps a turn that counts, even if a later call in the same frame brings an angle of 0 or
    /// less.
    /// </summary>
    private void OnFishingRodRotate(float angle) => didPlayerRotateThisFrame |= angle > 0;

    private void BreakRope()
    {
        StopFishEscapingSequence();
        splashSoundPlayer.PlayRandomSound();
        fishingHook.SendRPCResetHook();
    }

    /// <param name="ease">1 for a slack line, 0 for one that breaks.</param>
    private void PlayEnduranceEffects(float ease)
    {
        // With an endurance of 3, the colour stays as it was at 2.8 (ease 0.93) and is half-way to
        // red at 1.5. The haptics have no such zone and start as soon as ease is below 1.
        var strain = ease > LineEnduranceDeadZone ? 0 : Scalar.Clamp01(1 - ease);
        lineOnRodRenderer.Color = lineToHookRenderer.Color = Color.Mix(originalLineColor, maxRopeStrainColor, strain);
        if (ease < 1)
            fishingRodHapticsController.PerformFishEscapingHaptics(1 - ease);
        if (!IsFishEscaping || currentSoundCountdown > 0)
            return;

        // Drawn from Rng, as a draw from luck at each splash would shift the times of later
        // fights.
        currentSoundCountdown = Rng.Range(delayBetweenSplashSounds.Min, delayBetweenSplashSounds.Max);
        splashSoundPlayer.PlayRandomSound(1 - ease);
        escapingParticle.PlayRippleEffect();
    }
}
