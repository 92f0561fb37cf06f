using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Tells friends how many rounds are left in a magazine that anybody can take up.</summary>
public sealed partial class SharedRounds : NetComponent
{
    [Wired] internal PLMAmmo ammo;

    [Synced(OnChange = nameof(Show), ProxiesOnly = true)]
    private partial int Count { get; set; }

    protected override void OnSpawned()
    {
        if (HasAuthority)
            OnTick();
        else
            Show();
    }

    protected override void OnTick()
    {
        if (HasAuthority)
            Count = ammo.CurrentCount;
    }

    private void Show() => ammo.CurrentCount = Count;
}
