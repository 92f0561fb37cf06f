namespace Verdane.Game.Quests;

/// <summary>What an NPC does at a point of interest.</summary>
public sealed class NPCAction : Component, IActionContainer
{
    internal NPCPOIActions action;

    public int GetAction() => (int)action;
}
