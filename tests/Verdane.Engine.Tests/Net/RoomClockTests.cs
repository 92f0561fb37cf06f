namespace Verdane.Engine.Tests.Net;

public class RoomClockTests
{
    [Theory]
    [InlineData(3f)]
    [InlineData(0.02f)]
    public void AClockThatFellBehindEndsTheFrameOnTheRelaysTick(float frameSeconds)
    {
        var (clock, relayTick) = (new RoomClock(), (int)(3 / NetRunner.TickSeconds));
        clock.CatchUp(relayTick, frameSeconds);
        clock.Advance(frameSeconds);
        while (clock.TryTick())
            Assert.True(clock.Tick <= relayTick + 1);

        Assert.True(clock.Tick >= relayTick - 1);
    }
}
