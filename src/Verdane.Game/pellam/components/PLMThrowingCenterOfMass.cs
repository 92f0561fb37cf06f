namespace Verdane.Game.Pellam;

/// <summary>Where the weight of a controller lies, about which a throwing hand turns.</summary>
public class PLMThrowingCenterOfMass : Component
{
    public Transform? CenterOfMass { get; set; }
}
