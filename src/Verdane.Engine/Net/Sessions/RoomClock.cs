namespace Verdane.Engine.Net;

/// <summary>Counts a room's ticks from the frames' unscaled time.</summary>
internal sealed class RoomClock
{
    private const int ToleratedLag = 5;

    private float secondsSinceTick;

    public int Tick { get; private set; }

    /// <summary>Adds the time of a frame. After a freeze most of its ticks only count: to run them all would freeze the game again.</summary>
    public void Advance(float seconds)
    {
        var skipped = (int)(MathF.Max(0, seconds - Time.LongestFrame) / NetRunner.TickSeconds);
        Tick += skipped;
        secondsSinceTick += seconds - skipped * NetRunner.TickSeconds;
    }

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
