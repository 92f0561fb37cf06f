namespace Verdane.Game.VrPlayer;

/// <summary>A rod that hands cast and reel in. Half the bites are only nibbles, and none come while the crank turns.</summary>
public sealed class VRFishingRodController : FishingRodController
{
    [Wired] internal RotationInteraction rotationInteraction;
    [Wired] internal FishingLineFollower fishingLineFollower;

    /// <summary>How many of the bites are real ones.</summary>
    internal float fakeBiteChancePercentage = 0.5f;

    private bool didStopFishingBecauseRotation;

    /// <summary>Whether the last cast ended with the fish getting away.</summary>
    public bool HasLostFish { get; private set; }

    public override void SetFishingRPCsCaller(FishingRPCsCaller caller, bool hasStateAuthority)
    {
        base.SetFishingRPCsCaller(caller, hasStateAuthority);
        rotationInteraction.FishingRPCsCaller = caller;
    }

    public override void StopFishing()
    {
        // A catch has come off the hook by now.
        HasLostFish = IsFishHooked;
        base.StopFishing();
    }

    protected override void Bite()
    {
        if (fishingLineFollower.IsOutOfWater)
            return;

        if (Rng.Value() < fakeBiteChancePercentage)
        {
            fishingRPCsCaller?.SendRPCFishRealBite();
            InitializeFishRealBite();
        }
        else
        {
            fishingRPCsCaller?.SendRPCFishFakeBite();
            StartRandomDelayBite();
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        HasLostFish = didStopFishingBecauseRotation = false;
        rotationInteraction.OnStartRotating += StopFishingBiteOnRotate;
        rotationInteraction.OnStopRotating += TryResumeFishingBiteOnRotate;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        rotationInteraction.OnStartRotating -= StopFishingBiteOnRotate;
        rotationInteraction.OnStopRotating -= TryResumeFishingBiteOnRotate;
    }

    private void StopFishingBiteOnRotate()
    {
        if (!isFishing)
            return;
        didStopFishingBecauseRotation = true;
        StopRandomDelayBite();
    }

    private void TryResumeFishingBiteOnRotate()
    {
        if (!didStopFishingBecauseRotation || !isFishing)
            return;
        didStopFishingBecauseRotation = false;
        StartRandomDelayBite();
    }
}
