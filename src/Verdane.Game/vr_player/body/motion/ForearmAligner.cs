namespace Verdane.Game.VrPlayer;

/// <summary>Has the forearms of the hands that a player sees come from the elbows of the body that others see.</summary>
[RunOrder(RunOrderAttribute.Late + 30)]
public sealed class ForearmAligner : Component
{
    /// <summary>In degrees. The elbow comes apart where that is not enough.</summary>
    private const float MostBend = 100;

    [Wired] internal Transform leftForearm;
    [Wired] internal Transform rightForearm;
    [Wired] internal Transform leftElbow;
    [Wired] internal Transform rightElbow;

    protected override void OnLateFrame()
    {
        Aim(leftForearm, leftElbow);
        Aim(rightForearm, rightElbow);
    }

    /// <summary>A forearm turns with its wrist, which bends only so far.</summary>
    private static void Aim(Transform forearm, Transform elbow)
    {
        var (hand, way) = (forearm.Parent!, forearm.Position - elbow.Position);
        if (way == Vector3.Zero)
            return;
        if (Vector3.Angle(hand.Forward, way) > MostBend)
            way = Quaternion.AroundAxis(Vector3.Cross(hand.Forward, way), MostBend) * hand.Forward;

        // It bends at the wrist without twisting the skin there.
        forearm.Rotation = Quaternion.Between(hand.Forward, way) * hand.Rotation;
    }
}
