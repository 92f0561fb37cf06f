/*
 * Turns hits and rewards into floating text, using the particle system listed for their info type.
 * ShowHit(DamageInfo) picks the type and text, and ShowInfo filters by source, moves this object
 * above the target and takes the reward or the hit path. The hit path keeps one running tally, so
 * repeated hits of one type on one target add up in place.
 */
using System.Globalization;

namespace Verdane.Game.Enemies;

/// <summary>Floats the numbers of the local player's hits and rewards above their targets.</summary>
public sealed class InfoParticlesController : SceneSingleton<InfoParticlesController>
{
    internal List<ParticleSystemInfo> particleSystemInfos = [];
    internal float heightOffset = 1.8f;

    /// <summary>The number over whoever was hit last. Further hits add to it while it shows.</summary>
    private (Transform Target, UnitInfoType Type, int Place, int Sum)? tally;

    public void ShowHit(DamageInfo hit, Transform target)
    {
        // A headshot wins over a critical, so a hit that is both counts as Headshot.
        var type = hit.headshot ? UnitInfoType.Headshot : hit.isCritical ? UnitInfoType.Critical : UnitInfoType.Damage;
        ShowInfo(type, hit.damage.ToString(CultureInfo.InvariantCulture), target, hit.from);
    }

    public void ShowInfo(UnitInfoType type, string value, Transform target, Transform? from)
    {
        // A null source passes the filter. Without a local player, a source that is not null is
        // dropped.
        if (!type.CanInfoBeShown() || (from is not null && from != PlayerIdentity.LocalPlayerInstance?.Transform))
            return;

        Transform.Position = target.Position + Vector3.Up * heightOffset;
        if (Camera.Main is { } camera)
            Transform.Rotation = Quaternion.FromYaw(camera.Transform.Forward.Yaw);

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

    /// <summary>The corner of the HUD counts them too, and a fight has no room for them.</summary>
    private static void ShowReward(ParticleSystemInfo info, string value)
    {
        if (!CloseQuarters.IsFighting)
            info.textParticleSystemController.Show(value);
    }

    private void ShowHit(ParticleSystemInfo info, string value, Transform target)
    {
        // A hit's value must be integer text, or Parse throws. Reward text is not parsed.
        var damage = int.Parse(value, CultureInfo.InvariantCulture);
        if (tally is { } last && last.Target == target && last.Type == info.unitInfoType)
        {
            var sum = last.Sum + damage;
            // Hits of 30 and then 20 turn the number into 50. If Renew returns false, a new number
            // starts at 20 and replaces the tally.
            if (info.textParticleSystemController.Renew(last.Place, sum.ToString(CultureInfo.InvariantCulture)))
            {
                tally = last with { Sum = sum };
                return;
            }
        }

        tally = (target, info.unitInfoType, info.textParticleSystemController.Show(value), damage);
    }

    public sealed record ParticleSystemInfo(UnitInfoType unitInfoType, TextParticlesSystemController textParticleSystemController)
    {
        internal bool isReward;
    }
}
