namespace Verdane.Game.World;

/// <summary>The part of a player that bakes at a campfire.</summary>
public interface ICampfireCook
{
    event Action? OnBakingConditionsChanged;

    /// <summary>Has what food is held over the fire with.</summary>
    bool HasRequiredItems { get; }

    bool CanStartBake { get; }

    bool IsBakeInProgress { get; }

    /// <summary>Settles down at the fire, or leaves it.</summary>
    void SetToBakePose(bool active);

    void StartBaking(Item item);
}
