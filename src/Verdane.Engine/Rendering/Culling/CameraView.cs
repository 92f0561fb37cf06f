namespace Verdane.Engine.Rendering;

/// <summary>Works out what a camera sees: its matrices, its lights and its draw list. One instance serves frame after frame.</summary>
public sealed class CameraView
{
    private const float FinestDetailPixels = 1.5f;
    private const float FinestShadowTexels = 5;
    private const float CloseBy = 3;

    private readonly FigureBudget figures = new();
    private readonly List<(Lazy<Mesh> Mesh, Material Material, DrawInstance Instance, Bounds Box, DrawPasses Passes)> unmade = [];
    private Frustum frustum;
    private float layerDistance;
    private float detailFactor;
    private float finestDetail;
    private float finestShadow;
    private float smallestSize;
    private bool isOutlining;
    private bool isUnseen;

    public Camera Camera { get; private set; } = null!;

    public Atmosphere Atmosphere { get; private set; } = null!;

    public QualityProfile Quality { get; private set; } = null!;

    public float ShadowDistance => MathF.Min(Quality.ShadowDistance, Camera.ShadowDistance);

    public Vector3 Position { get; private set; }

    public Matrix4x4 WorldToClip { get; private set; }

    /// <summary>The chest of whoever must stay in sight.</summary>
    public Vector3? Focus { get; private set; }

    public DrawList Draws { get; } = new();

    public ViewLights Lights { get; } = new();

    public ViewBurns Burns { get; } = new();

    public ShadowVolume Shadow { get; } = new();

    public FocusOpening Opening { get; } = new();

    public void Look(Camera camera, QualityProfile quality)
    {
        RenderWorld.Current.LastLookFrame = Time.Frame;
        Camera = camera;
        Quality = quality;
        Atmosphere = camera.Atmosphere ?? Atmosphere.Current;
        Position = camera.Transform.Position;
        WorldToClip = camera.ViewMatrix * camera.ProjectionMatrix;
        Focus = camera.Focus.Exists() ? camera.Focus.Position + Vector3.UnitY : null;
        frustum = new Frustum(WorldToClip);
        detailFactor = 1 / quality.DetailScale;
        finestDetail = camera.HalfSizeAt(1).Y * 2 / (camera.Target?.Height ?? Display.Height) * FinestDetailPixels * detailFactor;
        smallestSize = float.DegreesToRadians(camera.SmallestSight);
        Lights.Choose(this, frustum);
        Burns.Choose(this);
        Shadow.Fit(this, FindLowestGround());
        finestShadow = Shadow.Radius * 2 / quality.ShadowMapSize * FinestShadowTexels;
        figures.Begin(quality.FineFigures);
        Draws.Clear();
        CollectVisuals();
        CollectOutlines();
        Draws.Finish();
        Opening.Update(this);
    }

    internal float Distance(in Bounds box) => Vector3.Max(Vector3.Abs(Position - box.Center) - box.HalfSize, Vector3.Zero).Length();

    /// <summary>The distance by which detail is chosen.</summary>
    internal float DetailDistance(in Bounds box) => Distance(box) * detailFactor;

    internal float FarthestDetailDistance(in Bounds box) => (Vector3.Abs(Position - box.Center) + box.HalfSize).Length() * detailFactor;

    /// <summary>Whether things of this size look too small to be drawn at all. Close by, everything is.</summary>
    internal bool Overlooks(float size, float detailDistance) => size < (detailDistance - CloseBy) * smallestSize;

    /// <summary>Whether a box is in the picture, and near enough for shadows to be seen on it.</summary>
    internal bool ShowsShadowsOn(in Bounds box) => DetailDistance(box) < ShadowDistance && frustum.Touches(box);

    /// <summary>The passes in which a detail of this size would be lost between pixels, or in the blur of a shadow's edge.</summary>
    internal DrawPasses PassesBlindTo(float size, Vector3 position) =>
        (size < Vector3.Distance(Position, position) * finestDetail ? DrawPasses.Picture : DrawPasses.None)
        | (size < finestShadow && !isOutlining ? DrawPasses.Shadow : DrawPasses.None);

    /// <summary>Whether so many figures in the picture are nearer to the focus that this one has to do without its details.</summary>
    internal bool IsLostInCrowd(Vector3 position) =>
        !isOutlining && Focus is { } focus && !figures.Admits(Vector3.Distance(focus, position));

    /// <summary>Whether everything in a box is in the picture, with no layer distance or focus that would single some of it out.</summary>
    internal bool SeesAllOf(in Bounds box) => layerDistance <= 0 && frustum.Encloses(box) && !MayHideFocus(box) && !IsAroundEyes(box);

    internal DrawPasses Test(in Bounds box, bool castsShadows)
    {
        var passes = !isUnseen && frustum.Touches(box) ? DrawPasses.Picture : DrawPasses.None;
        if (castsShadows && box.Size.LengthSquared() > finestShadow * finestShadow && Shadow.Catches(box, frustum))
            passes |= DrawPasses.Shadow;

        if (passes == DrawPasses.None || (layerDistance <= 0 && smallestSize <= 0))
            return passes;

        var distance = Distance(box);
        return (layerDistance > 0 && distance > layerDistance) || Overlooks(box.Size.Length(), distance * detailFactor) ? DrawPasses.None : passes;
    }

    internal DrawPasses Test(Visual visual, in Bounds box)
    {
        var passes = Test(box, visual.CastsShadows);
        if (passes == DrawPasses.None || visual.Tint.A <= 0)
            return DrawPasses.None;

        // Measured to the object, not to the box, so that the levels of one model change over at the same moment.
        var distance = Vector3.Distance(Position, visual.Transform.Position) * detailFactor;
        if (distance < visual.NearestDistance || distance >= visual.DrawDistance)
            return DrawPasses.None;

        if ((passes & DrawPasses.Picture) != 0)
            visual.LastSeenFrame = Time.Frame;

        return passes;
    }

    internal void Add(Visual visual, Mesh mesh, in DrawInstance instance, in Bounds box, DrawPasses passes)
    {
        for (var slot = 0; slot < mesh.PartCount; slot++)
            Add(mesh, slot, visual.MaterialOf(slot), instance, box, passes);
    }

    /// <summary>Adds a piece of the landscape. One that is not there yet is put off, so that all cores can share in making such pieces.</summary>
    internal void Add(Lazy<Mesh> mesh, Material material, in DrawInstance instance, in Bounds box, DrawPasses passes)
    {
        if (mesh.IsValueCreated)
            Add(mesh.Value, 0, material, instance, box, passes);
        else
            unmade.Add((mesh, material, instance, box, passes));
    }

    /// <summary>Has a piece of the landscape ready for when the camera turns.</summary>
    internal void MakeAhead(Lazy<Mesh> mesh) => Draws.Upcoming.Make(() => mesh.Value);

    internal void Add(Mesh mesh, int slot, Material material, in DrawInstance instance, in Bounds box, DrawPasses passes) =>
        Add(mesh, slot, material, new ReadOnlySpan<DrawInstance>(in instance), box, passes);

    /// <summary>The copies are all drawn in the style of the first.</summary>
    internal void Add(Mesh mesh, int slot, Material material, ReadOnlySpan<DrawInstance> copies, in Bounds box, DrawPasses passes)
    {
        if (mesh.IndexCount == 0 || passes == DrawPasses.None)
            return;

        var style = material.IsBlended ? copies[0].Style & ~DrawStyle.Fading : copies[0].Style;
        if (isOutlining)
        {
            if ((passes & DrawPasses.Picture) != 0)
                Draws.Outlined.Separate(mesh, slot, material, style).Add(copies, 0);

            return;
        }

        if ((passes & DrawPasses.Shadow) != 0 && !material.IsBlended)
            Draws.Shadows.Shared(mesh, slot, material.ForShadow, style & ~DrawStyle.Fading).Add(copies, 0);

        if ((passes & DrawPasses.Picture) != 0)
        {
            style |= material.CutAway && (MayHideFocus(box) || (material.Wind != 0 && IsAroundEyes(box))) ? DrawStyle.Obstructing : 0;
            var batch = material.IsBlended
                ? Draws.Blended.Separate(mesh, slot, material, style)
                : Draws.Solids.Shared(mesh, slot, material, style);
            batch.Add(copies, Vector3.Distance(Position, box.Center));
        }
    }

    private bool MayHideFocus(in Bounds box)
    {
        if (Focus is not { } focus || box.Max.Y < focus.Y)
            return false;

        var sight = focus - Position;
        var nearest = Position + sight * Scalar.Clamp(Vector3.Dot(box.Center - Position, sight) / sight.LengthSquared(), 0, 1);
        return Vector3.Distance(nearest, box.Center) < box.HalfSize.Length() + Camera.FocusRadius;
    }

    /// <summary>Whether a box is right before the player's own eyes, which would see nothing but the bough that they walk through.</summary>
    private bool IsAroundEyes(in Bounds box) => Focus is null && Distance(box) < Camera.LeafClearance;

    /// <summary>The lowest ground that the nearer part of the view reaches, or minus infinity where there is no terrain.</summary>
    private float FindLowestGround()
    {
        var lowestGround = float.PositiveInfinity;
        foreach (var terrain in RenderWorld.Current.Terrains)
        {
            if (Camera.Layers.Contains(terrain.Object.Layer))
                lowestGround = MathF.Min(lowestGround, terrain.LowestInView(this));
        }

        return float.IsFinite(lowestGround) ? lowestGround : float.NegativeInfinity;
    }

    private void CollectVisuals()
    {
        var visuals = RenderWorld.Current.Visuals;
        for (var i = 0; i < visuals.Count; i++)
        {
            visuals.Prepare(i + 4);
            if (visuals.RestingBox(i) is { } box && !frustum.Touches(box) && !Shadow.Catches(box, frustum))
                continue;

            var layer = visuals[i].Object.Layer;
            isUnseen = !Camera.Layers.Contains(layer);
            if (!isUnseen || Camera.UnseenShadows.Contains(layer))
            {
                layerDistance = Camera.LayerDistances[layer];
                smallestSize = float.DegreesToRadians(Camera.Finds.Contains(layer) ? Camera.SmallestFind : Camera.SmallestSight);
                visuals[i].Collect(this);
            }
        }

        (layerDistance, isUnseen, smallestSize) = (0, false, float.DegreesToRadians(Camera.SmallestSight));
        MakeLandscape();
    }

    private void MakeLandscape()
    {
        if (unmade.Count == 0)
            return;

        Parallel.ForEach(unmade, static piece => _ = piece.Mesh.Value);
        foreach (var (mesh, material, instance, box, passes) in unmade)
            Add(mesh.Value, 0, material, instance, box, passes);
        unmade.Clear();
    }

    private void CollectOutlines()
    {
        isOutlining = true;
        foreach (var outline in RenderWorld.Current.Outlines)
        {
            var first = Draws.Outlined.Batches.Length;
            foreach (var visual in outline.Width > 0 ? outline.Visuals : [])
            {
                if (visual.IndexInWorld >= 0 && visual.LastSeenFrame == Time.Frame && Camera.Layers.Contains(visual.Object.Layer))
                    visual.Collect(this);
            }

            if (Draws.Outlined.Batches.Length > first)
                Draws.Outlines.Add((outline, first..Draws.Outlined.Batches.Length));
        }

        isOutlining = false;
    }
}
