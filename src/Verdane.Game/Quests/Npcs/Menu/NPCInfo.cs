namespace Verdane.Game.Quests;

/// <summary>Who a person is: their name, their voice and their picture.</summary>
public sealed record NPCInfo(NPCName Name, NPCTalkController Talker, Sprite Icon)
{
    public static string NameOf(NPCName npc) => LocalizationController.Text($"NPC_Name_{npc}");

    public string GetName() => NameOf(Name);
}
