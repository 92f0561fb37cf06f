namespace Verdane.Game.World;

/// <summary>The map on a touch screen: one finger pans, more fingers pinch, and a short tap places or removes a waypoint.</summary>
public sealed class MapTouchField : MapInputController, IPressTarget, IDragTarget, ITapTarget
{
    [Wired] internal UiRect thisRectangle;
    internal float touchSensityMinMove = 0.4f;
    internal float touchSensityMinPitch = 0.4f;
    internal float touchSensityPitch = 0.04f;
    internal float maxDistanceToClick = 20;

    private readonly Dictionary<int, Vector2> usedTouches = [];
    private Vector2 touchesPreviousCenter;
    private float touchesDistanceAverage;

    public void OnPress(UiPointer pointer)
    {
        usedTouches[pointer.Id] = pointer.Position;
        RecalculateData();
    }

    public void OnRelease(UiPointer pointer)
    {
        usedTouches.Remove(pointer.Id);
        RecalculateData();
    }

    public void OnDragStart(UiPointer pointer) => OnDragMove(pointer);

    public void OnDragMove(UiPointer pointer)
    {
        if (usedTouches.ContainsKey(pointer.Id))
            usedTouches[pointer.Id] = pointer.Position;
    }

    public void OnDragEnd(UiPointer pointer) => OnRelease(pointer);

    public void OnTap(UiPointer pointer)
    {
        if (Vector2.Distance(pointer.PressPosition, pointer.Position) < maxDistanceToClick)
            HandleMarkerInput(pointer, thisRectangle);
    }

    protected override void OnDisable()
    {
        usedTouches.Clear();
        RecalculateData();
    }

    protected override void OnFrame()
    {
        var (previousCenter, previousSpread) = (touchesPreviousCenter, touchesDistanceAverage);
        RecalculateData();
        if (Vector2.Distance(touchesPreviousCenter, previousCenter) > touchSensityMinMove)
            MoveMap(touchesPreviousCenter - previousCenter);

        if (MathF.Abs(touchesDistanceAverage - previousSpread) > touchSensityMinPitch)
            Zoom(touchSensityPitch * (touchesDistanceAverage - previousSpread));
    }

    /// <summary>Notes where the fingers are. It also runs when one comes or goes, so that this never makes the map jump.</summary>
    private void RecalculateData()
    {
        touchesPreviousCenter = CenterPoint();
        touchesDistanceAverage = DistanceBetweenTouches();
    }

    private Vector2 CenterPoint()
    {
        var sum = Vector2.Zero;
        foreach (var finger in usedTouches.Values)
            sum += finger;

        return sum / Math.Max(usedTouches.Count, 1);
    }

    /// <summary>The distance between two fingers; for more, their average distance from the centre.</summary>
    private float DistanceBetweenTouches()
    {
        var sum = 0f;
        foreach (var finger in usedTouches.Values)
            sum += Vector2.Distance(finger, touchesPreviousCenter);

        return usedTouches.Count > 2 ? sum / usedTouches.Count : sum;
    }
}
