/*
 * Takes one hand through a whole pick-up of a can, from first touch to putting it back. Each stage
 * starts from where the last one left the hand and the can, so their order matters.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests;

public class HandTests : HandBench
{
    private static readonly Vector3 OnTable = new(0.2f, TableHeight + 0.056f, 0.4f);

    [Fact]
    public void AHandFeelsTakesLiftsAndPutsDown()
    {
        var can = Place("Can", OnTable);
        Wait(0.5f);
        Reach(Right, can.Transform.Position);
        Assert.Equal(can, Right.HoverTarget);
        Assert.Equal(0.1f, LastVibration, 0.001f);
        // The offset is taken before the squeeze, so the later comparison shows whether grabbing
        // or lifting shifted the can in the hand.
        var grip = Right.Transform.ToLocalPoint(can.Transform.Position);

        Squeeze(Right);
        Assert.Equal(can, Right.GrabbedTarget);

        Reach(Right, new Vector3(0.2f, 1.4f, 0.4f));
        Wait(0.5f);
        var still = can.Transform.Position;
        Wait(0.5f);
        AssertNear(still, can.Transform.Position, 0.0005f);
        AssertNear(grip, Right.Transform.ToLocalPoint(can.Transform.Position), 0.003f);

        Reach(Right, OnTable);
        Squeeze(Right, squeezes: false);
        Assert.Null(Right.GrabbedTarget);
        // Moving the hand away shows that the can stays on the table.
        Reach(Right, new Vector3(0.2f, 1.4f, 0.2f));
        Assert.InRange(can.Transform.Position.Y, TableHeight + 0.03f, TableHeight + 0.06f);
    }
}
