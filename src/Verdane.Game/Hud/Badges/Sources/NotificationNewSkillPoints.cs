/*
 * Mirrors the current character's unspent skill points on a badge node. It loads the available
 * points as the starting count, then adds on each gain and claims one on each spend. A change of
 * character moves the subscriptions to the new skills and restarts the count.
 */
namespace Verdane.Game.Hud;

/// <summary>Badges unspent skill points.</summary>
public sealed class NotificationNewSkillPoints : Component
{
    [Wired] internal NotificationNode notificationTarget;

    private PlayerSkills? skills;

    public void OnShowNotification(int notificationCount) => notificationTarget.SetNotification(notificationCount);

    public void OnActiveNotification(bool active)
    {
        if (active)
            notificationTarget.SetNotification(1);
        else
            notificationTarget.ClaimNotification(1);
    }

    public void OnWasSkillPointsUse()
    {
        // The node ignores claims while it is not a leaf, so it is made one first; the claim then
        // sets the flag again from what is left.
        notificationTarget.IsLeafNotification = true;
        notificationTarget.ClaimNotification(1);
    }

    protected override void OnCreate()
    {
        PlayerSaveController.PlayerCharacterChanged += InitNotification;
        InitNotification();
    }

    protected override void OnDestroy()
    {
        PlayerSaveController.PlayerCharacterChanged -= InitNotification;
        StopListening();
    }

    /// <summary>Starts over with each character, as a death in PVP replaces it.</summary>
    private void InitNotification()
    {
        // With no character loaded, the present subscriptions and count are left as they are.
        if (!PlayerSaveController.HasPlayerCharacterLoaded)
            return;

        // This must run before skills is replaced, as it unsubscribes from the object held there.
        StopListening();
        // Empties the node so the new points do not add to the old: with 3 left over and 2
        // available, the badge shows 2 and not 5.
        notificationTarget.ClaimAll();
        skills = PlayerSaveController.CurrentPlayerSave.Skills;
        skills.OnSkillPointsGain += OnShowNotification;
        skills.OnSkillPointSpend += OnWasSkillPointsUse;
        OnShowNotification(skills.AvailablePoints);
    }

    private void StopListening()
    {
        skills?.OnSkillPointsGain -= OnShowNotification;
        skills?.OnSkillPointSpend -= OnWasSkillPointsUse;
    }
}
