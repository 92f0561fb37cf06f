/*
 * Stands in for a headset so that XR code can run without one. Start connects the head and both
 * hands to Inputs and gives them a first pose, which stays because Poll does nothing.
 */
namespace Verdane.Engine.Tests;

/// <summary>A headset and two controllers that lie still until a test moves them.</summary>
internal sealed class TestHeadset(string name = "Open XR Loader", string maker = "oculus") : IXrRuntime
{
    public string Name => name;

    public float RefreshRate => 90;

    public (XrHand Hand, float Strength) LastVibration { get; private set; }

    public bool Start()
    {
        // Set before the hands are connected, so whatever reacts to a new device can already read
        // it.
        XrSession.LeftHand.Manufacturer = XrSession.RightHand.Manufacturer = maker;
        Inputs.Connect(XrSession.Head);
        Inputs.Connect(XrSession.LeftHand);
        Inputs.Connect(XrSession.RightHand);
        XrSession.Head.Track(new Vector3(0, 1.7f, 0), Quaternion.Identity);
        XrSession.LeftHand.Track(new Vector3(-0.2f, 1.3f, 0.4f), Quaternion.Identity);
        XrSession.RightHand.Track(new Vector3(0.2f, 1.3f, 0.4f), Quaternion.Identity);
        return true;
    }

    public void Poll()
    {
    }

    public bool Recenter() => true;

    public bool SetOrigin(XrOrigin origin) => true;

    /// <summary>
    /// Keeps only the latest call and leaves out its length.
    /// </summary>
    public void Vibrate(XrHand hand, float strength, float seconds) => LastVibration = (hand, strength);

    public void Stop()
    {
    }
}
