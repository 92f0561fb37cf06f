namespace Verdane.Game.Hud;

/// <summary>The controls of a panel for choosing an errand's size and its reward.</summary>
public sealed class GenericQuestSetupPanelController : Component
{
    [Wired] internal SceneObject canvasRoot;
    [Wired] internal Slider amountSlider;
    [Wired] internal GenericQuestSetupPanelTextsSetter textsSetter;
    [Wired] internal DropDown typeDropdown;
}
