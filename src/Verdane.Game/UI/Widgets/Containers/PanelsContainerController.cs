/*
 * Finds panels by key through two methods that subclasses supply, one reading the key from a panel
 * and the other from a record. DisplayPanel fills a found or new panel through SetPanelValues,
 * which must leave the panel reporting its record's key, or the next display would make a second
 * one. The list holds each panel made here until it is removed and destroyed.
 */
namespace Verdane.Game.UI;

/// <summary>A list of panels made from one template: showing a record updates the panel with its key, or makes one.</summary>
public abstract class PanelsContainerController<PanelComponent, DataToDisplayOnPanel, PanelIdentification> : Component
    where PanelComponent : Component
{
    [Wired] internal Template playerPanelPrefab;
    [Wired] internal SceneObject playerPlanelsContainer;
    [Wired] internal SceneObject window;

    private readonly List<PanelComponent> playerPanels = [];

    public IReadOnlyList<PanelComponent> Panels => playerPanels;

    public PanelComponent? GetPanel(PanelIdentification toFind) =>
        playerPanels.Find(panel => Equals(GetPanelIdentification(panel), toFind));

    public void DisplayPanel(DataToDisplayOnPanel playerPanelData)
    {
        if (GetPanel(GetDataToDisplayIdentification(playerPanelData)) is not { } panel)
        {
            panel = playerPanelPrefab.Instantiate(playerPlanelsContainer).Require<PanelComponent>();
            playerPanels.Add(panel);
        }

        SetPanelValues(panel, playerPanelData);
    }

    public void RemovePanel(PanelIdentification panelIdentification)
    {
        // A key without a panel is ignored.
        if (GetPanel(panelIdentification) is not { } panel)
            return;

        playerPanels.Remove(panel);
        panel.Object.Destroy();
    }

    public void DeleteAllPanels()
    {
        playerPanels.ForEach(panel => panel.Object.Destroy());
        playerPanels.Clear();
    }

    /// <summary>
    /// Only shows or hides the window; the panels stay in the list.
    /// </summary>
    public void ShowWindow(bool toEnable) => window.SetActive(toEnable);

    protected abstract PanelIdentification GetPanelIdentification(PanelComponent panel);

    protected abstract PanelIdentification GetDataToDisplayIdentification(DataToDisplayOnPanel data);

    protected abstract void SetPanelValues(PanelComponent panel, DataToDisplayOnPanel data);
}
