/*
 * Combines filters so that a room is kept only if each of them accepts it.
 */
using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>The filters that a room has to pass to be listed.</summary>
public sealed class SessionFilterManager
{
    private readonly List<ISessionFilter> filters = [];

    public void AddFilter(ISessionFilter filter)
    {
        if (!filters.Contains(filter))
            filters.Add(filter);
    }

    /// <summary>
    /// Matches the exact type; a filter of a derived type stays.
    /// </summary>
    public void RemoveFilter(Type filterType) => filters.RemoveAll(filter => filter.GetType() == filterType);

    /// <summary>
    /// Without filters the caller gets the very list it passed in.
    /// </summary>
    public IReadOnlyList<RoomListing> GetFilteredSessionList(IReadOnlyList<RoomListing> sessions) =>
        filters.Count == 0 ? sessions : [.. sessions.Where(
            session => filters.TrueForAll(filter => filter.DoesSessionMatchFilter(session)))];
}
