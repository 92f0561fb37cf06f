using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>A crate that breaks for everybody at once, and can be set up again. Only the peer that moves it counts its hits.</summary>
public sealed partial class SharedCrate : NetComponent
{
    /// <summary>What is seen of it, and falls to pieces.</summary>
    [Wired] internal Template boards;

    private PLMDamageHandler damage = null!;
    private PLMGrabbable grabbable = null!;
    private PLMDestructible whole = null!;
    private float fullLife;

    public WiredEvent Broken { get; } = new();

    [Synced(OnChange = nameof(Show), ProxiesOnly = true)]
    private partial bool IsBroken { get; set; }

    /// <summary>Puts it back whole, unless somebody carries it or it is for a friend's game to do.</summary>
    public void SetUp()
    {
        if (IsProxy || grabbable.IsBeingHeld)
            return;

        if (IsSpawned)
            IsBroken = false;
        Mend();
        Require<ItemResetter>().ResetItem();
        damage.Life = fullLife;
    }

    protected override void OnCreate()
    {
        damage = Require<PLMDamageHandler>();
        grabbable = Require<PLMGrabbable>();
        fullLife = damage.Life;
        Assemble();
    }

    protected override void OnSpawned() => damage.Damageable = !IsProxy;

    protected override void OnAuthorityChanged() => damage.Damageable = !IsProxy;

    private void Show()
    {
        if (!IsBroken)
            Mend();
        else if (whole.Exists())
            whole.Destroy();
    }

    private void Mend()
    {
        if (Object.IsActive)
            return;
        Object.SetActive(true);
        Assemble();
    }

    private void Assemble()
    {
        var copy = boards.Instantiate(Transform.Position, Transform.Rotation, Object);
        damage.Desctructible = whole = copy.Require<PLMDestructible>();
        copy.Require<PLMDestroyListener>().Destroyed.Add(_ => FallApart());
    }

    private void FallApart()
    {
        if (HasAuthority)
            IsBroken = true;
        Object.SetActive(false);
        Broken.Raise();
    }
}
