namespace Verdane.Game.TopDown;

/// <summary>Connects the top-down HUD to the local player: its hands, its interactions and its death.</summary>
public sealed class TopDownHUDManager : HUDManager
{
    [Wired] internal MobileGUIManager gui;

    public override void SetInteractionType(bool enable, InteractionType interactionType) =>
        gui.SetInteractionType(enable, interactionType);

    protected override void Follow(PlayerController player) => gui.SetToPlayer(player);
}
