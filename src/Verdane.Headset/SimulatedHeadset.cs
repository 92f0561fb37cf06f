namespace Verdane.Headset;

/// <summary>
/// A headset and two controllers that are worn by a mouse and a keyboard. It looks at the game to know what the player means, but all it
/// changes is what its devices report, so nothing in the game can tell it from hardware.
/// </summary>
public sealed class SimulatedHeadset : IXrRuntime
{
    // After a hitch the arms carry on from where they were, rather than leap.
    private const float LongestFrame = 0.1f;

    private readonly KeyScheme keys;
    private readonly HeadsetView view;

    /// <summary>The player who acts, while they live.</summary>
    private PLMPlayerController? actor;

    public SimulatedHeadset()
    {
        Head = new SimulatedHead();
        Sight = new Sight(Head);
        Left = new SimulatedHand(Head, Sight, isLeft: true);
        Right = new SimulatedHand(Head, Sight, isLeft: false);
        (Left.Other, Right.Other) = (Right, Left);
        keys = new KeyScheme(this);
        view = new HeadsetView(this);
    }

    public string Name => "Open XR Loader";

    public float RefreshRate => 90;

    public SimulatedHead Head { get; }

    public SimulatedHand Left { get; }

    public SimulatedHand Right { get; }

    /// <summary>The hand that the player's settings say is the better one.</summary>
    public SimulatedHand Main => Right.IsMain ? Right : Left;

    public Sight Sight { get; }

    /// <summary>The hand on something that does not come along, and that the same keys and the mouse move.</summary>
    internal SimulatedHand? HandOnHandle => Right.IsOnHandle ? Right : Left.IsOnHandle ? Left : null;

    /// <inheritdoc cref="MovedGear.Latest"/>
    internal (int Count, string Name, int Key) Moved => keys.Moved.Latest;

    /// <inheritdoc cref="KeyScheme.HidesSigns"/>
    internal bool HidesSigns => keys.HidesSigns;

    public bool Start()
    {
        XrSession.Head.Name = "Simulated headset";
        XrSession.LeftHand.Name = XrSession.RightHand.Name = "Touch controller";
        foreach (var device in (ReadOnlySpan<XrDevice>)[XrSession.Head, XrSession.LeftHand, XrSession.RightHand])
        {
            device.Manufacturer = "oculus";
            Inputs.Connect(device);
        }

        (XrSession.LeftHand.Pace, XrSession.RightHand.Pace) = (Left.PaceOfFrame, Right.PaceOfFrame);
        SetWorn(true);
        return true;
    }

    /// <summary>Puts the headset on or lays it aside.</summary>
    public void SetWorn(bool isWorn) => XrSession.Head.Worn.Write(isWorn);

    public void Poll()
    {
        var elapsed = MathF.Min(Time.UnscaledDelta, LongestFrame);
        PlaySpace.Find();
        BreakOff();
        Sight.Update();
        keys.Read(elapsed);
        Head.Sighted = Left.Sighted ?? Right.Sighted;
        Head.Update(elapsed);
        Sight.Follow();
        Left.Update(elapsed);
        Right.Update(elapsed);
        view.Update();
    }

    public bool Recenter()
    {
        Head.Recenter();
        return true;
    }

    public bool SetOrigin(XrOrigin origin) => origin == XrOrigin.Floor;

    public void Vibrate(XrHand hand, float strength, float seconds) => (hand.IsLeft ? Left : Right).Fingers.Feel(strength, seconds);

    public void Stop() => Inputs.Mouse.IsCaptured = false;

    /// <summary>
    /// Nothing that the hands are at outlasts a life or a journey: what they held and reached for is gone, they would never get there, and
    /// fingers that stayed closed round it could not let go of what comes next.
    /// </summary>
    private void BreakOff()
    {
        var now = HUDManager.IsPlayerDead ? null : PlaySpace.Player;
        if (now == actor)
            return;
        actor = now;
        foreach (var hand in (ReadOnlySpan<SimulatedHand>)[Left, Right])
        {
            hand.Stop();
            hand.Fingers.Grip = 0;
        }
    }
}
