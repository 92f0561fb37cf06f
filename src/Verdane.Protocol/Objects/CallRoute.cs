namespace Verdane.Protocol;

/// <summary>Whom the relay forwards a remote call to. A call never returns to its sender.</summary>
public enum CallRoute : byte
{
    Everyone,
    Authority,
    Proxies,
    OnePlayer,
}
