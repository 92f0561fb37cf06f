/*
 * Hangs the frames in holdersParent under the body point that matches the player's model, shows or
 * hides them, and sets the height of one of them. AutorityChange is the way in: with authority it
 * runs UpdateHolder at once and again on later saves of the settings, without it the frames are
 * only hidden. UpdateHolder sets the height last, since hanging a frame resets its local position.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Hangs the frames with the holsters on the local player's body, at the height that the player likes.</summary>
public sealed class PlayerHoldersVisualController : Component, IPlayerComponentSetupable
{
    internal float holderHeightMultiplier = 1;

    /// <summary>The frame whose height can be set.</summary>
    internal int beltIndex;
    [Wired] internal PositionConstraint cameraYPositionConstraint;
    internal List<HolderParent> holdersParent = [];
    internal List<HolderConstraint> holdersConstraint = [];

    private bool isMine;

    private static UserGameSettingsData Settings => UserGameSettings.Settings;

    private static PlayerModelType ModelType => UserSaveManager.CurrentPlayerSaveSlot.ModelType;

    public void AutorityChange(bool hasAutority)
    {
        isMine = hasAutority;
        // Removed before it may be added, so that gaining authority twice in a row leaves one
        // subscription and not two.
        UserGameSettings.OnUserSettingsSave -= UpdateHolder;
        if (isMine)
        {
            UserGameSettings.OnUserSettingsSave += UpdateHolder;
            UpdateHolder();
        }
        else
        {
            UpdateVisibility();
        }
    }

    public void UpdateHolder()
    {
        UpdateVisibility();
        UpdateParents();
        UpdateConstraints();
        // Needs beltIndex to lie within holdersParent. The height replaces the zero from
        // UpdateParents: a beltHeight of 0.9 with a multiplier of 1 gives a Y of 0.9.
        var belt = holdersParent[beltIndex].Holder.Transform;
        belt.LocalPosition = belt.LocalPosition with { Y = Settings.beltHeight * holderHeightMultiplier };
    }

    protected override void OnDisable() => UserGameSettings.OnUserSettingsSave -= UpdateHolder;

    private void UpdateVisibility()
    {
        var isShown = isMine && (Settings.weaponReloadType == WeaponReloadMode.Realistic || Settings.isWeaponHolster);
        foreach (var frame in holdersParent)
            frame.Holder.SetActive(isShown);
    }

    private void UpdateParents()
    {
        foreach (var frame in holdersParent)
        {
            // A frame with no entry for this model stays under the parent that it already had.
            if (frame.HolderParentDependencies.Find(static entry => entry.ModelType == ModelType) is not { } place)
                continue;
            frame.Holder.SetParent((Settings.isPlayerModelEnabled ? place.ParentIK : place.ParentNoIK).Object);
            frame.Holder.Transform.SetLocal(Vector3.Zero, Quaternion.Identity);
        }
    }

    private void UpdateConstraints()
    {
        foreach (var constraint in holdersConstraint)
        {
            // An entry without a TrackedRotation is passed over too, and the constraint keeps its
            // earlier source.
            if (constraint.HolderConstraintDependency.Find(static entry => entry.ModelType == ModelType) is not { TrackedRotation: { } tracked })
                continue;
            constraint.RotationConstraint.source = tracked;
            constraint.RotationConstraint.Enabled = true;
        }

        cameraYPositionConstraint.Enabled = true;
    }
}
