namespace Verdane.Engine.Physics;

/// <summary>How hard the solver must work for the bodies that are awake.</summary>
internal readonly record struct SolverEffort(int Iterations, bool HasJoints, int Sweeps);
