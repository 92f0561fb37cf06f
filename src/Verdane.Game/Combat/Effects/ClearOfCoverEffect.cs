namespace Verdane.Game.Combat;

/// <summary>Moves dropped loot out of a bush that would hide it, to the nearest open spot that nothing solid parts it from.</summary>
public sealed class ClearOfCoverEffect : Component, IEffect
{
    private const float FurthestMove = 2;

    private static readonly LayerMask Solids = LayersConverter.GetLayerMask(LayerType.WorldCollision, LayerType.WorldCollisionTerrain);

    [Wired] internal Func<Vector3, bool> isCovered;

    public EffectTag Type => EffectTag.DropObject;

    public void RunEffect(Transform? target)
    {
        if (target is null || !isCovered(target.Position))
            return;

        for (var reach = 0.5f; reach <= FurthestMove; reach += 0.5f)
        {
            for (var yaw = 0; yaw < 360; yaw += 45)
            {
                var spot = target.Position + Quaternion.FromYaw(yaw) * Vector3.Forward * reach;
                if (isCovered(spot) || Probe.CastLine(target.Position, spot, out _, Solids, false))
                    continue;
                target.Position = spot;
                return;
            }
        }
    }
}
