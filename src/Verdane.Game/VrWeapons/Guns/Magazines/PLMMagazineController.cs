using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>A magazine, a clip or a loose round on its way into a gun.</summary>
public sealed class PLMMagazineController : Component
{
    [Wired] internal PLMAmmo magazine;
    [Wired] internal Body rigidbody;
    [Wired] internal PLMGrabbable grabbable;

    /// <summary>What slides into the gun.</summary>
    [Wired] internal Transform contents;
    internal List<Collider> colliders = [];

    /// <summary>Triggers by which a hand finds it while it is not solid.</summary>
    internal List<Collider> grabTriggers = [];

    /// <summary>Whether it is one round by itself, and not a magazine that may hold no more than one.</summary>
    internal bool isSingleRound;

    /// <summary>Raised with the new number of rounds.</summary>
    public event Action<int>? OnInitialized;

    public event Action? MagazineSnapped;

    public event Action? OnMagazineDestroy;

    /// <summary>The last of its rounds has gone into the gun.</summary>
    public event Action? SequentialBulletsReloadFinished;

    /// <summary>The end that goes into the gun first.</summary>
    [Wired] public Transform MagazineSnapPoint { get; set; }

    public HighlightElement? HighlightElement { get; set; }

    public PLMAmmo Magazine => magazine;

    public bool IsSingleRound => isSingleRound;

    public PLMGrabbable Grabbable => grabbable;

    public Body Rigidbody => rigidbody;

    public Transform Contents => contents;

    public void Initialize(int ammo, int magazineSize, int range)
    {
        (magazine.CurrentCount, magazine.StartingCount, magazine.MaxCount, magazine.MaxRange) = (ammo, ammo, magazineSize, range);
        OnInitialized?.Invoke(ammo);
    }

    public void UpdateAmmoCount(int count)
    {
        magazine.CurrentCount = count;
        OnInitialized?.Invoke(count);
    }

    public void SnapMagazine()
    {
        SetGrabTriggersActive(false);
        MagazineSnapped?.Invoke();
    }

    public void ReloadComplete() => SequentialBulletsReloadFinished?.Invoke();

    /// <summary>Lets it fall, and vanish after a while.</summary>
    public void Drop()
    {
        foreach (var collider in colliders)
            (collider.IsTrigger, collider.Enabled) = (false, true);
        SetGrabTriggersActive(false);
        (rigidbody.IsKinematic, rigidbody.HasGravity, rigidbody.Frozen) = (false, true, FrozenAxes.None);
        rigidbody.ResetCenterOfMass();
        grabbable.Enabled = false;
        magazine.StartDestroy();
    }

    public void DestroyMagazine()
    {
        OnMagazineDestroy?.Invoke();
        Object.Destroy();
    }

    public void SetCollidersEnabled(bool enabled)
    {
        foreach (var collider in colliders)
            collider.Enabled = enabled;
    }

    public void SetGrabTriggersActive(bool active)
    {
        foreach (var trigger in grabTriggers)
            trigger.Enabled = active;
    }
}
