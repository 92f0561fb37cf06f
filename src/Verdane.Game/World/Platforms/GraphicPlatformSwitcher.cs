/*
 * Collects the changers below this object and runs each one, skipping other switchers and whatever
 * lies inside them.
 */
namespace Verdane.Game.World;

/// <summary>Prepares everything below it for one platform. What lies under another switcher is left to that one.</summary>
public class GraphicPlatformSwitcher : Component, IGraphicPlatformChanger
{
    public GraphicPlatform CurrentPlatform { get; set; }

    public virtual void ChangeGraphicPlatform(GraphicPlatform platform)
    {
        // Holds only the switchers met so far, so the search has to return a switcher before the
        // objects under it.
        var nested = new List<SceneObject>();
        foreach (var changer in Object.GetAllInChildren<IGraphicPlatformChanger>())
        {
            var owner = ((Component)changer).Object;
            if (changer is not GraphicPlatformSwitcher && !nested.Exists(owner.IsInside))
                Switch(changer, platform);
            else if (changer is GraphicPlatformSwitcher && changer != this)
                nested.Add(owner);
        }

        CurrentPlatform = platform;
    }

    private static void Switch(IGraphicPlatformChanger changer, GraphicPlatform platform)
    {
        // One changer that fails is logged and the rest still run, so CurrentPlatform is set even
        // then.
        try
        {
            changer.ChangeGraphicPlatform(platform);
        }
        catch (Exception failure)
        {
            Log.Error($"Failed ChangeGraphicPlatform on {changer}", changer);
            Log.Exception(failure, changer);
        }
    }
}
