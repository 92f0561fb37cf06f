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
    public void CatchUp(int relayTick)
    {
        if (relayTick > Tick + ToleratedLag)
            Tick = relayTick;
    }
}
