namespace Verdane.Game.Items;

/// <summary>Gives an enemy that dropped loot a chance of leaving a loot box as well.</summary>
public sealed class LootBoxDropper : Component
{
    [Wired] internal LootDropper lootDropper;

    /// <summary>Tried in order; the first that comes up is dropped.</summary>
    internal List<(Template Box, float Chance)> boxes = [];

    protected override void OnCreate() => lootDropper.OnDrop += TryDropBox;

    private void TryDropBox(SceneObject loot)
    {
        if (boxes.Find(entry => Rng.Chance(entry.Chance)).Box is { } box)
            LootController.Instance.DropItemAtPosition(box, Transform.Position + lootDropper.dropOffset);
    }
}
