namespace Verdane.Game.Quests;

/// <summary>Offers popup tutorials, one at a time and only when nothing else holds the player's attention.</summary>
public abstract class BaseConditionalTutorial : Component
{
    public static bool IsTutorialNowShown { get; protected set; }

    protected Wait WaitUntilTutorialCanBeShown => Wait.Until(static () => !IsTutorialNowShown && CloseQuarters.MayInterrupt);

    public static void OnTutorialClosed() => IsTutorialNowShown = false;
}
