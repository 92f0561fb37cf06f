namespace Verdane.Engine.Rendering;

/// <summary>Shows the particles of one emitter to one camera, each as a copy of the same mesh.</summary>
internal readonly struct ParticleShapes(ParticleStyle style, Pose frame, Transform camera)
{
    /// <summary>
    /// How wide a particle is drawn at most, for each metre between it and the eye. A puff of smoke before the face would be all that one sees.
    /// </summary>
    private const float WidthPerMetre = 0.4f;

    /// <summary>It has no normals to speak of, so it is lit as level ground is, whichever way it turns.</summary>
    private static readonly Mesh Card = new()
    {
        Name = "Particle",
        Positions = [new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0), new(-0.5f, -0.5f, 0)],
        Normals = new PackedDirection[4],
        Uvs = [Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY],
        Indices = [0, 1, 2, 0, 2, 3],
    };

    private readonly Vector3 right = style.Form == ParticleForm.Level ? Vector3.UnitX : camera.Right;
    private readonly Vector3 up = style.Form == ParticleForm.Level ? Vector3.UnitZ : camera.Up;
    private readonly Vector3 view = camera.Forward;
    private readonly Vector3 eye = camera.Position;

    /// <summary>All copies are drawn in the style of the first, so solid particles that will dissolve begin to at birth.</summary>
    private readonly float densest = !style.Material.IsBlended && style.ColorOverLife.Evaluate(1).A < 1 ? 0.996f : 1;

    public Mesh Mesh { get; } = style is { Form: ParticleForm.Solid or ParticleForm.Upright, Mesh: { } solid } ? solid : Card;

    public DrawInstance Of(in Particle particle, Visual emitter)
    {
        var age = particle.Age / particle.Life;
        var color = particle.Color * style.ColorOverLife.Evaluate(age);
        var place = frame * particle.Position;
        var size = particle.Size * style.SizeOverLife.Evaluate(age);
        if (style.Form is not (ParticleForm.Level or ParticleForm.Streak or ParticleForm.Upright))
            size = MathF.Min(size, Vector3.Distance(place, eye) * WidthPerMetre);
        if (!style.Material.IsBlended)
            size = LeaveViewsClear(size, place);
        var toWorld = Turned(particle, size);
        toWorld.Translation = place;
        return new DrawInstance(toWorld, color.WithAlpha(MathF.Min(color.A, densest)) * emitter.Tint, emitter.Flash);
    }

    private static Matrix4x4 Spanning(Vector3 width, Vector3 height) =>
        Matrix4x4.Create(new Vector4(width, 0), new Vector4(height, 0), Vector4.Zero, Vector4.UnitW);

    private static Matrix4x4 Standing(Vector3 motion, float angle, float size)
    {
        var along = motion == Vector3.Zero ? Vector3.UnitY : motion.Normalized;
        var side = Vector3.Cross(along, MathF.Abs(along.X) > 0.9f ? Vector3.UnitZ : Vector3.UnitX).Normalized;
        var (sin, cos) = MathF.SinCos(angle * Scalar.ToRadians);
        var width = side * cos + Vector3.Cross(along, side) * sin;
        return Matrix4x4.Create(
            new Vector4(width * size, 0), new Vector4(along * size, 0), new Vector4(Vector3.Cross(width, along) * size, 0), Vector4.UnitW);
    }

    private float LeaveViewsClear(float size, Vector3 place)
    {
        foreach (var view in RenderWorld.Current.ClearViews)
            size = MathF.Min(size, view.RoomAt(place, eye));
        return size;
    }

    private Matrix4x4 Turned(in Particle particle, float size)
    {
        if (style.Form == ParticleForm.Upright)
            return Standing(frame.Rotation * particle.Velocity, particle.Angle, size);
        if (Mesh != Card)
            return Matrix4x4.CreateFromQuaternion(Quaternion.AroundAxis(particle.SpinAxis, particle.Angle)) * Matrix4x4.CreateScale(size);

        if (style.Form == ParticleForm.Streak)
        {
            var motion = frame.Rotation * particle.Velocity;
            var along = motion * style.StreakTime + motion.Normalized * size;
            var width = MathF.Min(size, Vector3.Distance(frame * particle.Position, eye) * style.WidestSight * Scalar.ToRadians);
            return Spanning(Vector3.Cross(along, view).Normalized * width, along);
        }

        var (sin, cos) = MathF.SinCos(particle.Angle * Scalar.ToRadians);
        return Spanning((right * cos + up * sin) * size, (up * cos - right * sin) * size);
    }
}
