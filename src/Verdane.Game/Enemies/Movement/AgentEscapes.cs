namespace Verdane.Game.Enemies;

/// <summary>The ways out that a frightened or cornered creature takes.</summary>
internal static class AgentEscapes
{
    extension(AgentController agent)
    {
        /// <summary>Runs straight away from the danger or, when cornered, past it.</summary>
        public void FleeFrom(Vector3 danger, MinMax<float> distance, MinMax<float> sideOffset)
        {
            if (!agent.TryChangePathToPointInDirection(agent.GetFleeDirection(danger), distance, out _))
                agent.DashPast(danger, (0, distance.Max), sideOffset);
        }

        /// <summary>Runs at the danger, a little to one side, and on for up to the range's maximum behind it.</summary>
        public void DashPast(Vector3 danger, MinMax<float> distance, MinMax<float> sideOffset)
        {
            var away = agent.Transform.Position - danger;
            var side = Vector3.Cross(away, Vector3.Up).Normalized * Rng.Range(sideOffset.Min, sideOffset.Max) * (Rng.Chance(0.5f) ? 1 : -1);
            agent.TryChangePathToPointInDirection((side - away.Normalized).Normalized, (distance.Min, away.Length() + distance.Max), out _);
        }

        private Vector3 GetFleeDirection(Vector3 danger) => (agent.Transform.Position - danger).Normalized;
    }
}
