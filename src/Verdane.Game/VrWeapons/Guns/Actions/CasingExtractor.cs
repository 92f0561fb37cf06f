using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Throws the spent case out when the player opens the action.</summary>
public sealed class CasingExtractor : Component
{
    [Wired] internal PLMCockingHandle cockingHandle;
    [Wired] internal PLMGunBase gun;

    protected override void OnEnable() => cockingHandle.EjectReached.Add(Extract);

    protected override void OnDisable() => cockingHandle.EjectReached.Remove(Extract);

    private void Extract()
    {
        if (gun.ChamberedCasing is { IsActive: true })
            gun.EjectCasing();
    }
}
