namespace Verdane.Development;

/// <summary>Lets a room be open without anything being played in it.</summary>
public sealed class DummySceneNetworkSceneController : Component, INetSceneLoader
{
    public IEnumerator<Wait> LoadScene(NetRunner runner, int scene)
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
    }

    public void OnRoomEnded(NetRunner runner) { }
}
