namespace Verdane.Game.VrPlayer;

/// <summary>Has the forearms of the hands that a player sees come from the elbows of the body that others see.</summary>
[RunOrder(RunOrderAttribute.Late + 30)]
public sealed class ForearmAligner : Component
{
    [Wired] internal Transform leftForearm;
    [Wired] internal Transform rightForearm;
    [Wired] internal Transform leftElbow;
    [Wired] internal Transform rightElbow;

    protected override void OnLateFrame()
    {
        Aim(leftForearm, leftElbow);
        Aim(rightForearm, rightElbow);
    }

    /// <summary>It bends at the wrist, however far, without twisting the skin there.</summary>
    private static void Aim(Transform forearm, Transform elbow)
    {
        var (hand, way) = (forearm.Parent!, forearm.Position - elbow.Position);
        if (way != Vector3.Zero)
            forearm.Rotation = Quaternion.Between(hand.Forward, way) * hand.Rotation;
    }
}
