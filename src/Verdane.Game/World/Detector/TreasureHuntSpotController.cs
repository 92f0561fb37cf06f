namespace Verdane.Game.World;

/// <summary>A buried treasure, which exists only while the character has its hint.</summary>
public sealed class TreasureHuntSpotController : SideActivitySpotController
{
    [Wired] internal Item treasureHintItem;

    private PlayerCharacterSave? character;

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
        character = PlayerSaveController.CurrentPlayerSave;
        character.OnTreasureHintAdd += OnHintAdded;
        if (!character.HasTreasureHuntHint(treasureHintItem.Id))
            Object.SetActive(false);
    }

    protected override void OnDestroy() => character?.OnTreasureHintAdd -= OnHintAdded;

    private void OnHintAdded(int hintId)
    {
        if (hintId == treasureHintItem.Id)
            Object.SetActive(true);
    }
}
