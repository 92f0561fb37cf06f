namespace Verdane.Game.Player;

/// <summary>Has friends who arrive at the same place stand side by side.</summary>
public static class Elbowroom
{
    private const float Width = 1.2f;
    private const float GoldenAngle = 137.5f;
    private const float Slack = 0.3f;
    private const float StepRound = 10;
    private const float HalfRound = 180;

    /// <summary>From any nearer, friends would fill a player's view.</summary>
    private const float Closeness = 0.9f;

    /// <summary>
    /// Each player of a room has a place of their own about any point, so that several can arrive at once. The first of them gets the
    /// point itself.
    /// </summary>
    public static Vector3 At(Vector3 point, PlayerController player) => Place(point, Rank(player));

    /// <summary>
    /// Each player of a room has a place of their own about a point where somebody stands already, so that nobody gets the point itself.
    /// </summary>
    public static Vector3 Beside(Vector3 point, PlayerController player) => Place(point, Rank(player) + 1);

    public static bool IsShort(PlayerController player) => !IsFree(player.MovementTransformRoot.Position, player, Width / 2);

    /// <summary>Whether nobody but the player is within this distance of a place.</summary>
    public static bool IsFree(Vector3 place, PlayerController player, float distance)
    {
        foreach (var other in NetworkPool.Instance.PlayerControllers)
        {
            if (other != player && Vector3.DistanceSquared(other.MovementTransformRoot.Position, place) < distance * distance)
                return false;
        }

        return true;
    }

    /// <summary>
    /// Has a player who comes to rest where a friend is move round to the nearest free place beside them, with the middle as far ahead as before.
    /// </summary>
    public static void SettleRound(Vector3 middle, PlayerController player)
    {
        var root = player.MovementTransformRoot;
        if (IsFree(root.Position, player, Closeness))
            return;

        // Two who come at once go opposite ways.
        var step = Rank(player) % 2 == 0 ? StepRound : -StepRound;
        var offset = (root.Position - middle).Flat;
        for (var angle = step; MathF.Abs(angle) < HalfRound; angle = angle * step > 0 ? -angle : step - angle)
        {
            var turn = Quaternion.FromYaw(angle);
            if (!WalkWorld.TryNearest((middle + turn * offset) with { Y = root.Position.Y }, Slack, out var place) || !IsFree(place, player, Width))
                continue;
            player.MoveToPosition(place);
            player.RotateTo(turn * root.Rotation);
            return;
        }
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
