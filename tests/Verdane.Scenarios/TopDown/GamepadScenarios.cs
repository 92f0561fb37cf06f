/*
 * Plays with a gamepad through windows that open in the world: a chest and the list of places on a
 * signpost. Both scenarios watch for a press or a push that would count twice, once in the window
 * and once in the world behind it. They start in peace, use a target, and then judge by the
 * player's position or belongings.
 */
namespace Verdane.Scenarios;

/// <summary>What a player does who has a gamepad and nothing else.</summary>
public class GamepadScenarios
{
    private static bool IsChestOpen => UIWindowsController.Instance.IsWindowActive(InteractableWindowType.Chest);

    [Fact]
    public Task TheStickThatGoesAboutAWindowWalksNobodyAway() => Scenario.Run(async game =>
    {
        await game.PlayInPeace();
        var chest = game.SpawnChest(game.Position + Vector3.Right * 1.2f, [new(GameItems.Gears.Id, 3, RarityType.Rare)]);
        var target = chest.Require<PointerTarget>();
        await game.Until(() => game.SelectedTarget == target, timeout: 5);

        // Whoever comes running still leans on the stick.
        game.Pad.LeftStick.Write(Vector2.UnitY);
        await game.Press(GamepadButton.South);
        await game.Until(() => IsChestOpen);
        // Leaves time to come to a halt, so that the distance measured next holds no remainder of
        // the run.
        await game.Seconds(0.4f);
        var standing = game.Position;
        await game.Seconds(0.5f);
        Assert.InRange(Vector3.Distance(standing, game.Position), 0, 0.02f);

        // Keys walk all the same, and so does the stick once the window is gone.
        await game.Hold(Key.S, until: () => Vector3.Distance(standing, game.Position) > 0.3f, timeout: 2);
        standing = game.Position;
        await game.Press(GamepadButton.East);
        // Nothing is pushed anew: the stick that was ignored inside the window has to move the
        // player as soon as it closes.
        await game.Until(() => !IsChestOpen && Vector3.Distance(standing, game.Position) > 0.3f, timeout: 2);
        game.Pad.LeftStick.Write(default);

        // What is in the chest is nearest to hand.
        await game.Interact(target);
        await game.Seconds(0.6f);
        // No direction is pressed first, so the gears must already be selected, and one press has
        // to take all three.
        await game.Press(GamepadButton.South);
        await game.Until(() => game.Owned(GameItems.Gears) == 3, timeout: 1);
    });

    [Fact]
    public Task APlaceOnASignpostIsChosenWithoutAskingTheSignpostAgain() => Scenario.Run(async game =>
    {
        await game.PlayInPeace();
        var farm = FastTravelManager.Instance.AllDestinations.Single(location => location.locationNameKey == "Place_Farm");
        // Using the signpost unlocks the farm, and only after that does South bring up the places
        // to go to.
        await game.Interact(farm.GetInChildren<PointerTarget>()!);
        await game.Until(() => farm.IsUnlocked);
        await game.Press(GamepadButton.South);
        await game.UntilShown("Haven Camp");
        await game.Press(GamepadButton.Down);
        await game.Seconds(0.5f);
        game.Screenshot("signpost");
        // The same button uses the signpost and chooses in its list. Arriving within 5 of the camp
        // shows that this press went to the list.
        await game.Press(GamepadButton.South);
        await game.Until(() => Vector3.Distance(game.Position, Places.Camp.Arrival.Position) < 5, timeout: 10);
    });
}
