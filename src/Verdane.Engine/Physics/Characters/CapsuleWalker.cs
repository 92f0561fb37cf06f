namespace Verdane.Engine.Physics;

/// <summary>Works out one move of a <see cref="CharacterCapsule"/>: out of any overlap, then up, across and down.</summary>
internal sealed class CapsuleWalker
{
    private const int MostSlides = 5;
    private const int MostEscapes = 6;
    private const float LongestSlide = 3;
    private const float Negligible = 1e-5f;
    private const float Tolerance = 0.005f;
    private const float GroundReach = 0.02f;
    private const float WedgedShare = 0.05f;
    private const float ShoulderingPace = 0.5f;

    /// <summary>The most of its pace that soft things can turn against a capsule, and the depth in them at which they do.</summary>
    private const float FirmestShove = 0.5f;
    private const float FirmestDepth = 0.2f;

    private readonly Surroundings surroundings = new();

    // The capsule with its skin, at the origin. Positions here are offsets from where the move starts.
    private Convex capsule;
    private float leastGroundY;
    private CapsuleTouches touches;

    public (Vector3 Moved, CapsuleTouches Touches) Walk(CharacterCapsule character, in Convex solid, Vector3 motion)
    {
        capsule = Convex.Capsule(Vector3.Zero, solid.A, solid.Radius + character.Skin);
        leastGroundY = MathF.Cos(Scalar.Clamp(character.SlopeLimit, 0, 89) * Scalar.ToRadians) - 1e-3f;
        touches = CapsuleTouches.None;

        // Sliding can turn the move any way, and escaping an overlap adds to it.
        var stepHeight = character.StepHeight > 0 ? character.StepHeight : 0;
        var slides = MathF.Min(motion.Flat.Length(), LongestSlide) + MathF.Min(MathF.Abs(motion.Y), LongestSlide);
        var reach = slides + stepHeight + capsule.Radius;
        surroundings.Gather(character, solid, capsule.At(solid.Center).Bounds.Grown(reach).Swept(motion));

        var position = Escape(Vector3.Up * surroundings.Burial);
        if (motion.Y > 0)
            position = Rise(position, motion.Y, CapsuleTouches.Above);
        if (motion.Flat.Length() > Negligible)
            position = Cross(position, Shoulder(position, motion.Flat), stepHeight);
        if (motion.Y < -Negligible)
            position = Fall(position, -motion.Y);
        if (motion.Y <= 0 && (touches & CapsuleTouches.Below) == 0)
            position = Settle(position, GroundReach + (character.IsGrounded ? MathF.Min(stepHeight, motion.Flat.Length() * 1.5f) : 0));
        return (position, touches);
    }

    private Vector3 Escape(Vector3 position)
    {
        for (var attempt = 0; attempt < MostEscapes; attempt++)
        {
            var overlap = surroundings.DeepestOverlap(capsule.At(position));
            if (overlap.Distance > -1e-3f)
                break;

            // Swept, so that being pushed by one thing never forces the capsule through another.
            position = Slide(position, overlap.Normal * -overlap.Distance, out _);
        }

        return position;
    }

    private Vector3 Shoulder(Vector3 position, Vector3 motion)
    {
        if (!surroundings.PressesInto(capsule.At(position), motion, out var wayOut))
            return motion;
        var shove = wayOut * (FirmestShove / MathF.Max(wayOut.Length(), FirmestDepth));
        return (motion + shove * motion.Length()) * ShoulderingPace;
    }

    private Vector3 Rise(Vector3 position, float height, CapsuleTouches whenStopped)
    {
        if (!surroundings.Sweep(capsule.At(position), Vector3.Up, height, out var impact))
            return position + Vector3.Up * height;
        touches |= whenStopped;
        return position + Vector3.Up * impact.Distance;
    }

    private Vector3 Cross(Vector3 start, Vector3 motion, float stepHeight)
    {
        var slid = Slide(start, motion, out var metWall);
        if (metWall && stepHeight > 0 && TryStep(start, motion, stepHeight, out var stepped, out var metWallAbove)
            && Vector3.Dot(stepped - slid, motion.Normalized) > 1e-4f)
        {
            (slid, metWall) = (stepped, metWallAbove);
        }

        if (metWall)
            touches |= CapsuleTouches.Sides;
        return slid;
    }

    private bool TryStep(Vector3 start, Vector3 motion, float stepHeight, out Vector3 end, out bool metWall)
    {
        var raised = Rise(start, stepHeight, CapsuleTouches.None);
        end = Slide(raised, motion, out metWall);
        var drop = end.Y - start.Y;
        if (!surroundings.Sweep(capsule.At(end), Vector3.Down, drop, out var landing))
        {
            end.Y = start.Y;
            return true;
        }

        end.Y -= landing.Distance;
        return landing.Point.Y <= FootHeight(start) + stepHeight + Tolerance && CanStandOn(landing);
    }

    /// <summary>The height of what the capsule stands on. Perched on the edge of a stair, that is above its lowest point.</summary>
    private float FootHeight(Vector3 position) =>
        surroundings.Sweep(capsule.At(position), Vector3.Down, GroundReach, out var support) && CanStandOn(support)
            ? support.Point.Y
            : position.Y - capsule.A.Y - capsule.Radius;

    private Vector3 Slide(Vector3 position, Vector3 motion, out bool metWall)
    {
        var wanted = motion;
        var lastNormal = Vector3.Zero;
        metWall = false;
        for (var slide = 0; slide < MostSlides && motion.Length() is > Negligible and var length; slide++)
        {
            var direction = motion / length;
            if (!surroundings.Sweep(capsule.At(position), direction, length, out var impact))
                return position + motion;

            position += direction * impact.Distance;
            motion = direction * MathF.Min(length - impact.Distance, LongestSlide);
            var normal = impact.Normal;
            if (normal.Y >= leastGroundY)
            {
                // Up a slope, keeping the heading and the speed over the ground.
                motion.Y = -Vector3.Dot(motion.Flat, normal) / normal.Y;
            }
            else
            {
                // Anything steeper counts as an upright wall, so that pushing against it gains no height.
                metWall = true;
                normal = Vector3.Dot(motion, normal.Flat) < 0 && normal.Flat.Normalized != Vector3.Zero ? normal.Flat.Normalized : normal;
                motion = motion.OnPlane(normal);
                if (Vector3.Dot(motion, impact.Normal) < -Negligible)
                    motion = motion.Along(Vector3.Cross(normal, impact.Normal));
            }

            if (Vector3.Dot(motion, lastNormal) < -Negligible && (normal.Y < leastGroundY || lastNormal.Y < leastGroundY))
                motion = motion.Along(Vector3.Cross(normal, lastNormal));
            if (Vector3.Dot(motion, wanted) <= 0)
                break;
            lastNormal = normal;
        }

        return position;
    }

    private Vector3 Fall(Vector3 position, float depth)
    {
        var top = position.Y;
        var motion = Vector3.Down * depth;
        var lastNormal = Vector3.Zero;
        for (var slide = 0; slide < MostSlides && motion.Length() is > Negligible and var length; slide++)
        {
            var direction = motion / length;
            if (!surroundings.Sweep(capsule.At(position), direction, length, out var impact))
                return position + motion;

            position += direction * impact.Distance;
            motion = (direction * MathF.Min(length - impact.Distance, LongestSlide)).OnPlane(impact.Normal);
            if (CanStandOn(impact))
            {
                touches |= CapsuleTouches.Below;
                break;
            }

            if (Vector3.Dot(motion, lastNormal) < -Negligible)
                motion = motion.Along(Vector3.Cross(impact.Normal, lastNormal));
            touches |= CapsuleTouches.Sides;
            lastNormal = impact.Normal;
            if (motion.Y >= 0)
                break;
        }

        // Wedged between steep faces, the capsule stands as firmly as on level ground, and can jump out.
        if (top - position.Y < MathF.Min(depth, LongestSlide) * WedgedShare)
            touches |= CapsuleTouches.Below;
        return position;
    }

    private Vector3 Settle(Vector3 position, float depth)
    {
        if (!surroundings.Sweep(capsule.At(position), Vector3.Down, depth, out var impact) || !CanStandOn(impact))
            return position;
        touches |= CapsuleTouches.Below;
        return position + Vector3.Down * impact.Distance;
    }

    /// <summary>The edge of a step meets the round foot at a slant, so there it is the surface just behind the edge that counts.</summary>
    private bool CanStandOn(in Impact impact)
    {
        const float lookBehind = 0.01f;
        const float lookAbove = 0.05f;

        if (impact.Normal.Y >= leastGroundY)
            return true;
        var behind = impact.Point - impact.Normal.Flat.Normalized * lookBehind + Vector3.Up * lookAbove;
        return impact.Normal.Y > 0 && surroundings.NormalBelow(behind, 2 * lookAbove).Y >= leastGroundY;
    }
}
