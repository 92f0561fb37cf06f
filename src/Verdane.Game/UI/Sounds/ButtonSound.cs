namespace Verdane.Game.UI;

/// <summary>Gives the button on its object a sound of a particular kind.</summary>
public sealed class ButtonSound : Component
{
    internal ButtonSoundController.ButtonType buttonType = ButtonSoundController.ButtonType.Normal;
    internal bool assingOnStart = true;

    public void PlayClickSound() => ButtonSoundController.Current?.PlayClickSound(buttonType);

    protected override void OnStart()
    {
        if (assingOnStart)
            Require<Button>().Feedback = PlayClickSound;
    }
}
