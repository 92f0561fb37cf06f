/*
 * Throws a caught item towards a target and rewards the catch outside PvP. PullOut sets up the
 * body and starts Jump, which steers the velocity frame by frame. ClearRigidbodySettings gives the
 * body back to ordinary physics, both at the end of the leap and on disabling.
 */
namespace Verdane.Game.World;

/// <summary>An item that can be caught: it jumps out of the water towards the angler and gives experience.</summary>
public class FishableItem : Component
{
    [Wired] internal Body body;
    [Wired] internal AudioEmiter audioEmiter;
    [Wired] internal ScalableZombieStats rewardsReference;
    [Wired] internal RewardGiver expRewardGiver;
    internal float jumpFromWaterTime = 0.75f;
    internal MinMax<float> jumpSpeed = (3, 8);

    public virtual void PullOut(Vector3 target)
    {
        JumpFromWater(target);
        if (!PlayerSaveController.CurrentPlayerSave.IsPvp)
            expRewardGiver.GiveCustomReward(rewardsReference.killRewards.GetExpReward(PlayerSaveController.CurrentPlayerSave.Level, false));
    }

    /// <summary>
    /// Disabling may cut a leap short, and the body would otherwise keep its frozen turning and
    /// lack gravity.
    /// </summary>
    protected override void OnDisable() => ClearRigidbodySettings();

    private void JumpFromWater(Vector3 target)
    {
        var toTarget = target - Transform.Position;
        Transform.LookAt(target);
        body.Frozen = FrozenAxes.Turn;
        // Jump shapes the rise and fall itself, so gravity would pull the item down a second time.
        body.HasGravity = false;
        audioEmiter.Play();
        // The speed grows with the target's height: 2 above gives 3 * 2 = 6, while 0.5 is raised
        // to 3 and 4 is cut to 8.
        StartRoutine(Jump((toTarget.Normalized + Vector3.Up) * jumpSpeed.Clamp(jumpSpeed.Min * toTarget.Y)));
    }

    private IEnumerator<Wait> Jump(Vector3 launch)
    {
        for (var elapsed = 0f; elapsed < jumpFromWaterTime;)
        {
            yield return Wait.Frame;
            elapsed += Time.Delta;
            // The vertical part goes from full speed up, through 0 at half time, to full speed
            // down, while the horizontal part stays the same. The item so ends near the height it
            // started from.
            body.Velocity = launch with { Y = launch.Y * (1 - 2 * Scalar.Clamp01(elapsed / jumpFromWaterTime)) };
        }

        ClearRigidbodySettings();
    }

    private void ClearRigidbodySettings()
    {
        body.Frozen = FrozenAxes.None;
        body.HasGravity = true;
        body.Velocity = Vector3.Zero;
    }
}
