/*
 * Builds the shop variant of the outfit screen, places it as the only page of the tailor's window
 * and gives it that window as its base.
 */
namespace Verdane.Content.Screens;

/// <summary>The window of the merchant who sells clothes.</summary>
internal static class TailorStall
{
    public static void Add(SceneDraft scene)
    {
        var view = OutfitScreens.Build(OutfitsShopView.ViewType.Shop);
        view.baseWindow = StallWindow.Add(scene, InteractableWindowType.OutfitsShop, "Shop_Tailor", Icons.Shirt,
            new StallWindow.Page("Shop_Buy", Icons.Cart, view));
    }
}
