namespace Verdane.Game.World;

/// <summary>Pins over registered objects in the player's own view of the world.</summary>
public sealed class DestinationIndicatorController : SceneSingleton<DestinationIndicatorController>, IIndicatorController
{
    /// <summary>Must have an entry for untagged objects, which also serves tags without one.</summary>
    internal List<TagToMarker> tagToMarker = [];

    /// <summary>Its object also holds the indicators.</summary>
    [Wired] internal IndicatorPlacer markerPlacer;

    private readonly Dictionary<string, Pooler> markersPools = [];
    private readonly Dictionary<Transform, (ICustomMarker Marker, Pooler Pool)> activeIndicators = [];
    private readonly HashSet<Component> hiders = [];

    private bool AreVisualsHidden => hiders.Count > 0;

    public void AddIndicator(Transform obj)
    {
        if (activeIndicators.TryGetValue(obj, out var shown))
        {
            shown.Marker.Setup(obj);
            return;
        }

        var pool = markersPools.GetValueOrDefault(obj.Object.Tag) ?? markersPools[SceneObject.NoTag];
        var marker = pool.GetFromPool().Require<ICustomMarker>();
        activeIndicators[obj] = (marker, pool);
        marker.Setup(obj);
        marker.ChangeVisually(!AreVisualsHidden);
    }

    public void RemoveIndicator(Transform obj)
    {
        if (activeIndicators.Remove(obj, out var shown))
            shown.Pool.ReturnToPool(shown.Marker.MarkerTransform.Object);
    }

    public bool IsActive() => activeIndicators.Count > 0;

    /// <summary>Hides the indicators for somebody, or no longer. They are seen again once nobody hides them any more.</summary>
    public void HideIndicatorButOnlyVisually(bool toHide, Component hider)
    {
        if (toHide ? hiders.Add(hider) : hiders.Remove(hider))
        {
            foreach (var (marker, _) in activeIndicators.Values)
                marker.ChangeVisually(!AreVisualsHidden);
        }
    }

    /// <summary>The indicator of the target, or of a direct child of it.</summary>
    public Transform? GetActiveIcon(Transform? attachedTarget)
    {
        foreach (var (target, shown) in activeIndicators)
        {
            if (attachedTarget is not null && (target == attachedTarget || target.Parent == attachedTarget))
                return shown.Marker.MarkerTransform;
        }

        return null;
    }

    /// <summary>Whether a mark on the screen would lie over an indicator.</summary>
    public bool CoversIcon(UiRect mark)
    {
        foreach (var (marker, _) in activeIndicators.Values)
        {
            var icon = marker.MarkerTransform.Object;
            if (icon.IsActive && UiRect.Of(icon).ScreenArea.Overlaps(mark.ScreenArea))
                return true;
        }

        return false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (tag, template, amount) in tagToMarker)
            markersPools[TagConverter.GetTag(tag)] = new Pooler(template, amount, markerPlacer.Object, startAmount: amount);
    }

    protected override void OnStart() => MapIndicationManager.Instance.SetupController(this, MapAgent.ShowOn.DestinationIndicator);

    protected override void OnLateFrame()
    {
        if (AreVisualsHidden)
            return;

        foreach (var (target, shown) in activeIndicators)
            markerPlacer.PlaceOnMap(target, shown.Marker.MarkerTransform, shown.Marker);
    }
}
