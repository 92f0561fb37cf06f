namespace Verdane.Game.Player;

/// <summary>Has friends who arrive at the same place stand side by side.</summary>
public static class Elbowroom
{
    private const float Width = 1.2f;
    private const float GoldenAngle = 137.5f;
    private const float Slack = 0.3f;

    /// <summary>
    /// Each player of a room has a place of their own about any point, so that several can arrive at once. The first of them gets the
    /// point itself.
    /// </summary>
    public static Vector3 At(Vector3 point, PlayerController player) => Place(point, Rank(player));

    /// <summary>
    /// Each player of a room has a place of their own about a point where somebody stands already, so that nobody gets the point itself.
    /// </summary>
    public static Vector3 Beside(Vector3 point, PlayerController player) => Place(point, Rank(player) + 1);

    public static bool IsShort(PlayerController player)
    {
        var position = player.MovementTransformRoot.Position;
        foreach (var other in NetworkPool.Instance.PlayerControllers)
        {
            if (other != player && Vector3.DistanceSquared(other.MovementTransformRoot.Position, position) < Width * Width / 4)
                return true;
        }

        return false;
    }

    private static int Rank(PlayerController player)
    {
        var rank = 0;
        foreach (var other in player.Runner.Players)
            rank += other.Number < player.Authority.Number ? 1 : 0;
        return rank;
    }

    private static Vector3 Place(Vector3 point, int place)
    {
        var aside = Quaternion.FromYaw(place * GoldenAngle) * Vector3.Forward * (Width * MathF.Sqrt(place));
        return place > 0 && WalkWorld.TryNearest(point + aside, Slack, out var free) ? free : point;
    }
}
