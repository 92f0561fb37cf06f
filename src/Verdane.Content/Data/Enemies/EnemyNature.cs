namespace Verdane.Content.Data;

/// <summary>How a kind of enemy spends its time.</summary>
internal enum EnemyNature
{
    /// <summary>Climbs out of the ground, shambles about and hunts.</summary>
    Undead,

    /// <summary>Keeps to a point of interest, and returns to it after a fight.</summary>
    Human,

    Predator,

    /// <summary>Runs away.</summary>
    Prey,
}
