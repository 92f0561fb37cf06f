namespace Verdane.Game.Items;

/// <summary>What using something up does to the one who uses it.</summary>
public interface IConsumableItem
{
    BuffType Type { get; }

    /// <summary>False when it would have no effect, so that nothing is spent.</summary>
    bool Use(SceneObject target, ItemEffectsData? effects);
}
