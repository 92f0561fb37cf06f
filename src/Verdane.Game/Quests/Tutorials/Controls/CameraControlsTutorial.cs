namespace Verdane.Game.Quests;

/// <summary>The lesson in looking around. While its hint shows, the player cannot walk away.</summary>
public sealed class CameraControlsTutorial : BaseControlsTutorial
{
    public void FreezeMovement(bool value) => PlayerIdentity.LocalPlayerInstance?.IsMovementLock = value;

    protected override void OnHintChanged(bool isShown) => FreezeMovement(isShown);
}
