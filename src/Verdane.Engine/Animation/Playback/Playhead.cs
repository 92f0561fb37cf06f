namespace Verdane.Engine.Animation;

/// <summary>One run through a state. A layer has several while it fades.</summary>
internal sealed class Playhead
{
    private const int MostLoopsInOneStep = 64;

    private bool isFresh;

    public MotionState State { get; private set; } = null!;

    public double Progress { get; private set; }

    /// <summary>Progress a second.</summary>
    public double Rate { get; private set; }

    public float Seconds { get; private set; }

    public float Weight { get; set; }

    public List<WeightedClip> Mix { get; } = new(8);

    /// <summary>The watchers who were told that the state was entered, and not yet that it was left.</summary>
    public List<StateWatcher> Watchers { get; } = new(4);

    public void Begin(MotionState state, double progress)
    {
        State = state;
        Progress = progress;
        isFresh = true;
    }

    /// <summary>Works out which clips play, and how fast, with the parameters as they are now.</summary>
    public void Refresh(MotionGraph graph, ParameterValues values)
    {
        Mix.Clear();
        State.Motion?.Mix(values, 1, Mix);
        Seconds = Mix.Count == 0 ? 1 : 0;
        for (var i = 0; i < Mix.Count; i++)
        {
            Mix[i] = Mix[i] with { Clip = graph.Resolve(Mix[i].Clip) };
            Seconds += Mix[i].Clip.Seconds * Mix[i].Weight;
        }

        Rate = State.SpeedWith(values) / Seconds;
    }

    /// <summary>Moves on, queueing the events passed, and gives the root motion on the way.</summary>
    public Vector4 MoveTo(double progress, float weight, Queue<ClipEvent> events)
    {
        progress = Math.Clamp(progress, Progress - MostLoopsInOneStep, Progress + MostLoopsInOneStep);
        var rootMotion = Vector4.Zero;
        for (var i = 0; i < Mix.Count; i++)
        {
            var (clip, share) = Mix[i];
            if (!clip.Root.IsStill)
                rootMotion += clip.RootMotion(Progress, progress) * share;

            if (clip.Events.Count > 0 && progress > Progress && weight > 0)
                QueueEvents(i, progress, weight * share, events);
        }

        isFresh &= progress == Progress;
        Progress = progress;
        return rootMotion * weight;
    }

    private void QueueEvents(int index, double until, float weight, Queue<ClipEvent> queue)
    {
        var clip = Mix[index].Clip;
        var firstPass = clip.Loops ? Math.Floor(Progress) : 0;
        var lastPass = clip.Loops ? Math.Floor(until) : 0;
        for (var pass = firstPass; pass <= lastPass; pass++)
        {
            for (var i = 0; i < clip.Events.Count; i++)
            {
                var clipEvent = clip.Events[i];
                var at = pass + clipEvent.Progress;
                if ((at > Progress || (isFresh && at == Progress)) && at <= until && SpeaksFor(index, clipEvent.Name))
                    queue.Enqueue(clipEvent with { Weight = weight });
            }
        }
    }

    /// <summary>Whether a clip may raise an event. Blended clips act out one deed, so of those that share an event only the heaviest does.</summary>
    private bool SpeaksFor(int index, string eventName)
    {
        for (var i = 0; i < Mix.Count; i++)
        {
            var outweighs = Mix[i].Weight > Mix[index].Weight || (Mix[i].Weight == Mix[index].Weight && i < index);
            if (outweighs && Mix[i].Clip.HasEvent(eventName))
                return false;
        }

        return true;
    }
}
