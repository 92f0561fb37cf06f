namespace Verdane.Game.Hud;

/// <summary>Knows the picture of each control in the front-end that is running.</summary>
public abstract class ControlsImageSwitcher : SceneSingleton<ControlsImageSwitcher>
{
    protected override bool DontDestroySingletonOnLoad => true;

    public abstract Sprite? GetCaption(ButtonContext context);
}
