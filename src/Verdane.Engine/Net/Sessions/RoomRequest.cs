using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>The room to play in. One that exists already keeps its own size, scene, properties and password.</summary>
public sealed class RoomRequest
{
    public const int NoScene = -1;

    public required string Name { get; init; }

    /// <summary>A room for one player, with no socket.</summary>
    public bool IsSolo { get; init; }

    /// <summary>Empty for a public room.</summary>
    public string Password { get; init; } = "";

    public int MaxPlayers { get; init; } = 32;

    /// <summary>The game's own number for the scene that <see cref="SceneLoader"/> is to load.</summary>
    public int Scene { get; init; } = NoScene;

    public RoomProperties Properties { get; init; } = [];

    /// <summary>Without one, objects are instantiated and destroyed.</summary>
    public INetObjectPool? Pool { get; init; }

    /// <summary>Without one, the room plays in the scenes that are loaded.</summary>
    public INetSceneLoader? SceneLoader { get; init; }

    /// <summary>Tells this room's scenes from those of other runners in the same process.</summary>
    public Func<Scene, bool> OwnsScene { get; init; } = static _ => true;
}
