namespace Verdane.Content.Scenes;

/// <summary>Keeps parts of a site free, and names them.</summary>
internal static class SiteAnchors
{
    extension(Site site)
    {
        /// <summary>Keeps trees and rocks out of a circle.</summary>
        public void Clearing(float x, float z, float radius) => site.Plan.Footprints.Stake(site.Spot(x, z), radius, Claim.Open);

        /// <summary>Keeps a spot free for something that the game will put there.</summary>
        public void Keep(AnchorKind kind, float x, float z, float facing = Facing.South, string name = "", float radius = 1)
        {
            site.Plan.Anchors.Add(new Anchor(site.Place, kind, name, new Pose(site.Ground.PointAt(site.Spot(x, z)), facing), radius));
            site.Plan.Footprints.Stake(site.Spot(x, z), MathF.Min(radius, 3), Claim.Used | Claim.Kept);
            site.Clearing(x, z, radius + 1.5f);
            if (kind == AnchorKind.Nest)
                site.Stain(Palette.Mud.Mix(Palette.Purple, 0.15f), x, z, radius * 3);
            if (kind is not (AnchorKind.Campfire or AnchorKind.Nest))
                return;

            // Ash drinks the rain, so that no fire burns in a puddle.
            var worn = site.Ground.Colors[Ground.IndexNear(site.Spot(x, z))].Mix(Palette.Dirt, 0.7f);
            site.Patch(kind == AnchorKind.Campfire ? worn.WithAlpha(0) : worn, x, z, radius + 1);
        }

        /// <summary>Names an area. Only its very centre is kept free.</summary>
        public void Area(AnchorKind kind, float x, float z, float radius, string name = "")
        {
            site.Plan.Anchors.Add(new Anchor(site.Place, kind, name, new Pose(site.Ground.PointAt(site.Spot(x, z)), Facing.South), radius));
            site.Clearing(x, z, 2.5f);
        }

        /// <summary>Walks from a point along a heading, and gives the last dry ground before the water.</summary>
        public (float X, float Z) Waterline(float x, float z, float heading)
        {
            var step = Vector2.UnitY.Rotated(-heading) * 0.5f;
            while (site.Ground.DepthAt(site.Spot(x, z) + step) < -0.1f)
                (x, z) = (x + step.X, z + step.Y);
            return (x, z);
        }

        public void KeepFishingSpot(float x, float z, float heading)
        {
            (x, z) = site.Waterline(x, z, heading);
            site.Keep(AnchorKind.Fishing, x, z, heading);
        }
    }
}
