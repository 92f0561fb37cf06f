/*
 * The texts are filled in Setup alone, so a later change of name or levels shows only after
 * another Setup.
 */
namespace Verdane.Game.World;

/// <summary>The name of an area and the levels of its enemies.</summary>
public sealed class LocationMarker : MapMarker
{
    private const string LevelLocalizationKey = "Lvl";

    [Wired] internal Label locationNameText;
    internal Label? locationLevelText;

    public override void Setup(Transform obj)
    {
        if (obj.Object.Get<LocationNameAgentData>() is not { } location)
            return;

        locationNameText.Text = LocalizationController.Text(location.LocationNameLocalizationKey);
        // The name is already set here, so a marker without a level label still shows it.
        if (locationLevelText is null)
        {
            Log.Warning("Location marker doesn't have level text!", this);
            return;
        }

        var range = location.LocationLevelRange;
        // An empty range hides the label, which would otherwise show the prefix alone.
        locationLevelText.Object.SetActive(range.Length > 0);
        locationLevelText.Text = $"{LocalizationController.Text(LevelLocalizationKey)} {range}";
    }
}
