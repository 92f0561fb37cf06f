namespace Verdane.Game.Hud;

/// <summary>Shows an icon for each wheel that can be opened.</summary>
public sealed class ItemWheelCategoryIcons : Component
{
    [Wired] internal ItemWheelLockController wheelLockController;
    internal List<IdToData<ItemWheelType, SceneObject>> icons = [];

    protected override void OnEnable() =>
        icons.ForEach(icon => icon.data.SetActive(wheelLockController.CanWheelBeEnabled(icon.identificator)));
}
