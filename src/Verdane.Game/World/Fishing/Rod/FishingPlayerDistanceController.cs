/*
 * Polls the distance between the landed hook and the rod's tip, and sends a reset through the hook
 * once it exceeds the longest cast plus a margin. Landing starts the repeating check; a reset, or
 * disabling this component, cancels it.
 */
namespace Verdane.Game.World;

/// <summary>Resets a hook that its angler has walked too far from.</summary>
public sealed class FishingPlayerDistanceController : Component
{
    [Wired] internal Transform rodEnd;
    [Wired] internal FishingHook fishingHook;
    [Wired] internal FishingRodCast fishingRodCast;
    internal float allowedDistanceOffset = 3;
    internal float checkFrequency = 1;

    protected override void OnEnable()
    {
        fishingHook.OnHookLand += StartCheckingDistance;
        fishingHook.OnHookReset += StopCheckingDistance;
    }

    protected override void OnDisable()
    {
        fishingHook.OnHookLand -= StartCheckingDistance;
        fishingHook.OnHookReset -= StopCheckingDistance;
        StopCheckingDistance();
    }

    private void StartCheckingDistance() => CallEvery(checkFrequency, DistanceCheck);

    private void StopCheckingDistance() => CancelCalls();

    private void DistanceCheck()
    {
        // With a longest cast of 30 and the offset of 3, a hook 33 away stays out and one 33.1
        // away is reset.
        if (Vector3.Distance(fishingHook.Transform.Position, rodEnd.Position) > fishingRodCast.CastDistanceMax + allowedDistanceOffset)
            fishingHook.SendRPCResetHook();
    }
}
