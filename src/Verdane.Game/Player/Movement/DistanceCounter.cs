namespace Verdane.Game.Player;

/// <summary>Measures how far the local player gets, however the running front-end moves them.</summary>
public sealed class DistanceCounter : Component
{
    /// <summary>Shorter, and swaying on the spot would count in a headset.</summary>
    private const float LeastStride = 1;

    /// <summary>Further than anybody teleports. A journey or a respawn is no walk.</summary>
    private const float LongestStride = 10;

    [Wired] internal Transform walker;

    private readonly Odometer odometer = new();
    private Vector3 last;

    protected override void OnEnable() => last = walker.Position;

    protected override void OnFrame()
    {
        var stride = (walker.Position - last).Flat.Length();
        if (stride < LeastStride)
            return;
        if (stride < LongestStride)
            odometer.Add(stride);
        last = walker.Position;
    }
}
