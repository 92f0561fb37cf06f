namespace Verdane.Game.VrWeapons;

/// <summary>What becomes of ammunition that is brought to a gun.</summary>
public enum MagazineLoaderType
{
    ExternalMagazine = 0,

    /// <summary>A loose round joins those in the gun.</summary>
    InternalMagazine = 1,

    /// <summary>A handful of rounds fills up the magazine.</summary>
    Stackable = 2,
}
