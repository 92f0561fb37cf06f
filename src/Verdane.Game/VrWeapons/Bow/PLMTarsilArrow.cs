using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>An arrow that leaves a trail in flight, and counts among those that lie about.</summary>
public sealed class PLMTarsilArrow : PLMArrow
{
    [Wired] internal TrailVisual trailRenderer;
    [Wired] internal ArrowStabber stabber;
    [Wired] internal ArrowEnemyHitController hitController;
    [Wired] internal ArrowSoundsController sounds;

    public override bool Flying
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            trailRenderer.Erase();
            trailRenderer.IsEmitting = value;
            if (!value)
                sounds.OnTargetHit();
        }
    }

    /// <summary>Gets ready to fly from a bow.</summary>
    public void Arm(BowBehaviour bow)
    {
        hitController.Initialize(bow, shouldDealDamage: bow.IsOwnedLocally);
        stabber.Initialize();
        sounds.PlayFlyingSound();
    }

    protected override void OnEnable() => trailRenderer.IsEmitting = false;

    protected override void OnDisable()
    {
        Flying = false;
        ArrowsPoolController.Current?.RemoveUsedArrow(Object);
    }
}
