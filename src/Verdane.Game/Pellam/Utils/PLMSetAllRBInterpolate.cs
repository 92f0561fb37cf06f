namespace Verdane.Game.Pellam;

/// <summary>Smooths every body that its scene starts with, for eyes that see more frames than there are physics steps.</summary>
public sealed class PLMSetAllRBInterpolate : Component
{
    protected override void OnCreate()
    {
        foreach (var body in Stage.FindAll<Body>())
            body.IsInterpolated = true;
    }
}
