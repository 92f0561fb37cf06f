/*
 * Remembers, per character, the weapons that a level-up made available, and mirrors their number
 * on the node of each weapon category. A level-up adds weapons through AddWeaponNotification, and
 * ClaimNotification takes one off the list and its node. The lists are held by
 * NotificationManagerScene, so FollowCharacter can rebuild the nodes from them.
 */
namespace Verdane.Game.Hud;

/// <summary>Badges the categories of the weapons that a new level has put on sale.</summary>
public sealed class WeaponNotificationsController : SceneSingleton<WeaponNotificationsController>
{
    [Wired] internal ItemsCollection listOfWeapons;
    internal List<CategoryNotification> notificationsByCategory = [];

    private CharacterSubscription? levelUps;

    /// <summary>
    /// Stores an empty list on the first access for a character, so callers can add to the result
    /// directly.
    /// </summary>
    public List<Item> NewItems
    {
        get
        {
            var (memory, character) = (NotificationManagerScene.Instance.NewWeapons, PlayerSaveController.CurrentPlayerSave);
            if (!memory.TryGetValue(character, out var items))
                items = memory[character] = [];
            return items;
        }
    }

    public void CheckIfNewWeaponIsAvailable()
    {
        var level = PlayerSaveController.CurrentPlayerSave.Level;
        // Equality, not "at most": reaching level 5 adds the weapons that require exactly 5, not
        // those of earlier levels.
        foreach (var item in listOfWeapons.Items.Where(item => item.LevelRequirement == level))
            AddWeaponNotification(item);
    }

    public void AddWeaponNotification(Item newItem)
    {
        if (PlayerSaveController.HasUsableItem(newItem.Id))
            return;
        NewItems.Add(newItem);
        GetNotificationNode(newItem)?.SetNotification(1);
    }

    public void ClaimNotification(Item item)
    {
        // The node is looked up first: without one the item stays listed, and an item that is not
        // listed leaves the node's count alone.
        if (GetNotificationNode(item) is { } node && NewItems.Remove(item))
            node.ClaimNotification(1);
    }

    public NotificationNode? GetNotificationNode(Item newWeapon) =>
        notificationsByCategory.Find(category => category.Type == newWeapon.AdditionalType)?.NotificationNode;

    protected override void OnStart() =>
        levelUps = new CharacterSubscription(FollowCharacter, save => save.OnLevelUpEvent -= CheckIfNewWeaponIsAvailable);

    protected override void OnDestroy()
    {
        levelUps?.Dispose();
        base.OnDestroy();
    }

    private void FollowCharacter(PlayerCharacterSave save)
    {
        save.OnLevelUpEvent += CheckIfNewWeaponIsAvailable;
        foreach (var (node, type) in notificationsByCategory)
        {
            // The counts come from NewItems, which reads CurrentPlayerSave and not the save passed
            // in, so both must be the same character by now.
            node.ClaimAll();
            node.SetNotification(NewItems.Count(item => item.AdditionalType == type));
        }
    }

    public sealed record CategoryNotification(NotificationNode NotificationNode, WeaponTypes Type);
}
