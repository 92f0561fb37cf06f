namespace Verdane.Game.Quests;

/// <summary>One milestone of a side activity, claimed at an NPC.</summary>
public sealed class SideActivityQuest : Quest
{
    internal SideActivityType sideActivityType;

    /// <summary>Counts are never reset, so each milestone of a kind asks for more than the last.</summary>
    internal int targetCount;
    internal NPCName npc;
    internal Item? milestoneItem;
    internal VoiceLineDialogues? completionVoiceline;
    internal string descriptionLocKey = "";

    /// <summary>Its text is followed by the NPC's name.</summary>
    internal string returnTextLocKey = "";
    internal string rewardTextLocKey = "";
    internal string collectedTextLocKey = "";

    public SideActivityType Type => sideActivityType;
    public int TargetCount => targetCount;
    public NPCName Npc => npc;
    public Item? MilestoneItem => milestoneItem;
    public VoiceLineDialogues? CompletionVoiceline => completionVoiceline;
    public override string Description => LocalizationController.Text(descriptionLocKey, targetCount);
    public string ReturnText => LocalizationController.Text(returnTextLocKey);
    public string RewardText => LocalizationController.Text(rewardTextLocKey);
    public string CollectedText => LocalizationController.Text(collectedTextLocKey);
}
