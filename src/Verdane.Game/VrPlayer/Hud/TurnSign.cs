namespace Verdane.Game.VrPlayer;

/// <summary>Shows a player whose way leads out of view to which side to turn.</summary>
public sealed class TurnSign : Component
{
    /// <summary>How far aside the way has to lead, in degrees, and how far once the player has begun to turn.</summary>
    private const float OutOfView = 42;
    private const float StillOutOfView = 30;

    [Wired] internal SceneObject left;
    [Wired] internal SceneObject right;

    protected override void OnLateFrame()
    {
        var aside = FindTurn();
        var least = left.IsActive || right.IsActive ? StillOutOfView : OutOfView;
        left.SetActive(aside < -least);
        right.SetActive(aside > least);
    }

    protected override void OnDisable()
    {
        left.SetActive(false);
        right.SetActive(false);
    }

    /// <summary>How far to the right the way leads, in degrees. Whoever is beset has other worries, but not who is only being followed.</summary>
    private static float FindTurn()
    {
        var navigation = MapIndicationManager.Current?.RoadPathNavigationController;
        if (navigation?.Heading is not { } goal || Camera.Main is not { } eyes
            || CloseQuarters.IsFighting || PlayerIdentity.LocalPlayerInstance is not { IsAlive: true })
        {
            return 0;
        }

        // Whoever stands on the spot need not turn to it.
        var way = (goal - eyes.Transform.Position).Flat;
        var isThere = way.Length() < navigation.Target?.Object.Get<RoadPathTargetData>()?.SpotRadius;
        return isThere ? 0 : Scalar.AngleBetween(eyes.Transform.Euler.Y, way.Yaw);
    }
}
