namespace Verdane.Game.UI;

/// <summary>Puts the character's camera back when the outfit shop closes.</summary>
public sealed class CustomizationModelRotation : Component
{
    [Wired] internal OutfitsListController outfitsListController;

    protected override void OnCreate() => outfitsListController.OnActivityChanged += OnActivityChanged;

    private static void OnActivityChanged(bool isActive)
    {
        if (!isActive)
            MenuModelsController.Current?.Character.ResetModelsCameraMode();
    }
}
