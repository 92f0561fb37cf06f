/*
 * Marks one slot of the weapon bar as chosen and clears the mark on the others, and hides or shows
 * the bar's parent as the component is switched on and off.
 */
namespace Verdane.Game.Items;

/// <summary>The bar of equipment slots that marks the chosen weapon.</summary>
public sealed class WeaponBarController : Component
{
    [Wired] internal SceneObject weaponBarsParent;
    internal bool disableWeaponBarsOnEnable = true;

    private List<EquipmentSlotButton> weaponButtons = [];

    public void InitializeWeaponBar(List<EquipmentSlotButton> buttons) => weaponButtons = buttons;

    /// <summary>
    /// An index outside the list gives null, which matches no button, so the whole bar loses its
    /// mark.
    /// </summary>
    public void SetCategoryActive(int index) => SetBarsColors(weaponButtons.ElementAtOrDefault(index));

    public void SetBarsColors(EquipmentSlotButton? chosen)
    {
        foreach (var button in weaponButtons)
            button.SetWeaponSelected(button == chosen);
    }

    protected override void OnStart() => Object.SetActive(!disableWeaponBarsOnEnable);

    protected override void OnEnable()
    {
        if (disableWeaponBarsOnEnable)
            weaponBarsParent.SetActive(false);
    }

    protected override void OnDisable() => weaponBarsParent.SetActive(true);
}
