namespace Verdane.Engine.Tests.Net;

/// <summary>An heir that adds to its base's state and calls, and overrides one call.</summary>
internal sealed partial class LockedCrate : Crate
{
    [Synced]
    public partial long Code { get; set; }

    public override void RPC_Knock(string words)
    {
        Events.Add("locked");
        base.RPC_Knock(words);
    }

    public void Rattle() => RPC_Rattle(0.0006f);

    [RemoteCall(CallFrom.Anyone, CallTo.Others)]
    private void RPC_Rattle(float force) => Events.Add(FormattableString.Invariant($"rattle {force} {Code}"));
}
