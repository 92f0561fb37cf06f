/*
 * Eases a bend share up to biteBend on a real bite and back to 0 when the hook resets, and turns
 * the bones towards the hook by that share in each frame. OnFrame reads both ends of the bone
 * list, so it must not be empty.
 */
namespace Verdane.Game.World;

/// <summary>Bends the rod towards the hook while a fish is on it.</summary>
public sealed class RodBend : Component
{
    [Wired] internal FishingRodController fishingController;
    [Wired] internal FishingHook fishingHook;
    internal float biteBend = 1;
    internal float biteAnimationTime = 0.4f;

    /// <summary>From the grip to the tip.</summary>
    internal List<BoneBend> bones = [];

    private readonly TimedShare bend = new(Easing.InOutCubic);

    protected override void OnEnable()
    {
        // The rod may have been disabled before its release was heard or had run out, so any bend
        // left over is cleared.
        ResetBend();
        fishingController.OnFishRealBite += StartBiteBendAnimation;
        fishingHook.OnHookReset += StartReleaseAnimation;
    }

    protected override void OnDisable()
    {
        fishingController.OnFishRealBite -= StartBiteBendAnimation;
        fishingHook.OnHookReset -= StartReleaseAnimation;
    }

    protected override void OnFrame()
    {
        var toTip = (bones[^1].Transform.Position - Transform.Position).Normalized;
        var toHook = (fishingHook.Transform.Position - Transform.Position).Normalized;
        // The cross product is the axis that turns the tip towards the hook, and its length is the
        // sine of the angle between them. A rod pointing at the hook therefore stays straight,
        // while at 90 degrees and full share a bone turns by its whole MaxBend.
        var turn = bones[0].Transform.ToLocalDirection(Vector3.Cross(toTip, toHook)) * bend.Value;
        foreach (var bone in bones)
            bone.Transform.LocalEuler = turn * bone.MaxBend;
    }

    private void ResetBend() => bend.Reset();

    private void StartBiteBendAnimation() => bend.MoveTo(biteBend, biteAnimationTime);

    private void StartReleaseAnimation() => bend.MoveTo(0, biteAnimationTime);

    public sealed record BoneBend(Transform Transform, float MaxBend);
}
