/*
 * Switches on the model that matches a weapon type and switches off the one shown before,
 * remembering the current entry between calls.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Shows in a pouch what kind of ammunition it holds.</summary>
public sealed class PouchAmmoVisualsController : Component
{
    internal List<WeaponTypeVisualRepresentation> ammoRepresentations = [];

    private WeaponTypeVisualRepresentation? currentAmmoVisuals;

    public void SetAmmoTypeVisuals(bool hasVisualRepresentation, WeaponTypes weaponType)
    {
        if (!hasVisualRepresentation)
        {
            DisableAmmoVisuals();
            return;
        }

        // A type without an entry makes Find return null, so no model is shown. The same type
        // again skips the search but is still switched on below, as DisableAmmoVisuals may have
        // hidden it.
        if (currentAmmoVisuals?.WeaponType != weaponType)
        {
            currentAmmoVisuals?.AmmoModel.SetActive(false);
            currentAmmoVisuals = ammoRepresentations.Find(entry => entry.WeaponType == weaponType);
        }

        currentAmmoVisuals?.AmmoModel.SetActive(true);
    }

    public void DisableAmmoVisuals() => ammoRepresentations.ForEach(static entry => entry.AmmoModel.SetActive(false));
}
