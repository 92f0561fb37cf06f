namespace Verdane.Engine.Net;

/// <summary>While it lives, an object's synced properties read as they were before the latest change.</summary>
public readonly ref struct PreviousStateScope
{
    private readonly NetState state;

    internal PreviousStateScope(NetState state)
    {
        this.state = state;
        state.ReadsPrevious = true;
    }

    public void Dispose() => state.ReadsPrevious = false;
}
