/*
 * Listens to the static AmmoCounter event from start to destruction and gives each listed image
 * one of two colours; until the first event arrives, the images keep the colour they had.
 */
namespace Verdane.Game.TopDown;

/// <summary>Dims the attack controls while the held item is empty.</summary>
public sealed class MobileControlsColorsOnAmmoChange : Component
{
    internal Color activeColor = Color.White;
    internal Color unactiveColor = Color.Gray;
    internal List<Image> controlsImagesToChangeColorOnNoAmmo = [];

    protected override void OnStart() => AmmoCounter.OnAmmoStateChanged += Recolor;

    protected override void OnDestroy() => AmmoCounter.OnAmmoStateChanged -= Recolor;

    private void Recolor(bool hasAmmo)
    {
        foreach (var image in controlsImagesToChangeColorOnNoAmmo)
            image.Color = hasAmmo ? activeColor : unactiveColor;
    }
}
