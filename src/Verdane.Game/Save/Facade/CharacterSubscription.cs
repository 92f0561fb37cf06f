/*
 * Moves a listener from one character to the next through a pair of actions. The constructor
 * attaches to the current character, each change event moves the subscription, and Dispose ends
 * both.
 */
namespace Verdane.Game.Save;

/// <summary>Listens to whichever character is in play, until it is disposed. A death in PVP replaces the character in mid-game.</summary>
public sealed class CharacterSubscription : IDisposable
{
    private readonly Action<PlayerCharacterSave> subscribe;
    private readonly Action<PlayerCharacterSave> unsubscribe;
    private PlayerCharacterSave? followed;

    public CharacterSubscription(Action<PlayerCharacterSave> subscribe, Action<PlayerCharacterSave> unsubscribe)
    {
        (this.subscribe, this.unsubscribe) = (subscribe, unsubscribe);
        PlayerSaveController.PlayerCharacterChanged += FollowCurrent;
        FollowCurrent();
    }

    /// <summary>
    /// Both lambdas use the same delegate, which removal needs to find what was added.
    /// </summary>
    public static CharacterSubscription ToLevelUps(Action listener) =>
        new(save => save.OnLevelUpEvent += listener, save => save.OnLevelUpEvent -= listener);

    public void Dispose()
    {
        // The event is static and would otherwise keep this object alive and following.
        PlayerSaveController.PlayerCharacterChanged -= FollowCurrent;
        Follow(null);
    }

    private void FollowCurrent() => Follow(PlayerSaveController.CurrentPlayerSave);

    private void Follow(PlayerCharacterSave? character)
    {
        // Detaching first keeps a single subscription even if the same character is announced
        // twice.
        if (followed is not null)
            unsubscribe(followed);
        followed = character;
        if (character is not null)
            subscribe(character);
    }
}
