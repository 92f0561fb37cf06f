namespace Verdane.Development;

/// <summary>Starts one of the map's scripted walks.</summary>
public sealed class TestPathPanelController : Component
{
    /// <summary>Asleep until they walk.</summary>
    internal List<SceneObject> playerPathTesters = [];

    public void TestPlayerPath(int id)
    {
        if (id < 0 || id >= playerPathTesters.Count)
        {
            Log.Error($"Player path tester with ID {id} doesn't exist.", this);
            return;
        }

        playerPathTesters[id].SetActive(true);
        DevReport.Say($"Walking the path {playerPathTesters[id].Name}.");
    }
}
