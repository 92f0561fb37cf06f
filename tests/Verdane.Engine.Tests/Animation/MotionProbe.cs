/*
 * Records clip events in the order they arrive, so a test can compare the sequence as one string.
 */
namespace Verdane.Engine.Tests.Animation;

public sealed class MotionProbe : Component, IClipEventListener
{
    public List<ClipEvent> Heard { get; } = [];

    public Action? WhenHit { get; set; }

    public string Names => string.Join(' ', Heard.Select(heard => heard.Name));

    public void ListenTo(ClipEventTable events)
    {
        foreach (var name in new[] { "Start", "Step", "Hit", "End" })
            events.On(name, Heard.Add);

        // Reads WhenHit when the event fires, so a test may set it after ListenTo.
        events.On("Hit", () => WhenHit?.Invoke());
    }
}
