using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>An object of the room as the relay knows it, and its copy on this peer if there is one.</summary>
internal sealed class Replica(ObjectRecord record)
{
    /// <summary>Its words are the state last received or, with authority, last sent.</summary>
    public ObjectRecord Record { get; set; } = record;

    public NetObject? Instance { get; set; }

    /// <summary>False while a spawn is being prepared here, and until the master has loaded a scene object that is there already.</summary>
    public bool IsAnnounced { get; set; } = true;

    /// <summary>Despawned here, and waiting for the relay to agree.</summary>
    public bool IsDespawning { get; set; }

    public bool IsRequestingAuthority { get; set; }

    /// <summary>
    /// How often others have taken the object from this peer, or the relay has refused it, and with it whatever was still on its way.
    /// </summary>
    public int TimesTaken { get; set; }

    /// <summary>Authority came here before there was a copy: the last holder left while the scene was still loading, or the copy waiting.</summary>
    public bool IsInherited { get; set; }

    /// <summary>The copy waits to be spawned, or to hear what is new, as the one who is behind it has used up their share of the time.</summary>
    public bool IsWaiting { get; set; }

    /// <summary>What has to be spawned for this to have a copy, once that had to wait.</summary>
    public Replica? Root { get; set; }

    /// <summary>The copy has yet to hear who has authority.</summary>
    public bool HasNewAuthority { get; set; }

    /// <summary>Set on gaining authority: what was sent in an earlier term may or may not have been accepted.</summary>
    public bool MustSendAll { get; set; }
}
