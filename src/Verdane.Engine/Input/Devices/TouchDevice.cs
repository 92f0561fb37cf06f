/*
 * Queues finger reports as they come in and applies them to the list of fingers once a frame.
 * Land, Move, Lift and Lose only enqueue, so nothing they report shows in Fingers or DownCount
 * before the next Advance. Advance drops the fingers that left in the frame before, applies
 * reports in order until one must wait, and then drives the pointer controls from the oldest
 * finger.
 */
using System.Runtime.InteropServices;

namespace Verdane.Engine.Input;

/// <summary>A multi-touch screen. As a pointer it follows the oldest finger.</summary>
public sealed class TouchDevice : PointingDevice
{
    private readonly List<Finger> fingers = [];
    private readonly Queue<Finger> reports = new();
    private readonly InputControl press;

    public TouchDevice()
        : base("Touchscreen")
    {
        press = Add(ControlKind.Button, "press", "primaryTouch/press");
    }

    /// <summary>The fingers on the screen, oldest first, with those that left it in this frame.</summary>
    public ReadOnlySpan<Finger> Fingers => CollectionsMarshal.AsSpan(fingers);

    /// <summary>How many fingers are on the screen.</summary>
    public int DownCount { get; private set; }

    public void Land(int id, Vector2 position) => reports.Enqueue(new Finger(id, FingerStage.Landed, position));

    public void Move(int id, Vector2 position) => reports.Enqueue(new Finger(id, FingerStage.Moved, position));

    public void Lift(int id) => reports.Enqueue(new Finger(id, FingerStage.Lifted, default));

    public void Lose(int id) => reports.Enqueue(new Finger(id, FingerStage.Lost, default));

    public override void ReleaseAll()
    {
        // Takes in ids that are only queued so far, so that a finger whose landing still waits is
        // lost too. The array is needed because Lose adds to the queue being read.
        foreach (var id in fingers.Concat(reports).Select(finger => finger.Id).Distinct().ToArray())
            Lose(id);
    }

    internal override void Advance()
    {
        fingers.RemoveAll(static finger => !finger.IsDown);
        foreach (ref var finger in CollectionsMarshal.AsSpan(fingers))
            finger = finger with { Stage = FingerStage.Resting, Delta = Vector2.Zero };

        // A report that must wait holds back those behind it, which keeps them in order. Land,
        // Lift and Land of one id, queued together, take effect over three frames.
        while (reports.TryPeek(out var report) && TryApply(report))
            reports.Dequeue();

        DownCount = 0;
        foreach (var finger in fingers)
            DownCount += finger.IsDown ? 1 : 0;

        // A lifted finger stays listed for one frame, so press is written as up before the list
        // runs empty and the writes stop.
        if (fingers.Count > 0)
        {
            PositionControl.Write(fingers[0].Position);
            DeltaControl.Write(fingers[0].Delta);
            press.Write(DownCount > 0);
        }

        base.Advance();
    }

    /// <summary>False when the report must wait a frame, so that every landing and lifting is seen.</summary>
    private bool TryApply(Finger report)
    {
        foreach (ref var finger in CollectionsMarshal.AsSpan(fingers))
        {
            if (finger.Id != report.Id)
                continue;

            if (!finger.IsDown || finger.Stage == FingerStage.Landed)
                return false;

            // Moves within a frame add up: from x 10 to 13 and then 18, Delta is 3 + 5 = 8. A
            // finger that leaves keeps its last position, as its report carries none.
            finger = report.IsDown
                ? new Finger(finger.Id, FingerStage.Moved, report.Position, finger.Delta + report.Position - finger.Position)
                : finger with { Stage = report.Stage };
            return true;
        }

        if (report.Stage == FingerStage.Landed)
            fingers.Add(report);

        return true;
    }
}
