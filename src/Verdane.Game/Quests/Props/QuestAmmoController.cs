namespace Verdane.Game.Quests;

/// <summary>Never lets the weapon that a step asks for run dry.</summary>
public sealed class QuestAmmoController : Component
{
    [Wired] internal StoryQuestStep storyQuestStep;
    [Wired] internal Item item;

    /// <summary>Polled, since the weapon may be bought, drawn or swapped at any time during the step.</summary>
    protected override void OnFrame()
    {
        if (!QuestsManager.Instance.IsQuestStepInProgress(storyQuestStep))
            return;

        var character = PlayerSaveController.CurrentPlayerSave;
        if (character.GetUseQuantityOfUsableItem(item.Id, item.Rarity) < 1 && PlayerSaveController.HasUsableItem(item.Id))
            character.AddUseQuantityToUsableItem(item.Id, item.Rarity, item.WeaponData.BulletsPerMag);
    }
}
