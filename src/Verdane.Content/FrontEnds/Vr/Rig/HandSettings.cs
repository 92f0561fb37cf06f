using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>How firmly hands follow their controllers, and things their hands.</summary>
internal static class HandSettings
{
    /// <summary>Keeps up with a quick turn of the head, and yet pushes no harder than a person.</summary>
    public static readonly PLMJointSettings OnController = Drives("Hand on controller", turnSpring: 2000, turnDamper: 20);

    /// <summary>For each of two hands on one thing: where they are says where it points, not how the wrists are turned.</summary>
    public static readonly PLMJointSettings OneOfTwo = Drives("One hand of two", turnSpring: 30, turnDamper: 2);

    public static readonly PLMJointSettings InHand = Drives("Thing in hand", turnSpring: 2000, turnDamper: 20);

    /// <summary>Draws a thing into the hand within a quarter of a second.</summary>
    public static readonly PLMJointSettings IntoHand = new()
    {
        AssetName = "Thing on its way into the hand",
        XDrive = new(Spring: 1500, Damper: 100, MaxForce: 300),
        SlerpDrive = new(Spring: 100, Damper: 5, MaxForce: 50),
    };

    /// <summary>The handle of a touch controller leans towards the player, and its ring of sensors is above the fist.</summary>
    public static readonly PLMControllerOffsets InControllers = new()
    {
        AssetName = "Hands in controllers", OculusOpenXR = new(new(0.004f, -0.015f, -0.03f), new(35, 0, 0)),
    };

    /// <summary>From the fist to the middle of a touch controller's weight.</summary>
    public static readonly Vector3 TouchWeight = new(0, 0.02f, 0.025f);

    public static readonly PLMSettings Framework = new()
    {
        DefaultJointSettings = InHand, LineGrabSettings = InHand, LineGrabTriggerLoose = true,
    };

    private static PLMJointSettings Drives(string name, float turnSpring, float turnDamper) => new()
    {
        AssetName = name,
        XDrive = new(Spring: 10000, Damper: 300, MaxForce: 750),
        SlerpDrive = new(turnSpring, turnDamper, MaxForce: 100),
    };
}
