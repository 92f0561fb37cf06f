namespace Verdane.Game.TopDown;

/// <summary>Connects the top-down HUD to the local player: its hands, its interactions and its death.</summary>
public sealed class TopDownHUDManager : HUDManager
{
    [Wired] internal MobileGUIManager gui;

    public override void SetInteractionType(bool enable, InteractionType interactionType) =>
        gui.SetInteractionType(enable, interactionType);

    public override void ShowDebuff(bool isShown)
    {
        if (isShown)
            gui.ShowDebuffEffect();
        else
            gui.HideDebuffEffect();
    }

    protected override void Follow(PlayerController player) => gui.SetToPlayer(player);
}
