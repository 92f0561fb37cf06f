/*
 * Ties a buried spot to one hint of the character, and uses that hint up when the spot is
 * completed. OnStart hands Follow to a CharacterSubscription; Follow listens for new hints and
 * hides the spot if its hint is missing, and OnHintAdded shows it again.
 */
namespace Verdane.Game.World;

/// <summary>A buried treasure, which exists only while the character has its hint.</summary>
public sealed class TreasureHuntSpotController : SideActivitySpotController
{
    [Wired] internal Item treasureHintItem;

    private CharacterSubscription? character;

    public override void SaveCompletedSpot()
    {
        base.SaveCompletedSpot();
        if (!BackpackController.Instance.HasItem(treasureHintItem.Id))
            BackpackController.Instance.AddItem(treasureHintItem.Id);
        PlayerSaveController.CurrentPlayerSave.RemoveTreasureHuntHint(treasureHintItem.Id);
    }

    protected override void OnStart()
    {
        base.OnStart();
        character = new CharacterSubscription(Follow, save => save.OnTreasureHintAdd -= OnHintAdded);
    }

    /// <summary>
    /// Listening ends here and not on disabling, because a hidden spot must still hear that its
    /// hint was added.
    /// </summary>
    protected override void OnDestroy() => character?.Dispose();

    private void Follow(PlayerCharacterSave save)
    {
        save.OnTreasureHintAdd += OnHintAdded;
        if (!save.HasTreasureHuntHint(treasureHintItem.Id))
            Object.SetActive(false);
    }

    private void OnHintAdded(int hintId)
    {
        if (hintId == treasureHintItem.Id)
            Object.SetActive(true);
    }
}
