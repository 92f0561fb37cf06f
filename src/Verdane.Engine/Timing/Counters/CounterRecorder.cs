namespace Verdane.Engine.Timing;

/// <summary>Notes a counter at the end of every frame while it runs. Once full it forgets the oldest.</summary>
public sealed class CounterRecorder(FrameCounter counter, int capacity) : IDisposable
{
    private readonly SampleRing samples = new(capacity);

    public FrameCounter Counter { get; } = counter;

    public bool IsFull => samples.IsFull;

    /// <summary>The last frame's value; 0 before the first.</summary>
    public long LastValue { get; private set; }

    public void Start() => CounterSystem.Current.Add(this);

    public void Stop() => CounterSystem.Current.Remove(this);

    public void Reset() => samples.Clear();

    /// <summary>The oldest first.</summary>
    public float[] ToArray() => samples.ToArray();

    public void Dispose() => Stop();

    internal void Sample()
    {
        LastValue = Counter.Read();
        samples.Add(LastValue);
    }
}
