using System.Runtime.InteropServices;
using Jitter2;
using Jitter2.Dynamics;

namespace Verdane.Engine.Physics;

/// <summary>
/// Turns the solver's contacts into enter, stay and exit for each pair of colliders that someone listens to. The solver also holds
/// contacts that it only predicts, so a pair enters when it first pushes.
/// </summary>
internal sealed class ContactTracker
{
    // The two bits that the solver keeps for each point of a contact.
    private const int ValidOrSolved = 0x11;

    private readonly SolverWorld solver;
    private readonly List<(ArbiterKey Key, SolverShape First, SolverShape Second)> found = [];
    private readonly Dictionary<ArbiterKey, (SolverShape First, SolverShape Second)> watched = [];
    private readonly Dictionary<(ColliderEntry First, ColliderEntry Second), Meeting> meetings = [];
    private readonly List<(TouchReport Report, Contact Contact)> reports = [];

    public ContactTracker(SolverWorld solver)
    {
        this.solver = solver;
        solver.ContactFound += (key, first, second) => found.Add((key, first, second));
        solver.World.PostSubStep += NoteImpulses;
    }

    public void Report()
    {
        foreach (var pair in meetings.Keys)
        {
            ref var meeting = ref CollectionsMarshal.GetValueRefOrNullRef(meetings, pair);
            var isVoid = meeting.Departures != pair.First.Departures + pair.Second.Departures;
            if (!isVoid && meeting.Advance() is var hook and not Hooks.None)
                reports.Add((new TouchReport(hook, pair.First, pair.Second), meeting.Contact));
            if (isVoid || !meeting.IsHeld)
                meetings.Remove(pair);
            else
                meeting.BeginStep();
        }

        foreach (var (report, contact) in reports)
            report.Deliver(contact);
        reports.Clear();
    }

    /// <summary>The solver finds contacts in an order that differs from run to run.</summary>
    private void WatchFound()
    {
        found.Sort(static (a, b) => (a.Key.Key1, a.Key.Key2).CompareTo((b.Key.Key1, b.Key.Key2)));
        foreach (var (key, first, second) in found)
            Watch(key, first, second);
        found.Clear();
    }

    private void Watch(ArbiterKey key, SolverShape first, SolverShape second)
    {
        if (((TouchReport.HeardBy(first.Entry) | TouchReport.HeardBy(second.Entry)) & TouchReport.ContactHooks) != 0)
            watched[key] = (first, second);
        else
            watched.Remove(key);
    }

    private void NoteImpulses(TimeStep time)
    {
        WatchFound();
        foreach (var (key, pair) in watched)
        {
            if (!solver.World.GetArbiter(key.Key1, key.Key2, out var arbiter))
            {
                watched.Remove(key);
                continue;
            }

            ref var meeting = ref MeetingOf((pair.First.Entry, pair.Second.Entry), out var sign);
            meeting.Hold((pair.Second.ApproachVelocity - pair.First.ApproachVelocity) * sign);
            if (!arbiter.Body1.IsActive && !arbiter.Body2.IsActive)
                continue;

            ref var data = ref arbiter.Handle.Data;
            ReadOnlySpan<ContactData.Contact> points = [data.Contact0, data.Contact1, data.Contact2, data.Contact3];
            for (var slot = 0; slot < points.Length; slot++)
            {
                if ((data.UsageMask & (ValidOrSolved << slot)) != 0)
                    meeting.Add(PositionOf(points[slot], arbiter), (Vector3)points[slot].Normal * -sign, points[slot].Impulse);
            }
        }
    }

    /// <summary>Measured from the side that stays put if there is one, since a fast body has already been moved on.</summary>
    private static Vector3 PositionOf(in ContactData.Contact point, Arbiter arbiter) =>
        arbiter.Body1.MotionType == MotionType.Dynamic
            ? arbiter.Body2.Position + point.RelativePosition2
            : arbiter.Body1.Position + point.RelativePosition1;

    /// <summary>A mesh meets a body through many pieces, in either order. The sign is -1 when the meeting has them swapped.</summary>
    private ref Meeting MeetingOf((ColliderEntry First, ColliderEntry Second) pair, out float sign)
    {
        sign = meetings.ContainsKey((pair.Second, pair.First)) ? -1 : 1;
        var (first, second) = sign > 0 ? pair : (pair.Second, pair.First);
        ref var meeting = ref CollectionsMarshal.GetValueRefOrAddDefault(meetings, (first, second), out var exists);
        var departures = first.Departures + second.Departures;
        if (!exists || meeting.Departures != departures)
            meeting = new Meeting(first.Collider, second.Collider, departures);
        return ref meeting;
    }
}
