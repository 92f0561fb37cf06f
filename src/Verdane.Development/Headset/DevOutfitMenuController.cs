namespace Verdane.Development;

/// <summary>Has the clothes to choose from come up while the player stands in a place, and go when they leave it.</summary>
public sealed class DevOutfitMenuController : Component
{
    [Wired] internal LocalPlayerTriggerEvents place;

    protected override void OnCreate()
    {
        place.OnTriggerEnterEvent.Add(() =>
        {
            MainMenuManager.Instance.ShowMenu(true);
            MainMenuManager.Instance.ShowView(MenuViewType.OutfitsOverview);
        });
        place.OnTriggerExitEvent.Add(() => MainMenuManager.Instance.ShowMenu(false));
    }
}
