namespace Verdane.Protocol;

/// <summary>The first byte of each message from the relay to a game, with the fields that follow it.</summary>
public enum FromRelay : byte
{
    /// <summary>Count, then each <see cref="RoomListing"/>.</summary>
    RoomList = 1,

    /// <summary>A <see cref="Welcome"/>. The room's objects came before it.</summary>
    Welcome,

    /// <summary>Player.</summary>
    PlayerJoined,

    /// <summary>Player. What became of the player's objects came before it.</summary>
    PlayerLeft,

    /// <summary>Player.</summary>
    MasterChanged,

    /// <summary>All of the room's <see cref="RoomProperties"/>.</summary>
    Properties,

    /// <summary>The room's tick.</summary>
    Clock,

    /// <summary>An <see cref="ObjectRecord"/> that is new, or over which the recipient has just lost authority.</summary>
    Object,

    /// <summary>Object id, and its new authority and term.</summary>
    Authority,

    /// <summary>Object id.</summary>
    Despawned,

    /// <summary>A block of <see cref="StateChanges"/> that hold what to add to each word.</summary>
    State,

    /// <summary>Sender, object id, payload block.</summary>
    Call,

    /// <summary>Nothing. All that the recipient had sent when it asked for this has been dealt with, and what came of it was sent before.</summary>
    Receipt,

    /// <summary>Speaker, sequence number, block of one encoded frame. Sent unreliably.</summary>
    Voice,

    /// <summary>How many more bytes the recipient may send to its room, in four bytes. It is a packet of its own, and waits for no other.</summary>
    Credit,

    ChatSignedIn,

    /// <summary>Channel, whether it was joined. Its history follows as lines.</summary>
    ChatSubscribed,

    /// <summary>Channel, sender, text.</summary>
    ChatLine,

    /// <summary>Sender, recipient, text.</summary>
    ChatPrivate,
}
