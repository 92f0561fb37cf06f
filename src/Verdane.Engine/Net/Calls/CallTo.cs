namespace Verdane.Engine.Net;

/// <summary>Where a remote call runs.</summary>
public enum CallTo
{
    /// <summary>Every peer, the sender included.</summary>
    All,

    /// <summary>
    /// Every peer, the sender included, which hears its own call from the relay. So everybody hears such calls, and changes of authority
    /// between them, in the same order.
    /// </summary>
    AllInOrder,

    /// <summary>Every peer but the sender.</summary>
    Others,

    Authority,

    /// <summary>Every peer without authority.</summary>
    Proxies,

    /// <summary>The player given as the first argument.</summary>
    OnePlayer,
}
