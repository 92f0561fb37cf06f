/*
 * Switches on the first rounds in the list, up to the count announced by the magazine, and hides
 * the rest.
 */
namespace Verdane.Game.VrWeapons;

/// <summary>Shows as many rounds in a magazine as there are.</summary>
public sealed class BulletsToShowController : Component
{
    [Wired] internal PLMMagazineController magazineController;
    internal List<SceneObject> bullets = [];

    public IReadOnlyList<SceneObject> ActiveBullets { get; private set; } = [];

    protected override void OnEnable() => magazineController.OnInitialized += Show;

    protected override void OnDisable() => magazineController.OnInitialized -= Show;

    private void Show(int ammo)
    {
        for (var index = 0; index < bullets.Count; index++)
            bullets[index].SetActive(index < ammo);
        // GetRange throws outside the list, so a count of 8 with 5 bullets gives 5.
        ActiveBullets = bullets.GetRange(0, Math.Clamp(ammo, 0, bullets.Count));
    }
}
