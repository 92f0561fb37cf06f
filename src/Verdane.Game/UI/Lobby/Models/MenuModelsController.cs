namespace Verdane.Game.UI;

/// <summary>The two stages on which the menus show the character and the weapons.</summary>
public sealed class MenuModelsController : SceneSingleton<MenuModelsController>
{
    [Wired] internal MenuCharacterModelController characterModel;
    [Wired] internal MenuWeaponModelController weaponModel;

    public MenuCharacterModelController Character => characterModel;

    public MenuWeaponModelController Weapon => weaponModel;
}
