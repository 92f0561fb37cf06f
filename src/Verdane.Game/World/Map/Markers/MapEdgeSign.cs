namespace Verdane.Game.World;

/// <summary>While its icon is out of the full map's view, a sign at the edge points there, and brings it into view when pressed.</summary>
public sealed class MapEdgeSign : Component
{
    [Wired] internal UiRect sign;
    [Wired] internal UiRect arrow;

    private MapController? map;

    /// <summary>From the middle of the map's window.</summary>
    private Vector2 Place => map!.Transform.ToLocalPoint(Transform.Position).XY;

    public void BringIntoView() => map!.MoveMap(-Place);

    protected override void OnLateFrame()
    {
        map ??= GetInParents<MapController>(includeInactive: true);
        if (map is null)
            return;

        var (place, reach) = (Place, map.Window.Size / 2);
        var isOut = MathF.Abs(place.X) > reach.X || MathF.Abs(place.Y) > reach.Y;
        sign.Object.SetActive(isOut);
        if (!isOut)
            return;

        // Along an oval, since the corners hold the map's controls.
        var rim = place / (place / (reach - sign.Size / 2)).Length();
        sign.Transform.Position = map.Transform.ToWorldPoint(new Vector3(rim, 0));
        arrow.Transform.LocalEuler = new Vector3(0, 0, Vector2.SignedAngle(Vector2.UnitY, place));
    }
}
