namespace Verdane.Engine.Xr;

/// <summary>Fills the devices of <see cref="XrSession"/>: a simulator, or a driver for a real headset.</summary>
public interface IXrRuntime
{
    string Name { get; }

    /// <summary>Frames a second, or 0 when the headset does not say.</summary>
    float RefreshRate { get; }

    /// <summary>Names the devices and connects those that are present. False when there is nothing to run on.</summary>
    bool Start();

    /// <summary>Writes the devices' poses and features, just before a frame reads them.</summary>
    void Poll();

    bool Recenter();

    bool SetOrigin(XrOrigin origin);

    void Vibrate(XrHand hand, float strength, float seconds);

    void Stop();
}
