namespace Verdane.Game.VrPlayer;

/// <summary>Has the forearms of the hands that a player sees come from the elbows of the body that others see.</summary>
[RunOrder(RunOrderAttribute.Late + 30)]
public sealed class ForearmAligner : Component
{
    [Wired] internal Transform leftForearm;
    [Wired] internal Transform rightForearm;
    [Wired] internal Transform leftElbow;
    [Wired] internal Transform rightElbow;

    private Vector3 leftRest;
    private Vector3 rightRest;

    protected override void OnCreate() => (leftRest, rightRest) = (leftElbow.LocalPosition, rightElbow.LocalPosition);

    protected override void OnLateFrame()
    {
        Aim(leftForearm, leftElbow, leftRest);
        Aim(rightForearm, rightElbow, rightRest);
    }

    /// <summary>
    /// It bends at the wrist, however far, without twisting the skin there. When a hand is out of reach, the elbow has left the upper arm,
    /// and the forearm stretches to where that ends.
    /// </summary>
    private static void Aim(Transform forearm, Transform elbow, Vector3 rest)
    {
        var (hand, way) = (forearm.Parent!, forearm.Position - elbow.Parent!.ToWorldPoint(rest));
        if (way == Vector3.Zero)
            return;

        forearm.Rotation = Quaternion.Between(hand.Forward, way) * hand.Rotation;
        forearm.LocalScale = new Vector3(1, 1, MathF.Max(1, way.Length() / Vector3.Distance(forearm.Position, elbow.Position)));
    }
}
