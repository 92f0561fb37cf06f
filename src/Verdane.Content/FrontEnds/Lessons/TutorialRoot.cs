/*
 * Builds the root object of the tutorial and returns it, for lessons to be hung under. The root is
 * handed to the game mode's disabler as something for the RPG mode only.
 */
using static Verdane.Game.Quests.TutorialProgressionState;

namespace Verdane.Content.FrontEnds;

/// <summary>What every tutorial has, whoever is taught: daylight, and an end.</summary>
internal static class TutorialRoot
{
    public static SceneObject Add(SceneDraft scene)
    {
        var root = scene.Child("Tutorial");
        scene.Add(new GameModeObjectDisabler { rpgOnlyObjects = [root] });
        root.Add(new TutorialControllers());
        var daylight = root.Add(new TutorialDaylight { worldCycle = scene.Find<WorldCycle>() });
        // Only the daylight part is switched off by the pistol's part; the root and its other
        // parts stay as they are.
        root.Add(new TutorialPartEvent { tutorialState = EquipPistol }).activityToRun.Wire(() => daylight.Enabled = false);

        var finish = root.Add(new TutorialFinishedController { requiredQuestForTutorialFinished = HavenChapter.FirstPistol.Quest });
        finish.OnTutorialCompleted.Wire(() => TutorialProgress.Complete(EverythingCompleted));
        return root;
    }
}
