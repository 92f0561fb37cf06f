namespace Verdane.Game.VrPlayer;

/// <summary>Has the forearms of the hands that a player sees come from the elbows of the body that others see.</summary>
[RunOrder(RunOrderAttribute.Late + 30)]
public sealed class ForearmAligner : Component
{
    /// <summary>Any longer, the arm of a hand that was knocked away would lie across the view.</summary>
    private const float FurthestStretch = 2;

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
        forearm.LocalScale = Vector3.One with { Z = Scalar.Clamp(way.Length() / forearmLength, 1, FurthestStretch) };
    }
}
