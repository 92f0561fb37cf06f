/*
 * Reuses one image for every splatter: each call gives it a random place, size, turn and sprite,
 * then fires the trigger that plays its animation.
 */
namespace Verdane.Game.Hud;

/// <summary>Throws one splatter of blood somewhere on the screen.</summary>
public sealed class BloodOnScreenSingleDropController : Component, IMotionDriver
{
    public static readonly TriggerParameter Splatter = new("bloodSplatterTrigger");

    private const float MinBloodSpillScale = 2;
    private const float MaxBloodSpillScale = 5;

    [Wired] internal Image bloodSprite;
    [Wired] internal MotionPlayer animator;
    internal List<Sprite> availableBloodSprites = [];

    public IEnumerable<MotionParameter> DrivenParameters => [Splatter];

    public void RandomBloodSplatter()
    {
        // One value serves both axes, so the sprite grows 2 to 5 times without being stretched.
        var scale = Rng.Range(MinBloodSpillScale, MaxBloodSpillScale);
        Transform.Position = new Vector3(Rng.Value() * Display.Size.X, Rng.Value() * Display.Size.Y, 0);
        Transform.LocalScale = new Vector3(scale, scale, 1);
        Transform.LocalEuler = new Vector3(0, 0, Rng.Range(0, 180));
        bloodSprite.Sprite = Rng.Pick(availableBloodSprites);
        // Fired last, so that the animation starts with the new place and sprite already set.
        animator.Fire(Splatter);
    }
}
