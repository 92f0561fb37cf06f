/*
 * Supplies the label, timing and scatter that ValuePopup uses to animate a value placed in the
 * world.
 */
namespace Verdane.Game.Hud;

/// <summary>A floating value that is scattered by metres, whatever its own scale.</summary>
public sealed class WorldSpaceValuePopupUnitInfo : ValuePopup
{
    [Wired] internal Label text;
    internal float lifeTime = 3;
    internal MinMax<float> rngSize = (1, 1);
    internal Vector2 rngPosition = Vector2.One;
    internal float riseSpeed = 0.2f;

    protected override Label Label => text;
    protected override float Lifetime => lifeTime;
    protected override float RiseSpeed => riseSpeed;

    protected override void Scatter(Transform label)
    {
        var offset = new Vector3(Rng.Range(-rngPosition.X, rngPosition.X), Rng.Range(-rngPosition.Y, rngPosition.Y), 0);
        // Local units are multiplied by the world scale, so dividing cancels it: at a scale of
        // 0.01, an offset of 1 becomes 100 local units. Only X is read, which takes the scale to
        // be uniform.
        label.LocalPosition = offset / Transform.WorldScale.X;
        label.LocalScale = new Vector3(Rng.Range(rngSize.Min, rngSize.Max));
    }
}
