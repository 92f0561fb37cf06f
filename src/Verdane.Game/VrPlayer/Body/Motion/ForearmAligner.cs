namespace Verdane.Game.VrPlayer;

/// <summary>Has the forearms of the hands that a player sees come from the elbows of the body that others see.</summary>
[RunOrder(RunOrderAttribute.Late + 30)]
public sealed class ForearmAligner : Component
{
    /// <summary>Any longer, the arm of a hand that was knocked away would lie across the view.</summary>
    private const float FurthestStretch = 2;

    /// <summary>Any nearer to the eyes, an arm is cut open by where their view begins, and lies across it as a spike.</summary>
    private const float NearestSeen = 0.2f;

    /// <summary>Its scale while it is not seen.</summary>
    private const float Hidden = 0.01f;

    [Wired] internal Transform leftForearm;
    [Wired] internal Transform rightForearm;
    [Wired] internal Transform leftElbow;
    [Wired] internal Transform rightElbow;
    internal float upperArmLength;
    internal float forearmLength;

    protected override void OnLateFrame()
    {
        Aim(leftForearm, leftElbow);
        Aim(rightForearm, rightElbow);
    }

    /// <summary>
    /// It bends at the wrist, however far, without twisting the skin there. After a hand that is out of reach it stretches, since the
    /// body's own arm ends where the upper arm does.
    /// </summary>
    private void Aim(Transform forearm, Transform elbow)
    {
        var (hand, shoulder) = (forearm.Parent!, elbow.Parent!.Position);
        var way = forearm.Position - shoulder - (elbow.Position - shoulder).LimitedTo(upperArmLength);
        if (way == Vector3.Zero)
            return;
        forearm.Rotation = Quaternion.Between(hand.Forward, way) * hand.Rotation;
        if (PassesEyes(forearm.Position, way))
            forearm.LocalScale = new Vector3(Hidden);
        else
            forearm.LocalScale = Vector3.One with { Z = Scalar.Clamp(way.Length() / forearmLength, 1, FurthestStretch) };
    }

    private static bool PassesEyes(Vector3 wrist, Vector3 fromElbow)
    {
        if (Camera.Main is not { Transform.Position: var eyes })
            return false;
        var share = Scalar.Clamp01(Vector3.Dot(wrist - eyes, fromElbow) / fromElbow.LengthSquared());
        return Vector3.DistanceSquared(wrist - fromElbow * share, eyes) < NearestSeen * NearestSeen;
    }
}
