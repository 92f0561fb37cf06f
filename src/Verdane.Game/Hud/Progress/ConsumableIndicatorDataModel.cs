/*
 * Adds a picture, which may be null, to the progress; ConsumeIndicator casts to this type to read
 * it.
 */
namespace Verdane.Game.Hud;

public sealed class ConsumableIndicatorDataModel(float progress, Sprite? icon) : ProgressIndicatorDataModel(progress)
{
    public Sprite? Icon { get; } = icon;
}
