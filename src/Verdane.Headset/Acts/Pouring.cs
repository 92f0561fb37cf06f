using System.Collections;

namespace Verdane.Headset;

/// <summary>Holds a can over what the player looks at, and tips it for as long as it is told to.</summary>
internal static class Pouring
{
    private const float Height = 0.1f;
    private const float Tilt = -115;

    public static FluidContainer? CanIn(SimulatedHand hand) => hand.Held?.Object.Get<FluidContainer>();

    public static IEnumerator Pour(SimulatedHand hand, FluidContainer can, Func<bool> goesOn)
    {
        if (hand.Grabber is not { } grabber)
            yield break;

        var grip = can.Transform.Pose.Inverted * grabber.Transform.Pose;
        var hole = can.Transform.ToLocalPoint(can.Hole.Position);
        var over = hand.Sight.Point + Vector3.Up * Height;
        Pose Tipped(float angle)
        {
            var turn = PlaySpace.ToWorld(hand.Head.Trunk).Rotation * Quaternion.FromEuler(0, 0, angle);
            return new Pose(over - turn * hole, turn) * grip;
        }

        if (!hand.Reaches(Tipped(0).Position))
        {
            hand.Refusal = Refusal.OutOfReach;
            yield break;
        }

        yield return hand.Reach(() => Tipped(0));
        yield return hand.Reach(() => Tipped(Tilt), within: 0.5f);
        while (goesOn())
            yield return null;
        yield return hand.Reach(() => Tipped(0), within: 0.4f);
    }
}
