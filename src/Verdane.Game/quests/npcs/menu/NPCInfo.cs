/*
 * Holds an NPC's name, talker and icon, and looks up the displayed name under NPC_Name_ followed
 * by Name.
 */
namespace Verdane.Game.Quests;

public sealed record NPCInfo(NPCName Name, NPCTalkController Talker, Sprite Icon)
{
    public string GetName() => LocalizationController.Text($"NPC_Name_{Name}");
}
