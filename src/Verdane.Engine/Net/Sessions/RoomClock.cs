namespace Verdane.Engine.Net;

/// <summary>Counts a room's ticks from the frames' unscaled time.</summary>
internal sealed class RoomClock
{
    private const int ToleratedLag = 5;

    private float secondsSinceTick;

    public int Tick { get; private set; }

    public void Advance(float seconds) => secondsSinceTick += seconds;

    /// <summary>Moves on by one tick if one is due.</summary>
    public bool TryTick()
    {
        if (secondsSinceTick < NetRunner.TickSeconds)
            return false;

        secondsSinceTick -= NetRunner.TickSeconds;
        Tick++;
        return true;
    }

    /// <summary>Skips the ticks lost to a hitch. It never goes back, which would revive expired timers.</summary>
    /// <param name="relayTick">The relay's tick now.</param>
    /// <param name="frameSeconds">This frame's time. It is still to be added, and counted twice would put the clock ahead.</param>
    public void CatchUp(int relayTick, float frameSeconds)
    {
        var tickBeforeFrame = relayTick - (int)(frameSeconds / NetRunner.TickSeconds);
        if (tickBeforeFrame > Tick + ToleratedLag)
            Tick = tickBeforeFrame;
    }
}
