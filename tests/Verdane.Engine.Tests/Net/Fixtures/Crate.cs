/*
 * Serves the network tests as a component with synced values, collections and remote calls, and
 * writes a line into Events whenever something happens to it. Change callbacks, remote calls and
 * spawn hooks all write to that one list in the order they run, so a test can compare whole
 * sequences. Asked and Despawned let a test react at that moment. Tests match the text of the
 * lines, so a changed wording breaks them.
 */
namespace Verdane.Engine.Tests.Net;

/// <summary>A networked component with one of everything, which notes what happens to it.</summary>
internal partial class Crate : NetComponent
{
    public event Action? Asked;

    public event Action? Despawned;

    public List<string> Events { get; } = [];

    [Synced(OnChange = nameof(OnAmountChanged))]
    public partial int Amount { get; set; } = 7;

    /// <summary>
    /// Shares its callback with Label, and the note gives both values, so it shows what the other
    /// one was at that moment.
    /// </summary>
    [Synced(OnChange = nameof(OnLookChanged))]
    public partial bool IsOpen { get; set; }

    [Synced(Capacity = 4, OnChange = nameof(OnLookChanged))]
    public partial string Label { get; set; }

    [Synced(OnChange = nameof(OnWeightChanged), ProxiesOnly = true)]
    public partial float Weight { get; set; }

    [Synced(Accuracy = 0.5f)]
    public partial Vector3 Corner { get; set; }

    [Synced(Capacity = 3)]
    public partial NetList<int> Items { get; }

    [Synced(Capacity = 2)]
    public partial NetArray<Crate?> Neighbours { get; }

    [Synced]
    public partial NetTimer Refill { get; set; }

    /// <summary>
    /// The note starts with the words themselves, which lets a test find its knocks by their first
    /// character. It also records the amount at the time of the call.
    /// </summary>
    [RemoteCall(CallFrom.Anyone, CallTo.All)]
    public virtual void RPC_Knock(string words) => Events.Add($"{words} from {CallSender.Number} at {Amount}");

    [RemoteCall(CallFrom.Anyone, CallTo.All, IsEffect = true)]
    public void RPC_Spark() => Events.Add("spark");

    [RemoteCall(CallFrom.Anyone, CallTo.Others)]
    public void RPC_ToOthers() => Events.Add("others");

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    public void RPC_ToAuthority()
    {
        Events.Add("authority");
        // Raised after the note, so a handler that answers adds its own events behind it.
        Asked?.Invoke();
    }

    [RemoteCall(CallFrom.Anyone, CallTo.AllInOrder)]
    public void RPC_Claim() => Events.Add($"claimed by {CallSender.Number}");

    [RemoteCall(CallFrom.Authority, CallTo.Proxies)]
    public void RPC_ToProxies() => Events.Add("proxies");

    /// <summary>
    /// The ending "from here" appears only if the crate passed along arrives as this very object.
    /// </summary>
    [RemoteCall(CallFrom.Anyone, CallTo.OnePlayer)]
    public void RPC_Give(PlayerId player, Crate? from, short[] items, DayOfWeek day) =>
        Events.Add($"{string.Join('+', items)} on {day}{(from == this ? " from here" : "")}");

    public string Describe() => $"{NetObject.Id} {Authority} {Amount} {IsOpen} {Label} {Weight} {Corner} {string.Join(',', Items)}";

    public string[] TakeEvents()
    {
        // Copies the list before clearing it, as the caller would otherwise be left with nothing.
        // Each event is thus handed out once.
        string[] taken = [.. Events];
        Events.Clear();
        return taken;
    }

    protected override void OnSpawned() => Events.Add($"spawned with {Amount}");

    protected override void OnDespawned()
    {
        // Reads the amount while despawning, so the note proves which value was still there.
        Events.Add($"despawned with {Amount}");
        Despawned?.Invoke();
    }

    protected override void OnAuthorityChanged() => Events.Add($"now {Authority}");

    private void OnAmountChanged(int previous) => Events.Add($"{previous} to {Amount}");

    private void OnWeightChanged() => Events.Add("weight");

    private void OnLookChanged() => Events.Add($"look is {IsOpen} '{Label}'");
}
