namespace Verdane.Game.UI;

/// <summary>The overview of what the character has equipped, whose icons the weapon stage draws.</summary>
public sealed class MainViewController : PanelControllerBase
{
    [Wired] internal EquippedStuffViewsController inventoryView;

    protected override void OnCreate()
    {
        inventoryView.RenderItemIconCall = MenuModelsController.Instance.Weapon.RenderItemIcon;
        inventoryView.Setup();
    }
}
