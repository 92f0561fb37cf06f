using System.Runtime.CompilerServices;

namespace Verdane.Content.Models;

/// <summary>Pictures of models on a clear ground. Each is drawn once, when it is first shown.</summary>
public static class ItemIcons
{
    private const int IconSize = 128;
    private const int LargeIconSize = 320;
    private const int PortraitSize = 256;

    /// <summary>The share of a standing figure's height that its head and shoulders take.</summary>
    private const float BustShare = 0.3f;

    private static readonly Matrix4x4 Front = View(yaw: 205, pitch: 22);
    private static readonly ConditionalWeakTable<object, Sprite> Pictures = [];
    private static readonly ConditionalWeakTable<Mesh, Sprite> Portraits = [];

    public static Sprite Of(Model model) => Pictures.GetValue(model, _ => Icon(model.Name, () => model.Mesh, BestView));

    /// <summary>A new picture of it in another finish.</summary>
    public static Sprite Of(Model model, Material finish) => Icon(model.Name, () => InFinish(model.Mesh, finish), BestView);

    /// <summary>The piece by itself, as it is cut for the given body.</summary>
    public static Sprite Of(Garment garment, Survivor wearer)
    {
        var mesh = wearer.MeshOf(garment);
        var view = garment.Slot == GarmentSlot.Back ? View(yaw: 25, pitch: 22) : Front;
        return Pictures.GetValue(mesh, _ => Icon(garment.Name, () => mesh, _ => view));
    }

    /// <summary>The head and shoulders of a figure that stands facing +Z.</summary>
    public static Sprite PortraitOf(Mesh figure) => Portraits.GetValue(figure, _ => new Sprite(figure.Name, () => DrawBust(figure)));

    private static Sprite Icon(string name, Func<Mesh> mesh, Func<Mesh, Matrix4x4> view) =>
        new(name, () => Draw(mesh(), view(mesh()), IconSize)) { MakesLarge = () => Draw(mesh(), view(mesh()), LargeIconSize) };

    private static Mesh InFinish(Mesh mesh, Material finish) => new()
    {
        Name = mesh.Name,
        Positions = mesh.Positions,
        Indices = mesh.Indices,
        Normals = mesh.Normals,
        Glow = mesh.Glow,
        Colors = [.. mesh.Colors.Select(color => Color.Mix(color * finish.Color, finish.Overlay, finish.OverlayAmount))],
    };

    private static Texture Draw(Mesh mesh, Matrix4x4 view, int size)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var position in mesh.Positions)
        {
            min = Vector3.Min(min, Vector3.Transform(position, view));
            max = Vector3.Max(max, Vector3.Transform(position, view));
        }

        using var painter = new IconPainter(size);
        return painter.Paint(mesh, view, (min + max) / 2, MathF.Max(max.X - min.X, max.Y - min.Y) * 1.12f);
    }

    private static Texture DrawBust(Mesh figure)
    {
        var view = View(yaw: 200, pitch: 5);
        var top = figure.Bounds.Max.Y;
        var span = top * BustShare;
        using var painter = new IconPainter(PortraitSize);
        return painter.Paint(figure, view, Vector3.Transform(new Vector3(0, top - span * 0.44f, 0), view), span);
    }

    /// <summary>
    /// Long things lie along the diagonal, seen from the side and shortened to look sturdier; flat ones are seen from above.
    /// </summary>
    private static Matrix4x4 BestView(Mesh mesh) => (mesh.Bounds.Max - mesh.Bounds.Min) switch
    {
        var size when size.Z > 0.6f && size.Z > size.Y * 2 && size.Z > size.X * 2.5f =>
            Matrix4x4.CreateScale(1, 1, MathF.Max(0.35f, MathF.Min(size.Y * 2.8f / size.Z, 0.7f))) * View(yaw: -102, pitch: 14, roll: 38),
        var size when size.Y > 0.6f && size.Y > size.X * 4 && size.Y > size.Z * 2.5f =>
            Matrix4x4.CreateScale(1, 0.7f, 1) * View(yaw: -102, pitch: 8, roll: -42),
        var size when size.Z > size.X * 2.5f && size.Z > size.Y => View(yaw: -102, pitch: 14, roll: size.Z > size.Y * 2 ? 35 : 12),
        var size when size.Y > size.X * 3 && size.Z > size.X * 1.15f => View(yaw: -102, pitch: 8, roll: -40),
        var size when size.Y < MathF.Min(size.X, size.Z) * 0.45f => View(yaw: 195, pitch: 52),
        _ => Front,
    };

    private static Matrix4x4 View(float yaw, float pitch, float roll = 0) => Matrix4x4.CreateFromQuaternion(
        Quaternion.AroundAxis(Vector3.UnitZ, roll) * Quaternion.FromEuler(new Vector3(pitch, yaw, 0)).Inverted);
}
