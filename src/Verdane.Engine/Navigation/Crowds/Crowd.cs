/*
 * Runs a step in phases: gather who takes part, search routes, steer, give way, accelerate, then
 * settle overlaps against the mesh. Each phase works on what the earlier ones left in the shared
 * CrowdMember objects, so their order matters. The lists are kept between steps to be refilled,
 * until Forget empties them.
 */
namespace Verdane.Engine.Navigation;

/// <summary>Moves all agents one step: along their routes, round each other and never off the mesh.</summary>
internal sealed class Crowd
{
    private const int SeparationPasses = 24;

    /// <summary>Lets agents spawned on one spot ease apart instead of jumping.</summary>
    private const float SeparationSpeed = 4;

    private readonly Neighbourhood neighbourhood = new();
    private readonly List<CrowdMember> members = [];
    private readonly List<WalkAgent> walking = [];
    private readonly List<(CrowdMember, CrowdMember)> contacts = new(1024);
    /// <summary>
    /// Kept between steps, so that agents left out when the effort ran out are the next to be
    /// asked.
    /// </summary>
    private int nextToSearch;

    public List<WalkAgent> Agents { get; } = [];

    public List<WalkObstacle> Obstacles { get; } = [];

    public void Step(WalkMesh mesh, RouteFinder finder, float seconds)
    {
        Gather();
        FindRoutes(finder);
        // With no time passing, routes are still searched but nobody moves.
        if (seconds <= 0)
            return;

        foreach (var agent in walking)
            agent.Steer(mesh, seconds);

        var pairs = neighbourhood.FindPairs(members);
        GiveWay(pairs, seconds);
        foreach (var agent in walking)
            agent.Accelerate(seconds);

        Settle(mesh, pairs, seconds);
        foreach (var agent in walking)
            agent.FinishStep(seconds);
    }

    /// <summary>Lets go of the last step's agents, whose scene may be on its way out.</summary>
    public void Forget()
    {
        members.Clear();
        walking.Clear();
        contacts.Clear();
        neighbourhood.FindPairs(members);
    }

    private void GiveWay(List<(CrowdMember, CrowdMember)> pairs, float seconds)
    {
        // All obstacles must be noted before any wish is bent, because a detour weighs them
        // together.
        foreach (var (first, second) in pairs)
        {
            Avoidance.NoteObstacle(first, second);
            Avoidance.NoteObstacle(second, first);
        }

        foreach (var agent in walking)
        {
            // This overwrites Desired, so it must come before StepAside, which adds to it.
            agent.Member.Desired = agent.Member.Detour.Bend(agent.Member, seconds);
            agent.Member.Detour.Obstacles.Clear();
        }

        foreach (var (first, second) in pairs)
        {
            Avoidance.StepAside(first, second);
            Avoidance.StepAside(second, first);
        }

        // Queueing comes last because it caps the speed towards those in front; a sidestep added
        // later could break that cap.
        foreach (var (first, second) in pairs)
        {
            Avoidance.Queue(first, second);
            Avoidance.Queue(second, first);
        }
    }

    private void Gather()
    {
        members.Clear();
        walking.Clear();
        foreach (var agent in Agents)
        {
            // An agent that does not begin the step is in neither list, so the others do not make
            // way for it.
            if (agent.BeginStep())
            {
                walking.Add(agent);
                members.Add(agent.Member);
            }
        }

        foreach (var obstacle in Obstacles)
            members.Add(obstacle.AsMember());
    }

    private void FindRoutes(RouteFinder finder)
    {
        // Effort is a running total, so the limit is set from where it stands now. A search that
        // starts just below the limit may still exceed it.
        var limit = finder.Effort + WalkWorld.SearchEffortPerFrame;
        for (var asked = 0; asked < walking.Count && finder.Effort < limit; asked++)
        {
            // The remainder also brings the index back into range when fewer agents walk: from 8,
            // with 5 walking, it goes to 4.
            nextToSearch = (nextToSearch + 1) % walking.Count;
            walking[nextToSearch].FindRouteIfWanted(finder);
        }
    }

    /// <summary>Walls and neighbours take turns at correcting the targets until both are content.</summary>
    private void Settle(WalkMesh mesh, List<(CrowdMember, CrowdMember)> pairs, float seconds)
    {
        // Only those who could come to touch within this step are worth going over again and again.
        contacts.Clear();
        foreach (var (first, second) in pairs)
        {
            // Both may be pushed towards each other, hence twice the distance: at 60 steps a
            // second, pairs up to about 0.13 beyond touching are kept.
            if (Vector2.Distance(first.Target, second.Target) < first.Radius + second.Radius + 2 * SeparationSpeed * seconds)
                contacts.Add((first, second));
        }

        // Starts true because the first pass also carries the agents to their targets, even if
        // nobody touches.
        var isCrowded = true;
        for (var pass = 0; pass < SeparationPasses && isCrowded; pass++)
        {
            isCrowded = false;
            // The |= operator does not short-circuit, so each contact is separated even after one
            // was found to overlap.
            foreach (var (first, second) in contacts)
                isCrowded |= Avoidance.Separate(first, second, SeparationSpeed * seconds);

            foreach (var agent in walking)
            {
                var member = agent.Member;
                if (member.Target != member.Spot.InPlan)
                {
                    member.Spot = mesh.Slide(member.Spot, member.Target);
                    // The mesh may have stopped the member short, so the next pass has to separate
                    // from where it really got to.
                    member.Target = member.Spot.InPlan;
                }
            }
        }
    }
}
