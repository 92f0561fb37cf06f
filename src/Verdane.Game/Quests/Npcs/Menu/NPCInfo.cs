namespace Verdane.Game.Quests;

/// <summary>Who a person is: their name, their voice and their picture.</summary>
public sealed record NPCInfo(NPCName Name, NPCTalkController Talker, Sprite Icon)
{
    public string GetName() => LocalizationController.Text($"NPC_Name_{Name}");
}
