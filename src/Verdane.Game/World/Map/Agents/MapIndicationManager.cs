namespace Verdane.Game.World;

/// <summary>Hands whatever should be marked to the full map, the mini-map, the destination indicators and the road navigation.</summary>
public sealed class MapIndicationManager : SceneSingleton<MapIndicationManager>
{
    private readonly Dictionary<MapAgent.ShowOn, IIndicatorController> controllers = [];
    private readonly Dictionary<Transform, MapAgent.ShowOn> registered = [];

    public RoadPathNavigationController? RoadPathNavigationController =>
        controllers.GetValueOrDefault(MapAgent.ShowOn.RoadPathNavigation) as RoadPathNavigationController;

    /// <summary>A controller that comes late is told of all that is registered by then.</summary>
    public void SetupController(IIndicatorController controller, MapAgent.ShowOn type)
    {
        controllers[type] = controller;
        foreach (var (obj, flags) in registered)
        {
            if (flags.HasFlag(type))
                controller.AddIndicator(obj);
        }
    }

    public void AddObjToMap(Transform obj, MapAgent.ShowOn flags)
    {
        RemoveObjFromMap(obj);
        registered[obj] = flags;
        foreach (var (type, controller) in controllers)
        {
            if (flags.HasFlag(type))
                controller.AddIndicator(obj);
        }
    }

    public void RemoveObjFromMap(Transform? obj)
    {
        if (obj is null || !registered.Remove(obj))
            return;
        foreach (var controller in controllers.Values)
            controller.RemoveIndicator(obj);
    }
}
