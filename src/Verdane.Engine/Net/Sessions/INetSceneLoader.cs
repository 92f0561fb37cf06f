namespace Verdane.Engine.Net;

/// <summary>The game's way into a room's scene and out of it.</summary>
public interface INetSceneLoader
{
    /// <summary>Loads the room's scene. The runner finds its networked objects by itself.</summary>
    IEnumerator<Wait> LoadScene(NetRunner runner, int scene);

    /// <summary>The room has ended and its objects are released. Not called when the application quits.</summary>
    void OnRoomEnded(NetRunner runner);
}
