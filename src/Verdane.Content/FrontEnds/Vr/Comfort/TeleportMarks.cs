using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The light that shows where a teleport leads: a beam's material, and the mark on the ground.</summary>
internal static class TeleportMarks
{
    public static readonly Material Light = new()
    {
        Name = "Teleport light", Blend = BlendMode.Alpha, IsLit = false, IsFogged = false, IsDoubleSided = true,
    };

    private const int MarkSides = 32;
    private const float VeilHeight = 0.5f;

    /// <summary>The ring on the ground that the player will stand in.</summary>
    private static readonly Model Ring = new("Teleport ring", m => m.Pipe(0.34f, 0.29f, 0.015f, Color.White, MarkSides), Light);

    /// <summary>Shows where the player will look.</summary>
    private static readonly Model Arrow =
        new("Teleport arrow", m => m.Face(Color.White, new(0, 0, 0.56f), new(0.13f, 0, 0.4f), new(-0.13f, 0, 0.4f)), Light);

    private static readonly Model Veil = new("Teleport veil", m =>
        m.Skin(Color.White, RoundShapes.Ring(0.3f, 0.3f, 0, MarkSides), RoundShapes.Ring(0.3f, 0.3f, VeilHeight, MarkSides))
            .Paint((at, _) => Color.White.WithAlpha(0.35f * (1 - at.Y / VeilHeight))), Light);

    public static TeleportIndicator Add(SceneObject owner)
    {
        var mark = owner.Child("TeleportMark");
        return mark.Add(new TeleportIndicator
        {
            Ring = AddTo(mark, Ring), Arrow = AddTo(mark, Arrow), Cylinder = AddTo(mark, Veil),
            walkingColor = Theme.Info, sprintigColor = Theme.Gold, cooldownColor = Theme.Muted, InvalidColor = Theme.Danger,
        });
    }

    /// <summary>Adds a mark for a place on the ground that always has one colour.</summary>
    public static SceneObject Add(SceneObject owner, Color color)
    {
        var mark = owner.Child("TeleportMark");
        foreach (var part in (ReadOnlySpan<Model>)[Ring, Arrow, Veil])
            AddTo(mark, part).Tint = color;
        return mark;
    }

    private static MeshVisual AddTo(SceneObject mark, Model part)
    {
        var visual = mark.Child(part.Name).At(0, 0.03f, 0).Add(part);
        visual.CastsShadows = false;
        return visual;
    }
}
