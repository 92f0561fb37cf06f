namespace Verdane.Protocol;

/// <summary>The first byte of each message from a game to the relay, with the fields that follow it.</summary>
public enum ToRelay : byte
{
    /// <summary>A <see cref="LobbyId"/>.</summary>
    JoinLobby = 1,

    /// <summary>A <see cref="JoinRequest"/>.</summary>
    JoinRoom,

    /// <summary>The <see cref="RoomProperties"/> to add or replace.</summary>
    SetProperties,

    /// <summary>An <see cref="ObjectRecord"/>. Nested objects come straight before their root.</summary>
    Spawn,

    /// <summary>Object id.</summary>
    Despawn,

    /// <summary>A block of <see cref="StateChanges"/> that hold the new words.</summary>
    State,

    /// <summary>Object id, and the term of authority that the sender wants to end.</summary>
    RequestAuthority,

    /// <summary>Object id.</summary>
    ReleaseAuthority,

    /// <summary>Object id, <see cref="CallRoute"/>, target player, payload block.</summary>
    Call,

    /// <summary>Nothing. Asks for a <see cref="FromRelay.Receipt"/>.</summary>
    AskReceipt,

    /// <summary>Sequence number, block of one encoded frame. Sent unreliably.</summary>
    Voice,

    /// <summary>Region, user name, the token that holds the name.</summary>
    ChatSignIn,

    /// <summary>Channel, lines of history wanted, room ticket (empty for a public channel).</summary>
    ChatSubscribe,

    /// <summary>Channel.</summary>
    ChatUnsubscribe,

    /// <summary>Channel, text.</summary>
    ChatPublish,

    /// <summary>Recipient, text.</summary>
    ChatPrivate,
}
