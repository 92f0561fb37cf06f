namespace Verdane.Game.UI;

/// <summary>A row for each player. Names need not be unique, so the rows go by player.</summary>
public sealed class PlayerPanelContainerController : PanelsContainerController<PlayerPanel, PlayerPanelData, PlayerId>
{
    /// <summary>For the rows made from now on.</summary>
    public void ChangePanelPrefab(Template newPrefab) => playerPanelPrefab = newPrefab;

    protected override PlayerId GetPanelIdentification(PlayerPanel panel) => panel.Player;

    protected override PlayerId GetDataToDisplayIdentification(PlayerPanelData data) => data.Player;

    protected override void SetPanelValues(PlayerPanel panel, PlayerPanelData data) => panel.SetPanelInfo(data);
}
