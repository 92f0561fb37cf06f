/*
 * Picks a transform by the type of the connected controller and keeps it in CenterOfMass, which is
 * null until the first one connects.
 */
namespace Verdane.Game.Pellam;

/// <summary>Where the weight of a controller lies, about which a throwing hand turns.</summary>
public class PLMThrowingCenterOfMass : PLMControllerConnector
{
    public Transform? Oculus { get; set; }

    public Transform? Vive { get; set; }

    public Transform? WMR { get; set; }

    public Transform? Knuckles { get; set; }

    public Transform? Fallback { get; set; }

    public Transform? CenterOfMass { get; private set; }

    protected override void ControllerConnected(PLMController controller)
    {
        var known = controller.ControllerType switch
        {
            PLMControllerType.Oculus => Oculus,
            PLMControllerType.WMR or PLMControllerType.ReverbG2 => WMR,
            PLMControllerType.Vive => Vive,
            PLMControllerType.Knuckles => Knuckles,
            _ => Fallback,
        };
        // A known type whose transform is unset takes Fallback too, and failing that this object's
        // own transform.
        CenterOfMass = known ?? Fallback ?? Transform;
    }
}
