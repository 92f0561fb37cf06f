using System.Globalization;

namespace Verdane.Game.Hud;

/// <summary>How much is left of an item, as a filled picture and a percentage.</summary>
public sealed class InfoSliderController : Component
{
    [Wired] internal Image imageToFill;
    internal Label? percentText;

    public void AdjustData(float percent)
    {
        imageToFill.Fill = percent;
        percentText?.Text = (percent * 100).ToString("G7", CultureInfo.InvariantCulture) + "%";
    }
}
