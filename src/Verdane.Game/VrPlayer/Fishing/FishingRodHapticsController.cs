/*
 * Turns events of the reel and the bite into pulses on the hands of the rod's owner, if that owner
 * is mine. Serve attaches the handlers; Leave takes them off and ends a run of pulses.
 * FishEscapingController calls PerformFishEscapingHaptics directly, so that method checks the
 * owner itself.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Lets the player who holds a rod feel the crank, the nibbles and the fish.</summary>
public sealed class FishingRodHapticsController : HeldItemAdapter<PlayerController>
{
    [Wired] internal RotationInteraction rotationInteraction;
    [Wired] internal FishingRodController fishingController;
    [Wired] internal ItemBehavior itemBehavior;
    internal float hookedhapticAmplitude = 0.5f;
    internal float hookedhapticDuration = 0.1f;
    internal float rotationHapticAmplitude = 0.15f;
    internal float rotationHapticDuration = 0.05f;
    internal float startAmplitude = 0.7f;
    internal float endAmplitude = 0.05f;

    /// <summary>What each pulse of a biting fish leaves of the last one's strength.</summary>
    internal float descendingValue = 0.8f;
    internal float startDelay = 0.03f;
    internal float takingHapticDuration = 0.05f;
    internal float fakeTakinghapticAmplitude = 0.15f;
    internal float fakeTakinghapticDuration = 0.05f;

    protected override ItemBehavior Item => itemBehavior;

    public void PerformFishEscapingHaptics(float amplitude)
    {
        // Lasts one frame, because the caller repeats it with each change of endurance while the
        // line is strained.
        if (Owner is { IsMine: true })
            HandsHapticController.SendHapticImpulseOffHand(amplitude, Time.Delta);
    }

    protected override void Serve(PlayerController owner)
    {
        if (!owner.IsMine)
            return;
        rotationInteraction.OnRotationTick.Add(PerformHapticTick);
        fishingController.OnFishRealBite += PerformHapticsFishTaking;
        fishingController.OnFishFakeBite += PerformFakeTakingHaptics;
    }

    protected override void Leave(PlayerController owner)
    {
        rotationInteraction.OnRotationTick.Remove(PerformHapticTick);
        fishingController.OnFishRealBite -= PerformHapticsFishTaking;
        fishingController.OnFishFakeBite -= PerformFakeTakingHaptics;
        // Otherwise the pulses of a bite would go on after the owner has left the rod.
        StopRoutines();
    }

    private void PerformHapticTick()
    {
        // By default a tick is felt at 0.5 for 0.1 seconds with a fish on the hook, and at 0.15
        // for 0.05 without.
        var (amplitude, duration) = fishingController.IsFishHooked
            ? (hookedhapticAmplitude, hookedhapticDuration)
            : (rotationHapticAmplitude, rotationHapticDuration);
        HandsHapticController.SendHapticImpulseOffHand(amplitude, duration);
        HandsHapticController.SendHapticImpulseDominantHand(amplitude, duration);
    }

    private void PerformFakeTakingHaptics() =>
        HandsHapticController.SendHapticImpulseDominantHand(fakeTakinghapticAmplitude, fakeTakinghapticDuration);

    private void PerformHapticsFishTaking() => StartRoutine(PulseFainterAndSlower());

    private IEnumerator<Wait> PulseFainterAndSlower()
    {
        var delay = startDelay;
        // With the defaults 12 pulses follow, from 0.56 after 0.0375 seconds down to 0.048 after a
        // wait of 0.44, about 2 seconds in all. The strength is tested before it is lowered, so
        // the last pulse falls below endAmplitude. descendingValue has to lie between 0 and 1: at
        // 1 the loop would not end.
        for (var amplitude = startAmplitude; amplitude > endAmplitude;)
        {
            amplitude *= descendingValue;
            delay /= descendingValue;
            yield return Wait.Seconds(delay);
            HandsHapticController.SendHapticImpulseDominantHand(amplitude, takingHapticDuration);
        }
    }
}
