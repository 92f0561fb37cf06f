namespace Verdane.Game.Pellam;

/// <summary>What an upward kick turns.</summary>
public enum UpRecoilType
{
    /// <summary>A push at a point of the gun.</summary>
    UpRecoil = 0,
    TorqueHand = 1,
    TorqueGun = 2,
}
