/*
 * Sends each number to the first particle system listed for its type, after dropping those dealt
 * by anyone but the local player. Rewards are shown as they come. Other numbers go through the
 * tallies, where a further hit on the same target raises the number already showing instead of
 * adding another. The queue holds at most MostTallies entries, and the OnPlayerDeath event
 * withdraws them all.
 */
using System.Globalization;

namespace Verdane.Game.Enemies;

/// <summary>Floats the numbers of the local player's hits and rewards above their targets.</summary>
public sealed class InfoParticlesController : SceneSingleton<InfoParticlesController>
{
    private const int MostTallies = 8;

    internal List<ParticleSystemInfo> particleSystemInfos = [];
    internal float heightOffset = 1.8f;

    /// <summary>The numbers over those who were hit lately. Further hits add to them while they show.</summary>
    private readonly Queue<Tally> tallies = new(MostTallies);

    public void ShowHit(DamageInfo hit, Transform target)
    {
        // A headshot that is also critical counts as a headshot.
        var type = hit.headshot ? UnitInfoType.Headshot : hit.isCritical ? UnitInfoType.Critical : UnitInfoType.Damage;
        ShowInfo(type, hit.damage.ToString(CultureInfo.InvariantCulture), target, hit.from);
    }

    public void ShowInfo(UnitInfoType type, string value, Transform target, Transform? from)
    {
        // A null from passes as nobody's hit. While there is no local player, a number with a from
        // is dropped.
        if (!type.CanInfoBeShown() || (from is not null && from != PlayerIdentity.LocalPlayerInstance?.Transform))
            return;

        var place = target.Position + Vector3.Up * heightOffset;
        Transform.Position = place;
        // Without a camera the position set above stays, and so does the old rotation.
        if (Camera.Main is { } camera)
            Transform.Pose = new Pose(OverHeads.KeepBeforeFighter(place, camera), Quaternion.FromYaw(camera.Transform.Forward.Yaw));

        foreach (var info in particleSystemInfos)
        {
            if (info.unitInfoType != type)
                continue;

            if (info.isReward)
                ShowReward(info, value);
            else
                ShowHit(info, value, target);
            return;
        }

        Log.Error($"Type {type} is not found in particleSystemInfos list.", this);
    }

    /// <summary>
    /// The event is static, so without the matching removal in OnDisable it would go on calling a
    /// disabled controller.
    /// </summary>
    protected override void OnEnable() => PlayerDeathController.OnPlayerDeath += WithdrawHits;

    protected override void OnDisable() => PlayerDeathController.OnPlayerDeath -= WithdrawHits;

    /// <summary>The corner of the HUD counts them too, and a fight has no room for them.</summary>
    private static void ShowReward(ParticleSystemInfo info, string value)
    {
        if (!CloseQuarters.IsFighting && !CloseQuarters.IsOutnumbered)
            info.textParticleSystemController.Show(value);
    }

    /// <summary>
    /// Adds the value to what the target already shows, or starts a new number. The value has to be
    /// a whole number, since int.Parse throws on other text.
    /// </summary>
    private void ShowHit(ParticleSystemInfo info, string value, Transform target)
    {
        var sum = int.Parse(value, CultureInfo.InvariantCulture);
        // The count is taken once, because the loop puts entries back while it runs. Each step
        // takes the oldest and returns it to the end if it belongs to another target, so a full
        // turn leaves those in their old order.
        for (var i = tallies.Count; i > 0; i--)
        {
            var tally = tallies.Dequeue();
            if (tally.Target != target)
            {
                tallies.Enqueue(tally);
                continue;
            }

            // A number of the same type is rewritten in place. If the type differs, the old number
            // is withdrawn and its sum moves on: 30 as plain damage followed by a critical 50
            // becomes one critical 80. If the old number can no longer be withdrawn, its sum is
            // left out and its tally is gone.
            var total = (tally.Sum + sum).ToString(CultureInfo.InvariantCulture);
            if (tally.Info == info && info.textParticleSystemController.Renew(tally.Number, total))
            {
                tallies.Enqueue(tally with { Sum = tally.Sum + sum });
                return;
            }

            // A lucky hit has a look of its own, which the whole number takes on.
            if (tally.Info.textParticleSystemController.Withdraw(tally.Number))
                (sum, value) = (tally.Sum + sum, total);
        }

        // Makes room by forgetting the tally at the front. Its number stays on show, but later
        // hits no longer add to it.
        if (tallies.Count == MostTallies)
            tallies.Dequeue();
        tallies.Enqueue(new Tally(target, info, info.textParticleSystemController.Show(value), sum));
    }

    /// <summary>They would stand among what a dead player is told.</summary>
    private void WithdrawHits(DamageInfo death)
    {
        // Emptying the queue as well makes the next hit start a new sum.
        while (tallies.TryDequeue(out var tally))
            tally.Info.textParticleSystemController.Withdraw(tally.Number);
    }

    public sealed record ParticleSystemInfo(UnitInfoType unitInfoType, TextParticlesSystemController textParticleSystemController)
    {
        /// <summary>
        /// Set for types that skip the tallies, so their values need not be numbers.
        /// </summary>
        internal bool isReward;
    }

    private readonly record struct Tally(Transform Target, ParticleSystemInfo Info, int Number, int Sum);
}
