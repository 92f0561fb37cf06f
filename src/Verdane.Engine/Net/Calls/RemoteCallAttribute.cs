namespace Verdane.Engine.Net;

/// <summary>
/// Makes calling an <c>RPC_</c> method of a <see cref="NetComponent"/> run it on the chosen peers: at once if this is one of them, and
/// on the others reliably and in order.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RemoteCallAttribute(CallFrom from, CallTo to) : Attribute
{
    public CallFrom From { get; } = from;

    public CallTo To { get; } = to;

    /// <summary>
    /// Set on what is only seen or heard, and makes no difference once it is over. Other peers miss it while this one has more to say than the
    /// relay takes.
    /// </summary>
    public bool IsEffect { get; set; }
}
