namespace Verdane.Game.Combat;

/// <summary>How far a training has got.</summary>
public enum TrainingState
{
    inactive = 0,
    active = 1,
    readyToClaim = 2,
}
