using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>What other players have in hand. Nobody else can touch it.</summary>
internal static class Friends
{
    /// <summary>The other player through whose things in hand a line of sight passes.</summary>
    /// <param name="hit">What it ends on.</param>
    /// <param name="free">How far away that is.</param>
    /// <param name="glance">How many times the usual leeway there is beside the line.</param>
    public static PlayerController? FindHolder(Ray line, CastHit hit, float free, float glance = 1)
    {
        if (NetworkPool.Current is not { } pool)
            return null;
        for (var index = 0; index < pool.PlayerControllers.Count; index++)
        {
            if (pool.PlayerControllers[index] is VRPlayerController { IsMine: false } other
                && (Passes(other, isMain: true) || Passes(other, isMain: false)))
                return other;
        }

        return null;

        bool Passes(VRPlayerController other, bool isMain)
        {
            if (other.GetHandGrabber(isMain).GrabbedTarget.OrNull() is not { } held)
                return false;
            var bounds = held.ModelBounds;
            var (along, size) = (Vector3.Dot(bounds.Center - line.Origin, line.Direction), bounds.HalfSize.Length());

            // Nobody hides what they hold behind themselves.
            var isOnHolder = hit.Collider.OrNull()?.Object.IsInside(other.Object) == true;
            var reach = isOnHolder ? DistanceGrabber.Reach : MathF.Min(free + size, DistanceGrabber.Reach);
            return along > 0 && along < reach
                && Vector3.Distance(bounds.Center, line.At(along)) < size + Sight.Leeway * along * glance;
        }
    }
}
