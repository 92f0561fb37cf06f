namespace Verdane.Game.VrPlayer;

/// <summary>Shows the room's chat on the visor while it is only read, and where hands can press it while it is open.</summary>
public sealed class ChatBoard : Component
{
    [Wired] internal RelayChatUI chat;
    [Wired] internal SceneObject panel;
    [Wired] internal SceneObject board;

    /// <summary>What keeps it clear of the rest of the visor.</summary>
    [Wired] internal PanelClearance clearance;

    /// <summary>Nothing on the visor can be pressed.</summary>
    internal List<SceneObject> controls = [];

    private SceneObject? visor;

    protected override void OnCreate()
    {
        visor = panel.Parent;
        chat.OnOpenChanged += Place;
        Place(false);
    }

    private void Place(bool isOpened)
    {
        board.SetActive(isOpened);
        panel.SetParent(isOpened ? board : visor, keepWorldPose: false);
        clearance.Object.SetActive(!isOpened);
        controls.ForEach(control => control.SetActive(isOpened));

        // The finger that presses a button would also pull a trigger.
        if (PlayerIdentity.LocalPlayerInstance is { IsAlive: true } player)
            player.Inventory.HideWeapons(isOpened);
    }
}
