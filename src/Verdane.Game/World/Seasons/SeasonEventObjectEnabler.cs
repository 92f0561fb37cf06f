/*
 * Switches the listed objects on or off once, in OnCreate, so a later change of season does not
 * reach them. An object listed under two seasons follows the later entry.
 */
namespace Verdane.Game.World;

/// <summary>Shows objects only in their season.</summary>
public sealed class SeasonEventObjectEnabler : Component
{
    internal List<SeasonalObjects> seasonalObjectsList = [];

    protected override void OnCreate()
    {
        foreach (var (season, objects) in seasonalObjectsList)
            objects.ForEach(seasonal => seasonal.SetActive(season == SeasonEventDetector.CurrentSeasonType));
    }

    public sealed record SeasonalObjects(SeasonEventType SeasonType, List<SceneObject> GameObjects);
}
