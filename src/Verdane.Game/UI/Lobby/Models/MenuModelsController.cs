namespace Verdane.Game.UI;

/// <summary>The two stages on which the menus show the character and the weapons.</summary>
public sealed class MenuModelsController : SceneSingleton<MenuModelsController>
{
    [Wired] internal MenuCharacterModelController characterModel;
    [Wired] internal MenuWeaponModelController weaponModel;

    public MenuCharacterModelController Character => characterModel;

    public MenuWeaponModelController Weapon => weaponModel;

    /// <summary>The first picture on each stage takes the longest, so it is taken while the scene is still hidden.</summary>
    protected override void OnStart()
    {
        TakePicture(characterModel.cameraForModels);
        TakePicture(weaponModel.cameraForModels);
    }

    private static void TakePicture(Camera camera)
    {
        if (camera.Target is { } picture)
            camera.DrawInto(picture);
    }
}
