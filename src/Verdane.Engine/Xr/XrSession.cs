namespace Verdane.Engine.Xr;

/// <summary>The head and the two hands, and the runtime that fills them. Without one they are simply not connected.</summary>
public static class XrSession
{
    /// <summary>What <see cref="Start"/> will run; the program sets it before the game boots.</summary>
    public static IXrRuntime? Available { get; set; }

    /// <summary>The runtime that is running.</summary>
    public static IXrRuntime? Runtime { get; private set; }

    public static XrHead Head { get; private set; } = new();

    public static XrHand LeftHand { get; private set; } = new(isLeft: true);

    public static XrHand RightHand { get; private set; } = new(isLeft: false);

    /// <summary>True when a runtime is running afterwards.</summary>
    public static bool Start()
    {
        if (Runtime is null && Available is not null && Available.Start())
            Runtime = Available;

        return Runtime is not null;
    }

    public static void Stop()
    {
        Runtime?.Stop();
        Runtime = null;
        Inputs.Disconnect(Head);
        Inputs.Disconnect(LeftHand);
        Inputs.Disconnect(RightHand);
    }

    internal static void Reset()
    {
        Available = null;
        Runtime = null;
        Head = new XrHead();
        LeftHand = new XrHand(isLeft: true);
        RightHand = new XrHand(isLeft: false);
    }
}
