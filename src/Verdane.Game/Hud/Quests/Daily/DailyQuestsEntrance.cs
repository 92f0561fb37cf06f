namespace Verdane.Game.Hud;

/// <summary>Shows the button to the daily quests only once the character may take them.</summary>
public sealed class DailyQuestsEntrance : Component
{
    [Wired] internal SceneObject button;

    private CharacterSubscription? levelUps;

    protected override void OnCreate() => levelUps = new CharacterSubscription(Follow, save => save.OnLevelUpEvent -= ShowButton);

    protected override void OnDestroy() => levelUps?.Dispose();

    private void Follow(PlayerCharacterSave save)
    {
        save.OnLevelUpEvent += ShowButton;
        ShowButton();
    }

    private void ShowButton() => button.SetActive(PlayerSaveController.IsDailyQuestsAvailable());
}
