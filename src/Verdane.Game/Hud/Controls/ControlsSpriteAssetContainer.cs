namespace Verdane.Game.Hud;

/// <summary>Chooses, once, the pictures by which texts show the buttons of the controller in use.</summary>
public sealed class ControlsSpriteAssetContainer : Component
{
    [Wired] internal SpriteSheet defaultControllerButtons;
    internal List<ChinaSwitcherData<ControllerType, SpriteSheet?>> controllerIconsDependants = [];

    public static SpriteSheet? ActiveControllerButtons { get; set; }

    protected override void OnCreate() => Object.KeepAcrossScenes();

    protected override void OnStart()
    {
        var variants = controllerIconsDependants.Find(entry => entry.Component == DeviceDetector.CurrentController);
        ActiveControllerButtons = SpriteSheet.ForLanguage(variants) ?? defaultControllerButtons;
        ActiveControllerButtons.Install();
    }
}
