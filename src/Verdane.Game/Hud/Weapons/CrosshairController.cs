/*
 * Turns the inventory's events into two effects that fade by themselves. SetToPlayer binds the
 * handlers, which only set crosshairSize and hitMarkTimeLeft; OnFrame counts both down and draws
 * the width and the mark's alpha from them.
 */
namespace Verdane.Game.Hud;

/// <summary>The top-down crosshair: it widens with each shot and flashes a mark on a hit.</summary>
public sealed class CrosshairController : Component
{
    [Wired] internal UiRect crosshair;
    [Wired] internal Image hitMark;
    internal float crosshairMaxSizeMultiplier = 2;
    internal float crosshairIncreasePerShoot = 0.3f;
    internal float crosshairDecreasePerSec = 0.2f;
    internal float hitMarkTimeOnScreen = 0.5f;
    internal Color hitMarkColorOrigin = Color.White;

    private InventoryController? inventory;
    private Vector2 crosshairDefaultSize;
    private float crosshairSize;
    private float hitMarkTimeLeft;

    public void SetToPlayer(PlayerController player)
    {
        // Unbinding first keeps a former player's inventory from driving this crosshair, and a
        // repeated call from binding twice.
        Unbind();
        inventory = player.Inventory;
        inventory.OnWeaponHit += ShowHitMark;
        inventory.OnUseItem += Widen;
    }

    public void ShowHitMark()
    {
        hitMarkTimeLeft = hitMarkTimeOnScreen;
        hitMark.Color = hitMarkColorOrigin.WithAlpha(1);
    }

    protected override void OnCreate() => crosshairDefaultSize = crosshair.Size;

    protected override void OnDestroy() => Unbind();

    protected override void OnFrame()
    {
        if (crosshairSize > 0)
        {
            // At 0.3 and a multiplier of 2 this gives 1.3 times the default size; losing 0.2 a
            // second, 0.3 lasts 1.5 seconds.
            crosshair.Size = crosshairDefaultSize * Scalar.Mix(1, crosshairMaxSizeMultiplier, crosshairSize);
            crosshairSize -= crosshairDecreasePerSec * Time.Delta;
        }

        if (hitMarkTimeLeft > 0)
        {
            hitMarkTimeLeft -= Time.Delta;
            // With 0.25 of 0.5 seconds left, alpha is 0.5; the clamp holds the last, overshot step
            // at 0.
            hitMark.Alpha = Scalar.Clamp01(hitMarkTimeLeft / hitMarkTimeOnScreen);
        }
    }

    private void Widen(ItemBehavior item) => crosshairSize = Scalar.Clamp01(crosshairIncreasePerShoot);

    private void Unbind()
    {
        inventory?.OnWeaponHit -= ShowHitMark;
        inventory?.OnUseItem -= Widen;
    }
}
