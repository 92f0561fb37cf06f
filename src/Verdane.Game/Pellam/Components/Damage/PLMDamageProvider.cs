namespace Verdane.Game.Pellam;

/// <summary>How hard a weapon hits.</summary>
public class PLMDamageProvider : Component
{
    public float Damage { get; set; } = 25;

    /// <summary>The impulse that a hit gives.</summary>
    public float Force { get; set; }
}
