namespace Verdane.Game.Pellam;

/// <summary>The families of controllers that differ in their buttons.</summary>
public enum PLMControllerType
{
    None = 0,
    Oculus = 1,
    WMR = 2,
    Vive = 3,
    Knuckles = 4,
    Cosmos = 5,
    ReverbG2 = 6,
}
