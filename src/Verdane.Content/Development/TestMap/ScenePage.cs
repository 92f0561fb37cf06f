using Verdane.Game.Development;

namespace Verdane.Content.Development;

/// <summary>The map's enemies, and on the test map its scripted walks.</summary>
internal static class ScenePage
{
    public static void Add(SceneDraft scene, DevPanel panel)
    {
        var tools = panel.Root.Add(new DevSceneTools());
        panel.Page("Scene", Icons.Map,
            Ui.Tools("Level of all enemies", Ui.Commands(
                Ui.Command("-5", () => tools.IncreaseEnemyLevel(-5)),
                Ui.Command("+5", () => tools.IncreaseEnemyLevel(5)))),
            scene.Name == SceneName.DevTest ? Paths(TestPaths.Add(scene.Child("Test paths"))) : null);
    }

    private static StackLayout Paths(TestPathPanelController walks) => Ui.Tools("Walk by itself, in a headset", Ui.Commands(
        [.. walks.playerPathTesters.Select((path, id) => Ui.Command(path.Name, () => walks.TestPlayerPath(id)))]));
}
