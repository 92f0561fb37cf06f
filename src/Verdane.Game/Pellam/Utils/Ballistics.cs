namespace Verdane.Game.Pellam;

public static class Ballistics
{
    /// <summary>
    /// The throw over a peak height that keeps an even pace along the ground, and the downward pull it needs. It takes a ground speed
    /// or the time of flight. False, with a pull that is not a number, when the target is straight above or below.
    /// </summary>
    public static bool SolveArcLateral(
        bool useSpeed, Vector3 start, float speedOrTime, Vector3 target, float maxHeight, out Vector3 velocity, out float gravity)
    {
        (velocity, gravity) = (Vector3.Zero, float.NaN);
        var lateral = (target - start).Flat;
        var distance = lateral.Length();
        if (distance == 0)
            return false;

        var time = useSpeed ? distance / speedOrTime : speedOrTime;
        velocity = lateral / time + Vector3.Up * (-(3 * start.Y - 4 * maxHeight + target.Y) / time);
        gravity = -4 * (start.Y - 2 * maxHeight + target.Y) / (time * time);
        return true;
    }
}
