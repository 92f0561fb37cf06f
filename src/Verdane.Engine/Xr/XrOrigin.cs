namespace Verdane.Engine.Xr;

/// <summary>Where tracked poses are measured from.</summary>
public enum XrOrigin
{
    Floor,

    /// <summary>Where the head was when tracking was last recentred.</summary>
    Head,
}
