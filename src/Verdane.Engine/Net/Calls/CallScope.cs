namespace Verdane.Engine.Net;

/// <summary>Sets a component's call sender while a call runs, and restores that of the call around it.</summary>
public readonly ref struct CallScope
{
    private readonly NetComponent target;
    private readonly PlayerId outerSender;

    internal CallScope(NetComponent target, PlayerId sender)
    {
        this.target = target;
        outerSender = target.CallSender;
        target.CallSender = sender;
    }

    public void Dispose() => target.CallSender = outerSender;
}
