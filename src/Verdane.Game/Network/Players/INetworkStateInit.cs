namespace Verdane.Game.Network;

/// <summary>A part whose networked state starts from local data. The spawning peer calls it before the object spawns.</summary>
public interface INetworkStateInit
{
    void InitNetworkState();
}
