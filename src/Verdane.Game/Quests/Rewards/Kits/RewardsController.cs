/*
 * Follows the current character through a subscription, which is created on start and disposed on
 * destroy. When a character arrives, its level-ups are hooked and, if it has had no kit yet, a
 * routine waits for the backpack and gives one. Leaving undoes both.
 */
namespace Verdane.Game.Quests;

/// <summary>Gives a new character its starting kit, and every character its level-up rewards, in the menu as on the map.</summary>
public sealed class RewardsController : Component
{
    internal MultipleRewardGiver? levelUpRewards;
    internal List<EnumToData<CharacterSaveType, MultipleRewardGiver>> startingItems = [];
    internal List<Reward> excludedRewardsWhenNoVoiceChat = [];

    private CharacterSubscription? character;

    public void GiveLevelUpRewards() => TryGiveRewards(levelUpRewards);

    /// <summary>
    /// Rewards on the exclusion list are held back where the application has no voice chat.
    /// </summary>
    public void TryGiveRewards(MultipleRewardGiver? rewards) =>
        rewards?.GiveRewards(GlobalSettings.applicationSettings.HasVoiceChat ? null : excludedRewardsWhenNoVoiceChat);

    protected override void OnStart() => character = new CharacterSubscription(OnCharacterChange, Leave);

    protected override void OnDestroy() => character?.Dispose();

    private void OnCharacterChange(PlayerCharacterSave save)
    {
        save.OnLevelUpEvent += GiveLevelUpRewards;
        if (!save.RecivedStartingItems)
            StartRoutine(GiveStartingItems(save));
    }

    private void Leave(PlayerCharacterSave save)
    {
        // A kit still waiting for the backpack must not go to the next character, since rewards
        // are paid to whoever is current.
        StopRoutines();
        save.OnLevelUpEvent -= GiveLevelUpRewards;
    }

    private IEnumerator<Wait> GiveStartingItems(PlayerCharacterSave newcomer)
    {
        while (!BackpackController.IsBackpackLoaded)
            yield return Wait.Frame;

        TryGiveRewards(startingItems.Find(kit => kit.Platform == newcomer.SaveType)?.Data);
        // Set only after giving, so a routine stopped while waiting leaves the character still due
        // its kit.
        newcomer.RecivedStartingItems = true;
    }
}
