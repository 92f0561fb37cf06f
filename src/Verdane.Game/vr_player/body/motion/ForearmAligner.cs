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

    private static void Aim(Transform forearm, Transform elbow)
    {
        var way = forearm.Position - elbow.Position;
        if (way != Vector3.Zero)
            forearm.Rotation = Quaternion.Look(way, elbow.Rotation * Vector3.UnitZ);
    }
}
