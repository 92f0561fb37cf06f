/*
 * Waits for the damage reductor's block event and pops up a localized text at this object, but
 * only where the player is under local authority, so other players' blocks stay silent.
 */
namespace Verdane.Game.Hud;

/// <summary>Tells the local player when a hit was blocked.</summary>
public sealed class BlockEffect : Component
{
    [Wired] internal PlayerController playerController;
    [Wired] internal DamageReductor damageReductorPlayer;
    internal string blockLocalizationKey = "";
    internal Color textColor = Color.White;

    protected override void OnStart() => damageReductorPlayer.OnBlock += ShowPopup;

    private void ShowPopup()
    {
        if (playerController.HasAuthority)
            UnitInfoViewManager.Current?.ShowPopupUnitInfo(UnitInfoType.Damage, Transform, blockLocalizationKey, textColor);
    }
}
