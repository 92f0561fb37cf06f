using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The buttons that guns listen to. One set serves them all.</summary>
internal static class GunControls
{
    public static readonly InputHandSideDependency Reload = BothHands("Reload", "primaryButton");
    public static readonly InputHandSideDependency TouchpadActivation = BothHands("ReloadPad", "secondary2DAxisClick");

    private static InputHandSideDependency BothHands(string name, string control) => new()
    {
        leftHandInput = new BoundAction($"LeftHand{name}", ActionKind.Button).Bind($"<XRController>{{LeftHand}}/{control}"),
        rightHandInput = new BoundAction($"RightHand{name}", ActionKind.Button).Bind($"<XRController>{{RightHand}}/{control}"),
    };
}
