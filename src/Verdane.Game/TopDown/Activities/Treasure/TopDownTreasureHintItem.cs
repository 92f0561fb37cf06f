namespace Verdane.Game.TopDown;

/// <summary>A hint that is stored in the save when it enters the backpack.</summary>
public sealed class TopDownTreasureHintItem : TreasureHintItem
{
    protected override void OnCollected() => AddHintToSave();
}
