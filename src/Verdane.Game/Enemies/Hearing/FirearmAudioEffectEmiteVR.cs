namespace Verdane.Game.Enemies;

/// <summary>Lets enemies and birds hear a gun. Content wires <see cref="Emit"/> to the shot; only the shooter's own copy acts.</summary>
public class FirearmAudioEffectEmiteVR : Component
{
    [Wired] internal ItemBehavior itemBehavior;
    internal float audioAudibilityRange = 18;
    internal LayerMask layerMask = LayersConverter.GetLayerMask(LayerType.Enemy);
    internal int hitCollidersBufferSize = 20;
    internal float emitCooldown = 3;

    private Collider[]? hitColliders;
    private float nextEmitTime;

    public virtual void Emit()
    {
        if (Time.Now < nextEmitTime || itemBehavior.ItemNetworkOwner is not { HasAuthority: true }
            || itemBehavior.OwnersPlayerController is not { } shooter)
        {
            return;
        }

        nextEmitTime = Time.Now + emitCooldown;

        hitColliders ??= new Collider[hitCollidersBufferSize];
        var count = Probe.OverlapSphere(Transform.Position, audioAudibilityRange, hitColliders, layerMask);
        foreach (var heard in hitColliders.AsSpan(0, count))
            heard.Get<IReciever>()?.Recieve(shooter.aggroTarget);

        // A pooled gun outlives the map, which these would keep in memory.
        Array.Clear(hitColliders);
        BirdsLandingZoneManager.Current?.ScareAll();
    }
}
