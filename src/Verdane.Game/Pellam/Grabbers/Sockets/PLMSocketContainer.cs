/*
 * Sockets are asked in the order of the list, and a thing goes to the first that is empty and
 * whose IsValid accepts it.
 */
using System.Diagnostics.CodeAnalysis;

namespace Verdane.Game.Pellam;

/// <summary>Several sockets that take things as one.</summary>
public sealed class PLMSocketContainer : Component
{
    /// <summary>Whether it is made up of all sockets below it.</summary>
    public bool AutoPopulate { get; set; } = true;

    public List<PLMSocket> Sockets { get; private set; } = [];

    /// <summary>
    /// Filters are not asked, so a free socket here may still refuse a given thing.
    /// </summary>
    public bool HasAvailableSocket() => Sockets.Exists(static socket => !socket.IsGrabbing);

    public bool HasAvailableSocket(PLMGrabbable grabbable) => TryFindAvailableSocket(grabbable, out _);

    public bool TryFindAvailableSocket(PLMGrabbable grabbable, [NotNullWhen(true)] out PLMSocket? socket)
    {
        foreach (var candidate in Sockets)
        {
            if (candidate.IsGrabbing || !candidate.IsValid(grabbable))
                continue;
            socket = candidate;
            return true;
        }

        socket = null;
        return false;
    }

    /// <summary>
    /// Only the first match is tried, so a refusal by its TryGrab gives false without asking the
    /// sockets after it.
    /// </summary>
    public bool TryAddGrabbable(PLMGrabbable grabbable) =>
        TryFindAvailableSocket(grabbable, out var socket) && socket.TryGrab(grabbable, force: false, ignoreGrabSound: false);

    protected override void OnStart()
    {
        // Replaces the whole list once, so sockets added below later are not in it.
        if (AutoPopulate)
            Sockets = Object.GetAllInChildren<PLMSocket>();
    }
}
