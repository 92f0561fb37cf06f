namespace Verdane.Game.Pellam;

/// <summary>Fires several pellets at once. Its pump throws out the spent shell.</summary>
public class PLMShotgun : PLMGunBase
{
    public int NumberOfPellets { get; set; } = 5;

    public float ShotRadius { get; set; } = 0.05f;

    protected override void OnFire(Vector3 direction)
    {
        for (var pellet = 0; pellet < NumberOfPellets; pellet++)
            FireBullet(Scatter(direction, ShotRadius));
    }

    protected override void OnCockingHandleEjected()
    {
        base.OnCockingHandleEjected();
        if (ChamberedCasing is { IsActive: true })
            EjectCasing();
    }
}
