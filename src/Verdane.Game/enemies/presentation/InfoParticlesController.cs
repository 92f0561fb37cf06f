using System.Globalization;

namespace Verdane.Game.Enemies;

/// <summary>Floats the numbers of the local player's hits and rewards above their targets.</summary>
public sealed class InfoParticlesController : SceneSingleton<InfoParticlesController>
{
    internal List<ParticleSystemInfo> particleSystemInfos = [];
    internal float heightOffset = 1.8f;

    public void ShowHit(DamageInfo hit, Transform target)
    {
        var type = hit.headshot ? UnitInfoType.Headshot : hit.isCritical ? UnitInfoType.Critical : UnitInfoType.Damage;
        ShowInfo(type, hit.damage.ToString(CultureInfo.InvariantCulture), target, hit.from);
    }

    public void ShowInfo(UnitInfoType type, string value, Transform target, Transform? from)
    {
        if (!type.CanInfoBeShown() || (from is not null && from != PlayerIdentity.LocalPlayerInstance?.Transform))
            return;

        Transform.Position = target.Position + Vector3.Up * heightOffset;
        if (Camera.Main is { } camera)
            Transform.Rotation = Quaternion.FromYaw(camera.Transform.Forward.Yaw);

        foreach (var info in particleSystemInfos)
        {
            if (info.unitInfoType == type)
            {
                info.textParticleSystemController.Show(value);
                return;
            }
        }

        Log.Error($"Type {type} is not found in particleSystemInfos list.", this);
    }

    public sealed record ParticleSystemInfo(UnitInfoType unitInfoType, TextParticlesSystemController textParticleSystemController);
}
