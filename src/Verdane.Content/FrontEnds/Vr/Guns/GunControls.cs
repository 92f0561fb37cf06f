/*
 * Binds the reload buttons of both hands once, as static actions, and hands them out in left and
 * right pairs. Each call makes a new pair around the same shared actions.
 */
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The buttons that load guns. Every gun listens for itself, to the same ones.</summary>
internal static class GunControls
{
    private static readonly BoundAction LeftButton = Action("LeftHand", "primaryButton");
    private static readonly BoundAction RightButton = Action("RightHand", "primaryButton");
    private static readonly BoundAction LeftTouchpad = Action("LeftHand", "secondary2DAxisClick");
    private static readonly BoundAction RightTouchpad = Action("RightHand", "secondary2DAxisClick");

    public static InputHandSideDependency Reload() => new() { leftHandInput = LeftButton, rightHandInput = RightButton };

    public static InputHandSideDependency TouchpadActivation() => new() { leftHandInput = LeftTouchpad, rightHandInput = RightTouchpad };

    /// <summary>
    /// The tripled braces leave one literal pair around the hand, so LeftHand and primaryButton
    /// give a path that ends in {LeftHand}/primaryButton.
    /// </summary>
    private static BoundAction Action(string hand, string control) =>
        new BoundAction($"{hand} reload {control}", ActionKind.Button).Bind($"<XRController>{{{hand}}}/{control}");
}
