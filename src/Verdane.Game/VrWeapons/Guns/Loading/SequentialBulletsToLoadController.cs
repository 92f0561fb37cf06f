/*
 * Tracks the rounds of a clip from the first to the last. When the magazine announces its count,
 * Count picks the two end rounds and listens for their destruction, which stands for their being
 * loaded. The first makes CheckCondition true, and the last reports the reload complete and
 * destroys the clip.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>A clip whose rounds go into the gun one after another. The clip itself is gone with the last of them.</summary>
public sealed class SequentialBulletsToLoadController : Component, IConditional
{
    [Wired] internal PLMMagazineController magazineController;
    internal List<PLMGrabbable> bullets = [];

    private bool isSocketed;
    private PLMGrabbable? firstBullet;
    private PLMGrabbable? lastBullet;

    public IReadOnlyList<PLMGrabbable> Bullets => bullets;

    public PLMGrabbable? FirstBullet => firstBullet;

    public PLMGrabbable? LastBullet => lastBullet;

    public PLMGrabbable? GetFirstNotLoadedBullet() =>
        bullets.Find(static bullet => bullet is { IsDestroyed: false, IsSocketed: false, Object.IsActive: true });

    public bool CheckCondition() => isSocketed;

    protected override void OnEnable()
    {
        magazineController.OnInitialized += Count;
        magazineController.OnMagazineDestroy += Forget;
    }

    protected override void OnDisable()
    {
        magazineController.OnInitialized -= Count;
        magazineController.OnMagazineDestroy -= Forget;
    }

    private void Count(int ammo)
    {
        // A count that the list cannot match changes nothing. With 5 bullets and a count of 3, the
        // first is at index 0 and the last at index 2.
        if (ammo < 1 || ammo > bullets.Count)
            return;

        // A new count may choose other rounds, so the old ones are unhooked first.
        Forget();
        (firstBullet, lastBullet) = (bullets[0], bullets[ammo - 1]);
        firstBullet.Destroyed.Add(OnFirstLoaded);
        lastBullet.Destroyed.Add(OnLastLoaded);
    }

    private void Forget()
    {
        firstBullet?.Destroyed.Remove(OnFirstLoaded);
        lastBullet?.Destroyed.Remove(OnLastLoaded);
    }

    private void OnFirstLoaded(PLMGrabbable bullet) => isSocketed = true;

    private void OnLastLoaded(PLMGrabbable bullet)
    {
        // Listeners are told while the clip still exists.
        magazineController.ReloadComplete();
        Object.Destroy();
    }
}
