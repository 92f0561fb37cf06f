namespace Verdane.Protocol;

/// <summary>Whom the relay forwards a remote call to. It returns to its sender only if that has become the authority meanwhile.</summary>
public enum CallRoute : byte
{
    Everyone,
    Authority,
    Proxies,
    OnePlayer,
}
