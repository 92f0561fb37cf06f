namespace Verdane.Game.Pellam;

/// <summary>Fires several pellets from a tube of shells that stays in the gun. The pump throws out what is in the chamber.</summary>
public class PLMRayCastShotgun : PLMRayCastGun
{
    private const float ShellClearance = 2;

    /// <summary>Seconds. They would pile up.</summary>
    private const float ShellStay = 20;

    public PLMShotGunType ShotGunType { get; set; }

    public int NumberOfPellets { get; set; } = 5;

    public float ShotRadius { get; set; } = 0.05f;

    /// <summary>A live shell that the pump throws out.</summary>
    public Template? ShellPrefab { get; set; }

    /// <summary>Shells leave it along its forward axis.</summary>
    public Transform? EjectDirection { get; set; }

    public float EjectVelocity { get; set; }

    public Vector3 EjectAngularVelocity { get; set; }

    /// <summary>Whether it waits for the pump to throw out what was fired.</summary>
    public bool HasSpentShell { get; private set; }

    protected override bool IsSelfLoading => ShotGunType == PLMShotGunType.SemiAutomatic;

    protected override int BulletsInShot => NumberOfPellets;

    public override void ReleaseAmmo()
    {
    }

    public override void EjectBullet()
    {
        var wasLive = IsBulletChambered;
        base.EjectBullet();
        if (!wasLive || ShellPrefab is null || EjectDirection is null)
            return;

        var shell = ShellPrefab.Instantiate(EjectDirection.Position, Quaternion.Identity);
        if (shell.Get<Body>() is { } body)
            (body.Velocity, body.AngularVelocity) = (EjectDirection.Forward * EjectVelocity, EjectAngularVelocity);
        shell.Destroy(ShellStay);
        StartRoutine(shell.GetAllInChildren<Collider>().IgnoreCollisionForSeconds(Grabbable.Colliders, ShellClearance));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Ammo = Get<PLMAmmo>();
    }

    protected override void FireBullets(Vector3 direction)
    {
        for (var pellet = 0; pellet < NumberOfPellets; pellet++)
            FireBullet(Scatter(direction, ShotRadius));
    }

    protected override void AfterFired()
    {
        HasSpentShell = !IsSelfLoading;
        base.AfterFired();
    }

    protected override void OnCockingHandleEjected()
    {
        base.OnCockingHandleEjected();
        if (!HasSpentShell)
            return;
        EjectCasing();
        HasSpentShell = false;
    }
}
