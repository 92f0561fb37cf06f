namespace Verdane.Game.World;

/// <summary>Shows its object on the maps while it is enabled. The object's tag chooses the icon.</summary>
public class MapAgent : Component
{
    internal ShowOn showtype = ShowOn.Map | ShowOn.MiniMap;

    private Routine? registration;

    [Flags]
    public enum ShowOn
    {
        Map = 1,
        MiniMap = 2,
        DestinationIndicator = 4,
        RoadPathNavigation = 8,
    }

    /// <summary>A change takes effect at the next registration.</summary>
    public ShowOn ShowType
    {
        get => showtype;
        set => showtype = value;
    }

    public void RemoveFromMap() => MapIndicationManager.Current?.RemoveObjFromMap(Transform);

    protected override void OnEnable() => Register();

    protected override void OnDisable()
    {
        if (Stage.ActiveScene.IsLoaded)
            RemoveFromMap();
    }

    protected void Register()
    {
        registration?.Stop();
        registration = StartRoutine(AddToMap());
    }

    /// <summary>Waits for the controllers that are made in the same frame.</summary>
    private IEnumerator<Wait> AddToMap()
    {
        yield return Wait.Frame;
        if (Enabled)
            MapIndicationManager.Current?.AddObjToMap(Transform, showtype);
    }
}
