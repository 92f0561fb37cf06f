using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>Keeps the rooms that have a free place.</summary>
public sealed class PlayerCountFilter : ISessionFilter
{
    public bool DoesSessionMatchFilter(RoomListing session) => session.PlayerCount < session.MaxPlayers;
}
