namespace Verdane.Engine.Net;

/// <summary>What stands behind a synced property of a single value.</summary>
public sealed class NetValue<T> : NetProperty
{
    /// <summary>Long enough for a state that comes two ticks late not to show as a stop.</summary>
    private const float GlideSeconds = 3 * NetRunner.TickSeconds;

    private readonly NetCodec<T> codec;
    private T glideStart = default!;
    private double glideStartTime = double.NegativeInfinity;

    internal NetValue(NetComponent component, string name, Range words, NetCodec<T> codec) : base(component, name, words) =>
        this.codec = codec;

    public T Value
    {
        get => codec.Read(Readable, Owner.Runner);
        set => codec.Write(Writable, value);
    }

    public T Previous => codec.Read(State.Previous.AsSpan(Words), Owner.Runner);

    public T Smoothed
    {
        get
        {
            var progress = (Time.PreciseUnscaledNow - glideStartTime) / GlideSeconds;
            return progress >= 1 || Owner.HasAuthority ? Value : codec.Blend(glideStart, Value, (float)progress);
        }
    }

    internal override void BeginGlide()
    {
        // States arrive at the start of a frame. Gliding from the previous frame's moment keeps this one from standing still.
        var elapsed = Time.PreciseUnscaledNow - Time.UnscaledDelta - glideStartTime;
        glideStart = elapsed >= GlideSeconds ? Value : codec.Blend(glideStart, Value, (float)(elapsed / GlideSeconds));
        glideStartTime = Time.PreciseUnscaledNow - Time.UnscaledDelta;
    }

    internal override void Settle() => glideStartTime = double.NegativeInfinity;
}
