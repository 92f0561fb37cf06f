namespace Verdane.Protocol;

/// <summary>
/// Whom the relay forwards a remote call to. Except for <see cref="Everyone"/>, it returns to its sender only if that has become the
/// authority meanwhile.
/// </summary>
public enum CallRoute : byte
{
    Everyone,
    Others,
    Authority,
    Proxies,
    OnePlayer,
}
