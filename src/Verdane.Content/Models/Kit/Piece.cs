using System.Runtime.InteropServices;

namespace Verdane.Content.Models;

/// <summary>A run of a builder's triangles and marks. Operations apply at once, in the order they are chained, about the origin.</summary>
public readonly record struct Piece(MeshBuilder Builder, int FirstCorner, int EndCorner, int FirstMark, int EndMark)
{
    public Span<Corner> Corners => CollectionsMarshal.AsSpan(Builder.Corners)[FirstCorner..EndCorner];

    public Bounds Extent
    {
        get
        {
            var min = new Vector3(float.MaxValue);
            var max = new Vector3(float.MinValue);
            foreach (ref var corner in Corners)
            {
                min = Vector3.Min(min, corner.Position);
                max = Vector3.Max(max, corner.Position);
            }

            return Corners.IsEmpty ? default : new Bounds(min, max);
        }
    }

    public Piece At(float x, float y, float z) => At(new Vector3(x, y, z));

    public Piece At(Vector3 offset) => Apply(Matrix4x4.CreateTranslation(offset));

    /// <summary>Degrees, applied Z, X, Y. <c>Turn(x: 90)</c> lays what stood along +Y along +Z.</summary>
    public Piece Turn(float x = 0, float y = 0, float z = 0) =>
        Apply(Matrix4x4.CreateFromYawPitchRoll(float.DegreesToRadians(y), float.DegreesToRadians(x), float.DegreesToRadians(z)));

    public Piece Scale(float factor) => Scale(factor, factor, factor);

    public Piece Scale(float x, float y, float z) => Apply(Matrix4x4.CreateScale(x, y, z));

    /// <summary>Turns the piece so that its +Y axis points along <paramref name="direction"/>.</summary>
    public Piece Toward(Vector3 direction)
    {
        var level = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        return Apply(Matrix4x4.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), MathF.Atan2(level, direction.Y), 0));
    }

    public Piece Apply(Matrix4x4 matrix)
    {
        foreach (ref var corner in Corners)
            corner.Position = Vector3.Transform(corner.Position, matrix);
        for (var i = FirstMark; i < EndMark; i++)
            Builder.Marks[i] = Builder.Marks[i].Moved(matrix);
        return matrix.GetDeterminant() < 0 ? InsideOut() : this;
    }

    public Piece InsideOut()
    {
        var corners = Corners;
        for (var i = 0; i < corners.Length; i += 3)
            (corners[i + 1], corners[i + 2]) = (corners[i + 2], corners[i + 1]);
        return this;
    }

    /// <summary>Moves every corner: bend, flare, sag.</summary>
    public Piece Warp(Func<Vector3, Vector3> move)
    {
        foreach (ref var corner in Corners)
            corner.Position = move(corner.Position);
        return this;
    }

    /// <summary>Narrows the piece towards its top, where its width and depth are scaled by these factors.</summary>
    public Piece Taper(float x, float z)
    {
        var (min, max) = Extent;
        return Warp(point => point * Vector3.Lerp(Vector3.One, new Vector3(x, 1, z), (point.Y - min.Y) / (max.Y - min.Y)));
    }

    /// <summary>Roughens the piece by up to <paramref name="reach"/> metres without opening its seams.</summary>
    public Piece Jitter(float reach)
    {
        var salt = Builder.Seed + FirstCorner;
        return Warp(point =>
            point + reach * new Vector3(Hash.Signed(point, salt), Hash.Signed(point, salt + 1), Hash.Signed(point, salt + 2)));
    }

    /// <summary>Adds a copy and returns the copy alone.</summary>
    public Piece Copy()
    {
        var start = Builder.Here;
        Builder.Corners.AddRange(Corners.ToArray());
        Builder.Marks.AddRange(Builder.Marks.GetRange(FirstMark, EndMark - FirstMark));
        return Builder.Since(start);
    }

    /// <summary>Adds the mirror image across X = 0 and returns both halves.</summary>
    public Piece MirrorX() => With(Copy().Scale(-1, 1, 1));

    /// <summary>Adds the mirror image across Z = 0 and returns both halves.</summary>
    public Piece MirrorZ() => With(Copy().Scale(1, 1, -1));

    /// <summary>Adds the back of each face, for leaves, cloth and paper.</summary>
    public Piece TwoSided() => With(Copy().InsideOut());

    /// <summary>Makes a row of <paramref name="count"/> in all, each a step further than the last.</summary>
    public Piece Repeat(int count, float x = 0, float y = 0, float z = 0)
    {
        for (var i = 1; i < count; i++)
            Copy().At(x * i, y * i, z * i);
        return Builder.Since(this);
    }

    /// <summary>Makes <paramref name="count"/> in all, evenly spaced around the Y axis.</summary>
    public Piece Around(int count)
    {
        for (var i = 1; i < count; i++)
            Copy().Turn(y: 360f * i / count);
        return Builder.Since(this);
    }

    /// <summary>Marks the box that bounds the piece right now as blocking the way. Call it before turning the piece.</summary>
    public Piece Solid()
    {
        var (min, max) = Extent;
        var size = Vector3.Max(max - min, new Vector3(0.02f));
        return With(Builder.Mark(Mark.Solid).Scale(size.X, size.Y, size.Z).At((min + max) / 2));
    }

    /// <summary>Binds the piece rigidly to one bone.</summary>
    public Piece Bone(int bone) => Bones(_ => new BoneBlend(bone));

    /// <summary>Binds the piece to <paramref name="first"/> at one point, easing over to <paramref name="second"/> at another.</summary>
    public Piece Bones(int first, Vector3 from, int second, Vector3 to) => Bones(point =>
        new BoneBlend(first, second, Scalar.Clamp(Vector3.Dot(point - from, to - from) / (to - from).LengthSquared(), 0, 1)));

    public Piece Bones(Func<Vector3, BoneBlend> weigh)
    {
        Builder.IsSkinned = true;
        foreach (ref var corner in Corners)
            corner.Bones = weigh(corner.Position);
        return this;
    }

    private Piece With(Piece later) => this with { EndCorner = later.EndCorner, EndMark = later.EndMark };
}
