using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>Decides whether the room list shows a room.</summary>
public interface ISessionFilter
{
    bool DoesSessionMatchFilter(RoomListing session);
}
