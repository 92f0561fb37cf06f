/*
 * Gives listeners the socket itself, as when ReleaseGrabbable raises UnSocketed.
 */
namespace Verdane.Game.Pellam;

public sealed class VRSocketEvent : WiredEvent<PLMSocket, PLMGrabbable>;
