/*
 * Moves the float with coroutines that write its local height, started by events of the rod, the
 * hook and the controller. A cast activates the object and a hook reset deactivates it. A landing
 * or false bite runs Bob, which sinks a little and springs back, while a real bite runs Sink
 * alone. Both go through Animate, which stops the running motion first so that two never write the
 * height at once.
 */
namespace Verdane.Game.World;

/// <summary>The float: it bobs at a nibble and stays under for a real bite.</summary>
public sealed class Floater : Component
{
    private const float Damping = 5;

    [Wired] internal FishingRodCast fishingRodCast;
    [Wired] internal FishingHook fishingHook;
    [Wired] internal FishingRodController fishingController;
    internal float fakeBiteSubmergeDistance = 0.08f;
    internal float biteSubmergeDistance = 0.25f;
    internal float biteAnimationSpeed = 0.8f;
    internal float floatUpAnimationSpeed = 0.8f;

    protected override void OnCreate()
    {
        fishingRodCast.OnRodCast += ShowFloater;
        fishingHook.OnHookLand += AnimateFakeBite;
        fishingHook.OnHookReset += ResetFloater;
        fishingController.OnFishFakeBite += AnimateFakeBite;
        fishingController.OnFishRealBite += AnimateSubmergeOnBite;
        // Event handlers still run while the object is inactive, which lets ShowFloater wake it at
        // the next cast.
        Object.SetActive(false);
    }

    private void ShowFloater(Vector3 target) => Object.SetActive(true);

    private void AnimateSubmergeOnBite() => Animate(Sink(biteSubmergeDistance));

    private void AnimateFakeBite() => Animate(Bob());

    private void Animate(IEnumerator<Wait> motion)
    {
        StopRoutines();
        if (IsLive)
            StartRoutine(motion);
    }

    private void ResetFloater() => Object.At(new Pose(Vector3.Zero, Quaternion.Identity)).SetActive(false);

    private IEnumerator<Wait> Bob()
    {
        yield return Wait.For(Sink(fakeBiteSubmergeDistance));
        var sunk = Transform.LocalPosition;
        for (var progress = 0f; progress < 1; progress += floatUpAnimationSpeed * Time.Delta)
        {
            Transform.LocalPosition = sunk with { Y = sunk.Y * (1 - Easing.OutElastic(progress, Damping)) };
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> Sink(float depth)
    {
        // Dividing by the depth makes the speed one of distance: at 0.8, a depth of 0.08 takes 0.1
        // seconds and one of 0.25 about 0.31.
        for (var progress = 0f; progress < 1; progress += biteAnimationSpeed / depth * Time.Delta)
        {
            // At a world scale of 2, a depth of 0.25 ends near a local height of -0.125.
            Transform.LocalPosition = Transform.LocalPosition with { Y = -depth / Transform.WorldScale.Y * Easing.OutCircular(progress) };
            yield return Wait.Frame;
        }
    }
}
