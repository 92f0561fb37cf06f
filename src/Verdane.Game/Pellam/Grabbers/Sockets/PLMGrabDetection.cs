namespace Verdane.Game.Pellam;

/// <summary>Whether a hand takes a thing out of a socket by reaching for the thing or for the socket.</summary>
public enum PLMGrabDetection
{
    Grabbable = 0,
    Socket = 1,
}
