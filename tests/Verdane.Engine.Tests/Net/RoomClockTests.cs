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

    [Fact]
    public void AFreezeIsCountedWithoutRunningItsTicks()
    {
        var (clock, run) = (new RoomClock(), 0);
        clock.Advance(600);
        while (clock.TryTick())
            run++;

        Assert.InRange(run, 1, 10);
        Assert.Equal(600 / NetRunner.TickSeconds, clock.Tick, tolerance: 1);
    }
}
