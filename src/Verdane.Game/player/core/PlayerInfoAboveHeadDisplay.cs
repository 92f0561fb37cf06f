/*
 * Compares distances each frame and tells the unit info view when the plate should appear or go.
 * IsShown passes on changes alone, so the view is not called every frame.
 */
namespace Verdane.Game.Player;

/// <summary>Shows a remote player's name plate while the local player is near.</summary>
public sealed class PlayerInfoAboveHeadDisplay : NetComponent
{
    [Wired] internal GameModeDependant<float> minDistanceToAutoShow;
    [Wired] internal PlayerController playerController;

    private float sqrtMinDistanceToAutoShow;

    public PlayerController PlayerController => playerController;

    public bool IsShown
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ShowInfo(value);
        }
    }

    public void ShowInfo(bool visible)
    {
        if (visible && IsSpawned)
            UnitInfoViewManager.Current?.ShowPlayerInfo(this, Authority);
        else
            UnitInfoViewManager.Current?.RemovePlayerInfo(this);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // Squared once here to spare a root each frame: 10 becomes 100. A later change of the
        // setting counts from the next enable.
        sqrtMinDistanceToAutoShow = minDistanceToAutoShow.Value * minDistanceToAutoShow.Value;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Without a local player the plate keeps its last state.
        if (IsProxy && PlayerIdentity.LocalPlayerInstance is { } local)
            IsShown = Vector3.DistanceSquared(local.MovementTransformRoot.Position, Transform.Position) < sqrtMinDistanceToAutoShow;
    }

    protected override void OnDisable()
    {
        // Takes the plate down if it was showing, as no more frames will do so.
        IsShown = false;
        base.OnDisable();
    }
}
