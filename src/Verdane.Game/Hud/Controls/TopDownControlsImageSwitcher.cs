namespace Verdane.Game.Hud;

/// <summary>Gives the picture of the key or button for an action on the controller in use.</summary>
public sealed class TopDownControlsImageSwitcher : ControlsImageSwitcher
{
    internal List<InputContextSprite> inputSprites = [];

    public override Sprite? GetCaption(ButtonContext context)
    {
        if (inputSprites.Find(entry => entry.Context == context) is { } found)
            return found.InputSprites.Find(entry => entry.Controller == DeviceDetector.CurrentController)?.Sprite;

        Log.Error($"No {nameof(InputContextSprite)} found for {context}", this);
        return null;
    }

    public sealed record InputContextSprite(ButtonContext Context, List<InputControllerSprite> InputSprites);

    public sealed record InputControllerSprite(ControllerType Controller, Sprite Sprite);
}
