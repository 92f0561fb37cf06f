/*
 * Rewrites a label every half second with the state of the room connection, or with a note that
 * there is no room.
 */
namespace Verdane.Development;

/// <summary>Shows how the connection to the room is doing.</summary>
public sealed class DevNetworkStats : Component
{
    private const float Interval = 0.5f;

    [Wired] internal Label text;

    protected override void OnEnable() => StartRoutine(Refresh());

    private IEnumerator<Wait> Refresh()
    {
        while (true)
        {
            // The runner is looked up each time, so joining or leaving shows at the next refresh.
            // Solo is tested first, so a solo runner reads Solo even if it is master too.
            text.Text = RelayNetworkConnection.Runner is { IsRunning: true } runner
                ? $"Round trip: {runner.RoundTrip.TotalMilliseconds:0} ms\nTick: {runner.Tick}\nPlayers: {runner.Players.Count}\n"
                    + $"{(runner.IsSolo ? "Solo" : runner.IsMaster ? "Master" : "Guest")} in {runner.RoomInfo?.Name}"
                : "No room";
            yield return Wait.Seconds(Interval);
        }
    }
}
