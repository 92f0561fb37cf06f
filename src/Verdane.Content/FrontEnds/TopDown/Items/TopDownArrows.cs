/*
 * Defines the template of a flying arrow: ArrowParts builds body, trail, stabber, hits and sounds
 * around the ammunition model, and a TopDownArrow on the same root receives all five.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The arrow that flies from a top-down bow.</summary>
public static class TopDownArrows
{
    public static readonly Template Arrow = new("FlyingArrow", root =>
    {
        var parts = ArrowParts.Add(root, AmmoModels.Arrow, tipRadius: 0.04f, trailWidth: 0.07f);
        root.Add(new TopDownArrow
        {
            rigidbody = parts.Body,
            trailRenderer = parts.Trail,
            stabber = parts.Stabber,
            hitController = parts.Hits,
            sounds = parts.Sounds,
        });
    });
}
