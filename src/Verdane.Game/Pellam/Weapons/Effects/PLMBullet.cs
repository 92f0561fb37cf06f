namespace Verdane.Game.Pellam;

/// <summary>How a bullet was fired, and for how long it has been flying.</summary>
public sealed class PLMBullet : Component
{
    public PLMGunBase Gun { get; set; } = null!;

    /// <summary>Metres a second.</summary>
    public float Speed { get; set; }

    public float TimeToLive { get; set; }

    public float Elapsed { get; private set; }

    /// <summary>Whether there is something at the end of its way.</summary>
    public bool Hit { get; set; }

    public void Reset() => (Elapsed, Hit) = (0, false);

    protected override void OnFrame() => Elapsed += Time.Delta;
}
