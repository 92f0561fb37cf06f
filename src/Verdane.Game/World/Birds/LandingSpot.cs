/*
 * Ties a perch to its guest from the moment the bird is called, so the spot is taken while it is
 * still flying in.
 */
namespace Verdane.Game.World;

/// <summary>A perch for one flier.</summary>
public sealed class LandingSpot : Component
{
    internal FlierKind kind;

    private FlockBird? guest;

    public bool IsFree => guest is null;

    public void Receive(FlockBird bird)
    {
        guest = bird;
        bird.LandOn(this);
    }

    public void Release()
    {
        guest?.TakeOff();
        guest = null;
    }
}
