namespace Verdane.Game.World;

/// <summary>The part of a player that fishes.</summary>
public interface IAngler
{
    event Action? OnFishingEnd;

    /// <summary>From the cast until the line is in again.</summary>
    bool IsFishing { get; }

    /// <summary>A fish is on the hook, and can be struck now.</summary>
    bool HasBite { get; }

    /// <summary>Set by the mini-game when the player has won it.</summary>
    bool CanPullOutLoot { get; set; }
}
