/*
 * Answers when a lesson's prompt may show. InPlay and While wrap live conditions into prompts, so
 * the game's state is read at each check and not when the lesson is built.
 */
using Prompt = Verdane.Game.Quests.TutorialPrompter.Prompt;

namespace Verdane.Content.FrontEnds;

/// <summary>When a lesson has something to say.</summary>
internal static class LessonMoments
{
    private static readonly QuestSite[] Dummies = [new(Places.Shore, AnchorKind.Dummy), new(Places.Camp, AnchorKind.Dummy)];

    /// <summary>
    /// The terms stop at the first that fails, so the menu is asked only once the game is ready and
    /// a living local player exists.
    /// </summary>
    public static bool IsPlaying =>
        GameManager.Instance.IsGameReady
        && PlayerIdentity.LocalPlayerInstance is { IsAlive: true }
        && !LoadingScreenController.IsLoadingScreenEnabled
        && !MainMenuManager.Instance.IsMenuShown
        && UiWindow.IsUIClosed();

    public static Vector3? PlayerPosition => PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot.Position;

    public static bool IsBesideDummy => Array.Exists(Dummies, static dummy => IsNear(dummy, 3));

    public static Prompt InPlay(Func<bool>? isDone = null, float seconds = float.PositiveInfinity) =>
        new(() => IsPlaying, isDone, seconds);

    public static Prompt While(Component shown, Func<bool>? isDone = null) => new(() => shown.IsLive, isDone);

    /// <summary>
    /// Without a local player this is false. The limit itself is outside: at exactly 3 metres from
    /// a dummy, IsBesideDummy fails.
    /// </summary>
    public static bool IsNear(QuestSite site, float metres) => PlayerPosition is { } at && Vector3.Distance(at, site.Position) < metres;
}
