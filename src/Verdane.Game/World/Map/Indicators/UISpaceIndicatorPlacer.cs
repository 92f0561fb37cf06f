namespace Verdane.Game.World;

/// <summary>Indicators drawn on the screen over their targets.</summary>
public sealed class UISpaceIndicatorPlacer : IndicatorPlacer
{
    private const float FullView = 3;
    private const float AFewSteps = 4;

    /// <summary>How far in front of the camera a target must lie.</summary>
    internal float minScalarFOV = 0.2f;

    internal float minDistance;
    internal float maxDistance = float.PositiveInfinity;

    public override void PlaceOnMap(Transform target, Transform icon, ICustomMarker? marker)
    {
        var distance = Vector3.Distance(Viewer.Transform.Position, target.Position);
        var isVisible = Depth(target.Position) > minScalarFOV && distance > minDistance && distance < maxDistance;
        if (isVisible)
        {
            icon.Position = Viewer.ToScreen(target.Position) with { Z = 0 };
            isVisible = IsOnScreen(icon) && !IsAtHand(target.Position);
            if (isVisible)
                HUDManager.Current?.KeepInSight(UiRect.Of(icon.Object));
        }

        Show(marker, target, isVisible);
    }

    /// <summary>Whether the player is at a place. There, the target itself says what can be done, and no indicator should hide an enemy.</summary>
    private static bool IsAtHand(Vector3 place)
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } player)
            return false;

        var distance = Vector3.Distance(place, player.MovementTransformRoot.Position);
        return distance < FullView || (distance < AFewSteps && IsHeldByEnemies(place));
    }

    /// <summary>Whether enemies are so near a place that their levels are written where its indicator would be.</summary>
    private static bool IsHeldByEnemies(Vector3 place)
    {
        if (ZombieManager.Current is { } manager)
        {
            foreach (var enemy in manager.Enemies)
            {
                if (enemy.IsAlive && Vector3.Distance(enemy.Transform.Position, place) < AFewSteps)
                    return true;
            }
        }

        return false;
    }

    /// <summary>All that is left of an indicator beyond the edge would be a stray figure.</summary>
    private static bool IsOnScreen(Transform icon)
    {
        var middle = UiRect.Of(icon.Object).ToScreen(new Vector2(0.5f));
        return middle is { X: > 0, Y: > 0 } && middle.X < Display.Size.X && middle.Y < Display.Size.Y;
    }
}
