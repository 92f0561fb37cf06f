using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The buttons and sticks of both controllers, to which all listen that a player has, holds or wears.</summary>
internal static class HandControls
{
    private static readonly PLMInputActions Actions = new();

    public static PLMHandActions Left => Actions.LeftHand;

    public static PLMHandActions Right => Actions.RightHand;

    /// <summary>Has the controls of both hands work as long as there is a player.</summary>
    public static void AddTo(SceneObject localPlayer) => localPlayer.Add(new InputActionEnabler { actionAssets = [Actions.asset] });

    /// <summary>A button that each hand has, for what asks the hand that holds it.</summary>
    public static InputHandSideDependency OfEither(Func<PLMHandActions, BoundAction> button) =>
        new() { leftHandInput = button(Left), rightHandInput = button(Right) };
}
