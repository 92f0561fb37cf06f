namespace Verdane.Game.TopDown;

/// <summary>Lets the player leave the main menu for a walk about its camp. The survivor finds the way back to the fire.</summary>
public sealed class CampWalk : Component
{
    /// <summary>The share of a full push that a stroll takes.</summary>
    private const float Stroll = 0.6f;

    /// <summary>How fast the push of a key grows, so that steps blend as they do with a stick.</summary>
    private const float PushPerSecond = 6;

    [Wired] internal CharacterEditController characters;
    [Wired] internal MainMenuManagerBase menu;
    [Wired] internal CampView view;

    /// <summary>The page of the menu that is open during a walk.</summary>
    [Wired] internal SceneObject page;

    /// <summary>The button that leads to it. While it can be pressed, so can the keys that walk.</summary>
    [Wired] internal Button start;
    [Wired] internal TouchField lookField;

    /// <summary>What can be clicked, and the mark that says so, while somebody sits there.</summary>
    [Wired] internal Collider seat;
    [Wired] internal SceneObject seatMark;
    internal float degreesPerPixel = 0.2f;
    internal float stickDegreesPerSecond = 120;

    private CampSurvivor? survivor;
    private Vector2 push;

    private static PlayerActions? Controls => InputController.Current?.ControllsActions.Player;

    private CampSurvivor? Chosen => characters.SelectedCharacter?.Get<CampSurvivor>();

    public void Begin() => menu.ChangePanel(page);

    /// <summary>For when the menu needs its survivor by the fire.</summary>
    public void SeatAtOnce()
    {
        if (survivor is not { IsSeated: false } walker)
            return;
        walker.BeSeated();
        characters.SetAllCharactersIdle();
    }

    protected override void OnCreate()
    {
        var visits = page.Add(new ActivationEvents());
        visits.onEnable += GetUp;
        visits.onDisable += GoBack;
    }

    protected override void OnFrame()
    {
        if (Controls is not { } controls)
            return;
        if (page.IsActiveInHierarchy)
            Steer(controls);
        else if (controls.Movement is { WentDown: true, ActiveControl.Device: KeyboardDevice } && Focus.CanReach(start))
            Begin();

        // Another has been chosen meanwhile, and has the seat.
        if (survivor is { IsSeated: false } walker && walker != Chosen)
            walker.SitDown();
        ShowSeat(survivor is not { IsSeated: false });
    }

    private void ShowSeat(bool isTaken)
    {
        if (seat.Enabled == isTaken)
            return;
        seat.Enabled = isTaken;
        seatMark.SetActive(isTaken);
    }

    private void GetUp()
    {
        survivor = Chosen;
        if (survivor is null)
            return;
        survivor.GetUp();
        view.Follow(survivor.Movement);
    }

    private void GoBack()
    {
        if (survivor is not { Object.IsBeingDestroyed: false })
            return;
        survivor.GoBack();
        view.Return();
    }

    private void Steer(PlayerActions controls)
    {
        var wanted = controls.Movement.Value.Vector2;
        if (controls.Movement.ActiveControl?.Device is KeyboardDevice && !controls.Sprint.IsHeld)
            wanted *= Stroll;
        push += (wanted - push).LimitedTo(PushPerSecond * Time.Delta);
        survivor?.Walk(push * CampSurvivor.Jog);

        var settings = UserGameSettings.Settings;
        var stick = controls.Look.Value.Vector2 * new Vector2(settings.camSensitivityX, settings.camSensitivityY);
        var turn = lookField.Direction * degreesPerPixel + stick * stickDegreesPerSecond * Time.Delta;
        if (turn != Vector2.Zero)
            survivor?.Movement.RotatePlayer(new Vector2(turn.X, -turn.Y));
    }
}
