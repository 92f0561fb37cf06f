/*
 * Shows the current season event every frame and lets a developer overwrite it from a drop-down
 * filled at start.
 */
namespace Verdane.Development;

/// <summary>Shows the season's event, and puts another in its place.</summary>
public sealed class DevSeasonEvents : Component
{
    [Wired] internal Label currentSeasonText;
    [Wired] internal DropDown seasonTypes;

    public void SetSeasonType()
    {
        // The cast needs enum values that run from 0 without gaps, in the order of the options.
        SeasonEventDetector.CurrentSeasonType = (SeasonEventType)seasonTypes.Index;
        DevReport.Say($"The season is {SeasonEventDetector.CurrentSeasonType}. The map dresses for it when it next loads.");
    }

    protected override void OnStart() => seasonTypes.SetOptions(Enum.GetNames<SeasonEventType>());

    protected override void OnFrame() => currentSeasonText.Text = $"Current season event:\n{SeasonEventDetector.CurrentSeasonType}";
}
