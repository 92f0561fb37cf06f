using System.Collections;
using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>Swings a fishing rod out over the water, and turns its crank with the other hand.</summary>
internal static class Fishing
{
    private const float WindUpSeconds = 0.45f;
    private const float BackSwing = 140;
    private const float ForeSwing = 15;

    /// <summary>What the seconds of a swing and the metres of its cast come to when multiplied.</summary>
    private const float Leisure = 9;
    private const float FurthestSpot = 60;

    /// <summary>In metres. Further out the float is hard to see, and fish take their time to find the hook.</summary>
    private const float FurthestCast = 12;
    private const float AtFeet = 2.5f;
    private const float TurnsPerSecond = 1.3f;

    private static readonly Vector3 OverShoulder = new(0.24f, -0.02f, 0.02f);
    private static readonly Vector3 Outstretched = new(0.18f, -0.2f, 0.44f);

    /// <summary>The rod that a hand holds.</summary>
    public static FishingRodCast? RodIn(SimulatedHand hand) => hand.Held?.Object.Get<FishingRodCast>();

    /// <summary>The hint for it: a fish has to be waited for, and left alone while it fights.</summary>
    public static Hint WhatFor(FishingRodCast rod) =>
        !rod.IsFishing
            ? FindCatch() is not null ? Hint.PickUpCatch
            : rod.Object.Get<VRFishingRodController>() is { HasLostFish: true } ? Hint.CastAgain : Hint.Cast
        : rod.Object.Get<FishEscapingController>() is { IsFishEscaping: true } ? Hint.LetFight
        : rod.Object.Get<FishingRodController>() is { IsFishHooked: true } ? Hint.Reel : Hint.AwaitBite;

    /// <summary>The fish that was landed. It jumps out of the water over the player's head, where few would look for it.</summary>
    public static PLMGrabbable? FindCatch() => PlaySpace.Player is not { } player ? null : Nearby.Find(
        player.Transform.Position,
        AtFeet,
        static found => found.Body?.Get<FishableItem>()?.Get<PLMGrabbable>() is { IsHandGrabbed: false } fish ? fish : null);

    public static IEnumerator Cast(SimulatedHand hand, FishingRodCast rod)
    {
        var distance = Vector3.Distance(FindSpot(hand).Flat, rod.Transform.Position.Flat);
        var seconds = Leisure / Scalar.Clamp(distance, rod.CastDistanceMin + 1, FurthestCast);
        yield return hand.Move(() => hand.Rod.At(OverShoulder, BackSwing), within: WindUpSeconds);
        yield return Waiting.Pause(0.15f);

        var progress = 0f;
        hand.Go(() => hand.Rod.At(Vector3.Mix(OverShoulder, Outstretched, progress), Scalar.Mix(BackSwing, ForeSwing, progress)), within: 0);
        while (progress < 1)
        {
            // The game times the swing by its own clock, which passes over most of a long hitch.
            progress = MathF.Min(1, progress + Time.Delta / seconds);
            yield return null;
        }

        yield return Waiting.Pause(0.25f);
    }

    /// <summary>Takes the crank and turns it whenever it is told to, until the line is in.</summary>
    public static IEnumerator Reel(SimulatedHand hand, FishingRodCast rod, Func<bool> isTurning)
    {
        if (rod.GetInChildren<RotationInteraction>() is not { } reel || reel.GetInChildren<PLMGrabbable>() is not { } knob)
            yield break;
        yield return Taking.Take(hand, knob);
        if (hand.Held != knob || hand.Grabber is not { } grabber)
            yield break;

        var crank = reel.Transform;
        var turn = rod.Transform.Rotation.Inverted * grabber.Transform.Rotation;
        var arm = rod.Transform.ToLocalDirection(knob.Transform.Position - crank.Position);
        var angle = 0f;
        hand.Go(() => PlaySpace.FromWorld(new Pose(
            crank.Position + rod.Transform.ToWorldDirection(Quaternion.AroundAxis(Vector3.Right, angle) * arm),
            rod.Transform.Rotation * turn)), within: 0.1f);
        while (rod.IsFishing && hand.Held == knob)
        {
            if (isTurning())
                angle += 360 * TurnsPerSecond * Time.SteadyDelta;
            yield return null;
        }

        yield return Taking.LetGo(hand);
        yield return Withdrawing.Withdraw(hand);
    }

    /// <summary>On the water, and not on the ground that is seen through it.</summary>
    private static Vector3 FindSpot(SimulatedHand hand) =>
        Probe.CastRay(hand.Head.LineOfSight, out var water, FurthestSpot, LayersConverter.GetLayerMask(LayerType.Water))
            ? water.Point
            : hand.Sight.Point;
}
