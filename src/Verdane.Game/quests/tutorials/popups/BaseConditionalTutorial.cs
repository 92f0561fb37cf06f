/*
 * Holds back popup tutorials until no NPC talks, no loading screen is up, no other tutorial is
 * shown and a change of local player has been seen while this component was enabled.
 */
namespace Verdane.Game.Quests;

/// <summary>Offers popup tutorials, one at a time and only when nothing else holds the player's attention.</summary>
public abstract class BaseConditionalTutorial : Component
{
    private bool isPlayerLoaded;

    /// <summary>
    /// Static, so one shown tutorial blocks those of the other components too, until
    /// OnTutorialClosed clears it.
    /// </summary>
    public static bool IsTutorialNowShown { get; protected set; }

    protected Wait WaitUntilTutorialCanBeShown => Wait.Until(CanTutorialBeShown);

    public static void OnTutorialClosed() => IsTutorialNowShown = false;

    protected override void OnEnable() => PlayerIdentity.OnLocalPlayerInstanceChange += OnLocalPlayerLoaded;

    protected override void OnDisable() => PlayerIdentity.OnLocalPlayerInstanceChange -= OnLocalPlayerLoaded;

    private void OnLocalPlayerLoaded() => isPlayerLoaded = true;

    private bool CanTutorialBeShown() =>
        !NPCTalkController.IsAnyNPCTalking && isPlayerLoaded && !IsTutorialNowShown && !LoadingScreenController.IsLoadingScreenEnabled;
}
