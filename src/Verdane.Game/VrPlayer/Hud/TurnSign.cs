namespace Verdane.Game.VrPlayer;

/// <summary>Shows a player whose way's goal is out of view to which side to turn.</summary>
public sealed class TurnSign : Component
{
    /// <summary>How far aside the goal has to be, in degrees, and how far once the player has begun to turn.</summary>
    private const float OutOfView = 42;
    private const float StillOutOfView = 30;

    /// <summary>Whoever stands on the spot need not turn to it.</summary>
    private const float Nearest = 1.5f;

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

    /// <summary>How far to the right the goal is, in degrees. A fight comes first.</summary>
    private static float FindTurn()
    {
        if (MapIndicationManager.Current?.RoadPathNavigationController?.Target is not { } goal || Camera.Main is not { } eyes
            || CloseQuarters.IsThreatened || PlayerIdentity.LocalPlayerInstance is not { IsAlive: true })
        {
            return 0;
        }

        var way = (goal.Position - eyes.Transform.Position).Flat;
        return way.Length() < Nearest ? 0 : Scalar.AngleBetween(eyes.Transform.Euler.Y, way.Yaw);
    }
}
