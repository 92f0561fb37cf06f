namespace Verdane.Game.Items;

/// <summary>A gun's magazine and reload time. It hides for a weapon that has neither.</summary>
public sealed class WeaponFacts : Component
{
    [Wired] internal Label magazineText;
    [Wired] internal Label reloadText;

    public void Show(Item weapon)
    {
        var stats = weapon.WeaponData;
        Object.SetActive(stats is { HasAmmo: true, CustomAmmo: null });
        magazineText.Text = $"{stats.BulletsPerMag}";
        reloadText.Text = string.Create(LocalizationController.Numbers, $"{stats.reloadTime:0.#} s");
    }
}
