namespace Verdane.Game.Quests;

/// <summary>Gives a new character its starting kit, and every character its level-up rewards.</summary>
public sealed class RewardsController : Component
{
    internal MultipleRewardGiver? levelUpRewards;
    internal List<EnumToData<CharacterSaveType, MultipleRewardGiver>> startingItems = [];
    internal List<Reward> excludedRewardsWhenNoVoiceChat = [];

    private PlayerCharacterSave? character;

    public void GiveLevelUpRewards() => TryGiveRewards(levelUpRewards);

    public void TryGiveRewards(MultipleRewardGiver? rewards) =>
        rewards?.GiveRewards(GlobalSettings.applicationSettings.HasVoiceChat ? null : excludedRewardsWhenNoVoiceChat);

    protected override void OnStart()
    {
        PlayerSaveController.PlayerCharacterChanged += OnCharacterChange;
        OnCharacterChange();
    }

    protected override void OnDestroy()
    {
        PlayerSaveController.PlayerCharacterChanged -= OnCharacterChange;
        character?.OnLevelUpEvent -= GiveLevelUpRewards;
    }

    private void OnCharacterChange()
    {
        StopRoutines();
        character?.OnLevelUpEvent -= GiveLevelUpRewards;
        character = PlayerSaveController.HasPlayerCharacterLoaded ? PlayerSaveController.CurrentPlayerSave : null;
        character?.OnLevelUpEvent += GiveLevelUpRewards;
        if (character is { RecivedStartingItems: false })
            StartRoutine(GiveStartingItems(character));
    }

    private IEnumerator<Wait> GiveStartingItems(PlayerCharacterSave newcomer)
    {
        while (!BackpackController.IsBackpackLoaded)
            yield return Wait.Frame;

        TryGiveRewards(startingItems.Find(kit => kit.Platform == newcomer.SaveType)?.Data);
        newcomer.RecivedStartingItems = true;
    }
}
