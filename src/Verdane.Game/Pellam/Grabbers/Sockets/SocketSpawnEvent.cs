namespace Verdane.Game.Pellam;

/// <summary>A socket has made something to hold.</summary>
public sealed class SocketSpawnEvent : WiredEvent<PLMSocket, SceneObject>;
