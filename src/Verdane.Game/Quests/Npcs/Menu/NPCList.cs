namespace Verdane.Game.Quests;

/// <summary>The speaking NPCs of the map.</summary>
public sealed class NPCList : SceneSingleton<NPCList>, IAutoFindSingleton
{
    internal List<NPCInfo> npcs = [];

    public NPCInfo? GetNpcData(NPCName name) => npcs.Find(npc => npc.Name == name);
}
