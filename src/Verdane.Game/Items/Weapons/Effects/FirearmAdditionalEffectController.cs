namespace Verdane.Game.Items;

/// <summary>Ties a gun's smoke, spent cases and magazine to its shots and reloads.</summary>
public sealed class FirearmAdditionalEffectController : Component
{
    [Wired] internal FirearmBehavior firearm;
    [Wired] internal OnItemUseRotated onUseEffect;
    [Wired] internal IReleseable releasable;
    [Wired] internal CardridgeReleaseController releaseController;

    protected override void OnEnable()
    {
        // A reload that was broken off, or that only another peer saw finished, has left the magazine out.
        releasable.Insert();
        firearm.OnUseAt += OnShot;
        firearm.onReload.Add(releasable.PullOut);
        firearm.onRelaodFinishEvent += OnReloaded;
    }

    protected override void OnDisable()
    {
        firearm.OnUseAt -= OnShot;
        firearm.onReload.Remove(releasable.PullOut);
        firearm.onRelaodFinishEvent -= OnReloaded;
    }

    private void OnShot(Vector3 point)
    {
        onUseEffect.OnUseAt(point);
        releaseController.ReleaseCardride();
    }

    private void OnReloaded(ItemBehavior item) => releasable.Insert();
}
