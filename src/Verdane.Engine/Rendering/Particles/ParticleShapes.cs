namespace Verdane.Engine.Rendering;

/// <summary>Turns particles into triangles for one camera.</summary>
internal static class ParticleShapes
{
    public static void Add(DynamicGeometry geometry, ParticleStyle style, ReadOnlySpan<Particle> particles, Pose frame, Transform camera)
    {
        var (right, up) = style.Form == ParticleForm.Level ? (Vector3.UnitX, Vector3.UnitZ) : (camera.Right, camera.Up);
        var view = camera.Forward;
        foreach (ref readonly var particle in particles)
        {
            var age = particle.Age / particle.Life;
            var size = particle.Size * style.SizeOverLife.Evaluate(age);
            var color = particle.Color * style.ColorOverLife.Evaluate(age);
            var center = frame * particle.Position;
            switch (style.Form)
            {
                case ParticleForm.Solid when style.Mesh is { } mesh:
                    AddSolid(geometry, mesh, new Pose(center, Quaternion.AroundAxis(particle.SpinAxis, particle.Angle)), size, color);
                    break;
                case ParticleForm.Streak:
                    var motion = frame.Rotation * particle.Velocity;
                    var along = (motion * style.StreakTime + motion.Normalized * size) / 2;
                    geometry.AddQuad(center, Vector3.Cross(along, view).Normalized * (size / 2), along, color);
                    break;
                default:
                    var (sin, cos) = MathF.SinCos(particle.Angle * Scalar.ToRadians);
                    geometry.AddQuad(center, (right * cos + up * sin) * (size / 2), (up * cos - right * sin) * (size / 2), color);
                    break;
            }
        }
    }

    private static void AddSolid(DynamicGeometry geometry, Mesh mesh, Pose pose, float size, Color color)
    {
        var first = 0;
        for (var vertex = 0; vertex < mesh.Positions.Length; vertex++)
        {
            var shade = vertex < mesh.Colors.Length ? mesh.Colors[vertex] * color : color;
            var normal = vertex < mesh.Normals.Length ? pose.Rotation * mesh.Normals[vertex] : Vector3.UnitY;
            first = geometry.AddVertex(pose * (mesh.Positions[vertex] * size), shade, normal: normal) - vertex;
        }

        for (var index = 0; index + 2 < mesh.Indices.Length; index += 3)
            geometry.AddTriangle(first + mesh.Indices[index], first + mesh.Indices[index + 1], first + mesh.Indices[index + 2]);
    }
}
