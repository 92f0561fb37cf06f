/*
 * Tests sockets, the holders that take a thing when a hand lets go of it nearby. HandBench
 * supplies the rig and its hands; AddHolster hangs a socket on that rig at Hip, with a filter for
 * the socket type Can. Most tests take a thing from the table, reach to Hip, open the hand and
 * look at who holds the thing. FiltersCombine needs no hand and asks the socket directly.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

public class SocketTests : HandBench
{
    private static readonly Vector3 OnTable = new(0.2f, TableHeight + 0.056f, 0.4f);
    private static readonly Vector3 Hip = new(-0.25f, 1.1f, 0.3f);

    [Theory]
    [InlineData(SocketHoldType.Kinematic)]
    [InlineData(SocketHoldType.RemoveRigidbody)]
    public void ASocketTakesWhatFitsScalesItAndGivesItBack(SocketHoldType holdType)
    {
        var socket = AddHolster(new PLMSocket { Size = 0.055f, HoldType = holdType, GrabTimeout = 1 });
        Right.SocketBag = Right.GrabBags[0].Object.Add(new PLMSocketBag());
        var events = new List<string>();
        // The holster's filter says Can and this says can, so the match must ignore case.
        var can = Place("Can", OnTable, part: new PLMStringSocketable { SocketType = "can" });
        can.Socketed.Add((_, _) => events.Add("in"));
        can.UnSocketed.Add((_, _) => events.Add("out"));
        Take(Right, can);
        Reach(Right, Hip, 0.6f);
        Assert.Equal(socket, can.SocketHoverer);
        Assert.Empty(events);

        Squeeze(Right, squeezes: false);
        Assert.Equal(can, socket.GrabbedTarget);
        Reach(Right, OnTable + Vector3.Up * 0.3f);
        AssertNear(socket.Transform.Position, can.Transform.Position);

        Rig.Transform.Position += Vector3.Right * 0.5f;
        Wait(0.2f);
        AssertNear(socket.Transform.Position, can.Transform.Position);
        Rig.Transform.Position = Vector3.Zero;
        Wait(0.5f);

        Reach(Right, Hip);
        Squeeze(Right);
        Assert.Equal(can, Right.GrabbedTarget);
        // Whatever scale the socket gave the can to fit it into 0.055 has to be undone when it is
        // taken out.
        Assert.Equal(Vector3.One, can.Transform.LocalScale);
        Assert.Equal(["in", "out"], events);

        // It has only just let go of it, and refuses it for a while.
        Squeeze(Right, squeezes: false);
        // 0.3 seconds is well inside the GrabTimeout of 1, so the can must fall past the socket
        // instead of being caught.
        Wait(0.3f);
        Assert.False(socket.IsGrabbing);
        Assert.InRange(can.Transform.Position.Y, 0, Hip.Y - 0.2f);
    }

    [Fact]
    public void ASocketRefusesWhatDoesNotFit()
    {
        var socket = AddHolster(new PLMSocket { Size = 0.1f });
        var book = Place("Book", OnTable, part: new PLMStringSocketable { SocketType = "Book" });
        Take(Right, book);
        Reach(Right, Hip, 0.6f);
        Squeeze(Right, squeezes: false);
        Wait(0.3f);
        Assert.False(socket.IsGrabbing);
        Assert.InRange(book.Transform.Position.Y, 0, Hip.Y - 0.2f);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(-1.5f, true)]
    [InlineData(1.5f, false)]
    public void OverTheShoulderASocketLeavesWhatIsThrownAhead(float pace, bool isMeant)
    {
        var socket = AddHolster(new PLMShoulderSocket());
        var can = Place("Can", OnTable, part: new PLMStringSocketable { SocketType = "can" });
        Take(Right, can);
        Reach(Right, Hip, 0.6f);
        for (var frame = 1; frame <= 8; frame++)
        {
            // Moves the hand by pace / 90 a frame, which is pace in metres a second; at 1.5 it
            // ends 1.5 x 8 / 90 = 0.13 ahead. Only that forward throw must be refused, while rest
            // and a backward movement are both accepted.
            Device(Right).Track(Hip + Vector3.Forward * (pace * frame / 90), Quaternion.Identity);
            Wait(1 / 90f);
        }

        Assert.Equal(isMeant, socket.CanHover(can));
    }

    [Theory]
    [InlineData(SocketCondition.AND, 0b11, true)]
    [InlineData(SocketCondition.AND, 0b01, false)]
    [InlineData(SocketCondition.OR, 0b01, true)]
    [InlineData(SocketCondition.OR, 0b100, false)]
    public void FiltersCombine(SocketCondition condition, int tags, bool isValid)
    {
        var names = new PLMSocketableTags();
        var owner = new SceneObject("Rack");
        owner.SetActive(false);
        // One filter asks for the lowest bit, the other for the next. Tags 0b01 therefore satisfy
        // only the first, which is enough for OR but not for AND, and 0b100 satisfies neither.
        foreach (var mask in new[] { 0b01, 0b10 })
            owner.Add(new PLMTagSocketFilter { Tags = new PLMSocketableTag { Tags = names, Mask = mask } });
        var socket = owner.Add(new PLMSocket { FilterCondition = condition });
        owner.SetActive(true);
        var thing = Place("Thing", OnTable, part: new PLMTagSocketable { Tags = new PLMSocketableTag { Tags = names, Mask = tags } });
        // Its mask would pass both filters, but it belongs to another PLMSocketableTags instance,
        // so it has to be refused in each case.
        var other = Place("Other", OnTable, part: new PLMTagSocketable { Tags = new PLMSocketableTag { Tags = new(), Mask = 0b11 } });
        Wait(0.1f);
        Assert.Equal(isValid, socket.IsValid(thing));
        Assert.False(socket.IsValid(other));
    }

    private PLMSocket AddHolster(PLMSocket socket)
    {
        var owner = Rig.Child("Holster").At(Hip);
        // The holster stays inactive until collider, filter and socket are all on it, so that none
        // of them starts without the others.
        owner.SetActive(false);
        owner.Add(new SphereCollider { Radius = 0.12f, IsTrigger = true });
        owner.Add(new PLMStringSocketFilter { SocketType = "Can" });
        owner.Add(socket);
        owner.SetActive(true);
        Wait(0.1f);
        return socket;
    }
}
