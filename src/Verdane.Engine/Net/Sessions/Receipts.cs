using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>The changes of which the relay has yet to say that it has dealt with them, the oldest first.</summary>
internal sealed class Receipts(ActiveRoom room)
{
    private readonly List<Pending> pending = [];

    public void Ask(NetId changed, Action<bool> answer)
    {
        // Nothing may come between the change and the question, or an answer could be about what came later.
        room.Objects.SendChanges();
        room.Link!.Begin(ToRelay.AskReceipt);
        var replica = room.Objects.Find(changed.Value);
        pending.Add(new Pending(replica, replica?.TimesTaken ?? 0, room.Link.LatestParcel, answer));
    }

    public void TakeNext()
    {
        if (pending.Count == 0)
            throw new WireException("a receipt came for nothing");

        var oldest = pending[0];
        pending.RemoveAt(0);
        Callbacks.Run(oldest.Answer, oldest.IsStillMine, room.Runner);
    }

    /// <summary>Answers once the connection has ended. The relay deals with all that it has, though nobody is left to hear of it.</summary>
    public void GiveUp()
    {
        for (; pending.Count > 0; pending.RemoveAt(pending.Count - 1))
            Callbacks.Run(pending[^1].Answer, pending[^1].IsStillMine && room.Link!.Delivers(pending[^1].Parcel), room.Runner);
    }

    private readonly record struct Pending(Replica? Replica, int TimesTaken, Parcel Parcel, Action<bool> Answer)
    {
        public bool IsStillMine => Replica?.TimesTaken == TimesTaken;
    }
}
