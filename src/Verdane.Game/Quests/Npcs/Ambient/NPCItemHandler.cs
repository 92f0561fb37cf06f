namespace Verdane.Game.Quests;

/// <summary>Puts the tools of an action in an NPC's hands.</summary>
public sealed class NPCItemHandler : Component
{
    internal List<(NPCPOIActions Action, SceneObject ActionItem)> itemToAction = [];

    public void SetAnimationItem(NPCPOIActions action)
    {
        foreach (var (_, item) in itemToAction)
            item.SetActive(itemToAction.Contains((action, item)));
    }
}
