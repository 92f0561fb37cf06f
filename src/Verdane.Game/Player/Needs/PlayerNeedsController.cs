/*
 * Gaining authority initializes each need, which loads it from the save, and losing authority
 * disables it, after which its changes are no longer saved.
 */
namespace Verdane.Game.Player;

/// <summary>The needs of one player, which run only for its owner.</summary>
public sealed class PlayerNeedsController : Component, IPlayerComponentSetupable
{
    internal List<PlayerNeedController> playerNeeds = [];

    public List<PlayerNeedController> PlayerNeeds => playerNeeds;

    public PlayerNeedController? GetController(PlayerStatType type) => playerNeeds.Find(need => need.StatType == type);

    public void AutorityChange(bool hasAutority)
    {
        foreach (var need in playerNeeds)
        {
            if (hasAutority)
                need.Initialize();
            else
                need.Disable();
        }
    }

    public void SetNeedsAfterDeath()
    {
        foreach (var need in playerNeeds)
            need.SetNeedAfterDeath();
    }

    /// <summary>
    /// Treated as a loss of authority, so that the needs let go of the skill bonus event.
    /// </summary>
    protected override void OnDisable() => AutorityChange(false);
}
