/*
 * Reads a room's published properties as RoomSettings and keeps the room if its password entry is
 * empty or missing.
 */
using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>Keeps the public rooms.</summary>
public sealed class PrivateServersFilter : ISessionFilter
{
    public bool DoesSessionMatchFilter(RoomListing session) => !new RoomSettings(session.Properties).IsPrivate;
}
