namespace Verdane.Game.Hud;

/// <summary>What the game tells the controls and gauges on the screen. A front-end without any leaves them out.</summary>
public interface IHudControls
{
    /// <summary>Hides them and lets none be pressed, or brings them back.</summary>
    void SetHUDActive(bool enable);

    void EnableAttackButtons(bool toEnable);

    void SetActionButtonsState(bool enable);

    /// <summary>Names the loot within reach.</summary>
    void RefreshLootPreviewText(string previewText);

    void EnableSecondaryUseButton(bool enable);

    void ChangeSecondUseButtonIcon(Sprite? icon, int ammount);

    void SetSecondaryInteractionCooldown(float cooldownTime, bool state);
}
