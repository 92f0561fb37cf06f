namespace Verdane.Content.Scenes;

/// <summary>Changes how a site's ground looks.</summary>
internal static class SiteSurfaces
{
    extension(Site site)
    {
        /// <summary>Wears a round patch of ground bare.</summary>
        public void Patch(Color color, float x, float z, float radius) => site.Ground.Wear(site.Spot(x, z), site.Spot(x, z), radius, color);

        /// <inheritdoc cref="Ground.Stain"/>
        public void Stain(Color color, float x, float z, float radius) => site.Ground.Stain(site.Spot(x, z), radius, color);

        /// <summary>Wears a rectangle, given by its centre, bare.</summary>
        public void Field(Color color, float x, float z, float width, float depth)
        {
            var (center, half) = (site.Spot(x, z), new Vector2(width, depth) / 2);
            site.Ground.Wear(Rect.Between(center - half, center + half), color, spot =>
            {
                var beyond = Vector2.Abs(spot - center) - half;
                return MathF.Max(beyond.X, beyond.Y);
            });
        }

        /// <summary>Treads a footpath, which strewn scenery then keeps off.</summary>
        public void Path(Color color, params ReadOnlySpan<(float X, float Z)> corners)
        {
            for (var i = 1; i < corners.Length; i++)
            {
                var (from, to) = (site.Spot(corners[i - 1].X, corners[i - 1].Z), site.Spot(corners[i].X, corners[i].Z));
                site.Ground.Wear(from, to, 1.1f, color);
                site.Plan.Footprints.Stake(new Pose(((from + to) / 2).OnGround(), (to - from).OnGround().Yaw),
                    new(2, 0, Vector2.Distance(from, to)), Claim.Open | Claim.Barren);
            }
        }

        /// <summary>Has wheels press their ruts along courses of a few bends each. All of them are drawn as one.</summary>
        public void Ruts(params (float X, float Z)[][] courses)
        {
            var (ground, origin) = (site.Ground, site.Ground.PointAt(site.Spot(0, 0)));
            Road[] tracks = [.. courses.Select(bends => new Road("Ruts", 2, isPaved: false, isLoop: false,
                [.. bends.Select(bend => site.Spot(bend.X, bend.Z)).Select(spot => (spot.X, spot.Y))]))];
            var sheet = new Model($"Ruts {site.Place.Name}", m =>
            {
                foreach (var track in tracks)
                    RoadWorks.Lay(m, ground, track);
                m.All.At(-origin);
            }, Finishes.Paving);
            site.Plan.Scenery.Add(new PlacedProp(sheet, new Pose(origin)));
        }

        /// <summary>Lays flagstones over a rectangle given by its centre. A few are missing.</summary>
        public void Pave(Color color, float x, float z, float width, float depth, float slab = 1.5f) =>
            site.Pave(color, slab, (x, z, width, depth));

        /// <summary>Lays flagstones over several rectangles that are seen together, and so had better be drawn as one.</summary>
        public void Pave(Color color, float slab, params (float X, float Z, float Width, float Depth)[] areas)
        {
            var bed = color.Tone(0.6f).Mix(Palette.Dirt, 0.35f).Mix(Palette.Moss, 0.15f);
            foreach (var (x, z, width, depth) in areas)
            {
                site.Field(bed, x, z, width - 1, depth - 1);
                var center = site.Ground.PointAt(site.Spot(x, z));
                site.Plan.Footprints.Stake(new Pose(center), new Vector3(width + 1, 0, depth + 1), Claim.Barren);
            }

            var (middleX, middleZ) = (areas.Average(area => area.X), areas.Average(area => area.Z));
            site.Drape(middleX, middleZ, 0.025f, m =>
            {
                foreach (var (x, z, width, depth) in areas)
                {
                    m.Group(() =>
                    {
                        GroundMarkings.Flagstones(m, color, width, depth, slab);
                        GroundMarkings.Neglect(m, width, depth, slab, point => site.Ground.ColorAt(site.Spot(x, z) + point.XZ));
                    }).At(x - middleX, 0, z - middleZ);
                }
            });
        }

        /// <summary>Lays a flat model of its own over the ground, following every fold of it.</summary>
        public void Drape(float x, float z, float lift, Action<MeshBuilder> build)
        {
            var center = site.Ground.PointAt(site.Spot(x, z));
            var sheet = new Model($"Ground {(int)center.X} {(int)center.Z}", m =>
            {
                build(m);
                m.All.Warp(point => point with { Y = point.Y + site.Ground.HeightAt(center.XZ + point.XZ) - center.Y + lift });
            }, Finishes.Paving);
            site.Plan.Scenery.Add(new PlacedProp(sheet, new Pose(center)));
        }
    }
}
