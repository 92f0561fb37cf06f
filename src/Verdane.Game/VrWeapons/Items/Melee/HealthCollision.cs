using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Something that a blade touches, or has struck a moment ago.</summary>
internal sealed class HealthCollision(IHealthStats health)
{
    // For this long a blade goes through what it has struck, or it would jam there.
    private const float PassSeconds = 0.35f;

    private List<Collider>? weapon;
    private List<Collider> body = [];
    private float solidAgain;
    private bool isOnlyTouched;

    public IHealthStats Health { get; } = health;

    /// <summary>How many contacts with it are open.</summary>
    public int CollisionCount { get; set; }

    /// <summary>Until when it cannot be struck again.</summary>
    public float HitCooldownTime { get; set; }

    public bool HasCooledDown => HitCooldownTime < Time.Now;

    /// <summary>Has the weapon go through it for a while.</summary>
    /// <param name="colliders">Those of the weapon.</param>
    /// <param name="isStruck">False for a mere touch, after which a blow still counts.</param>
    public void LetThrough(List<Collider> colliders, bool isStruck = true)
    {
        isOnlyTouched = !isStruck;
        (weapon, body, solidAgain) = (colliders, Health.Object.GetAllInChildren<Collider>(), Time.Now + PassSeconds);
        weapon.IgnoreCollision(body);
    }

    /// <summary>Has a blade that has become fast enough strike what it is in, or comes to next.</summary>
    public void MeetBlow()
    {
        if (isOnlyTouched && HasCooledDown)
            Forget();
    }

    /// <summary>Whether the body is as solid to the weapon as ever.</summary>
    public bool Settle()
    {
        if (Time.Now >= solidAgain)
            Forget();
        return weapon is null;
    }

    public void Forget()
    {
        weapon?.IgnoreCollision(body, ignore: false);
        weapon = null;
    }
}
