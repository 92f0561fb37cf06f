namespace Verdane.Content.Models;

/// <summary>A weapon in pieces. The origin is the grip; a barrel runs along +Z and a blade along +Y.</summary>
public sealed class WeaponModel
{
    internal WeaponModel(
        string name,
        Action<MeshBuilder> body,
        Action<MeshBuilder>? slide = null,
        Action<MeshBuilder>? magazine = null,
        params (string Mark, Action<MeshBuilder> Build)[] hinged)
    {
        Body = new Model($"{name} body", body);
        Slide = slide is null ? null : new Model($"{name} slide", slide);
        Magazine = magazine is null ? null : new Model($"{name} magazine", magazine);
        Hinged = hinged.ToDictionary(part => part.Mark, part => new Model($"{name} {part.Mark.ToLowerInvariant()}", part.Build));
        Whole = new Model(name, Assemble);
    }

    /// <summary>Every piece in one mesh, with the marks: for icons, drops and weapons whose pieces need not move.</summary>
    public Model Whole { get; }

    public Model Body { get; }

    /// <summary>What is drawn back: a slide, a pump, a bolt, a bow's string or a grenade's pin. It shares the body's origin.</summary>
    public Model? Slide { get; }

    /// <summary>Hangs from its own origin, which goes at <see cref="ItemMarks.Magazine"/>.</summary>
    public Model? Magazine { get; }

    /// <summary>What swings on the body, each part about the mark of its name.</summary>
    public IReadOnlyDictionary<string, Model> Hinged { get; }

    /// <summary>What is shown of it in a hand.</summary>
    public IEnumerable<Model> Pieces => new[] { Body, Slide, Magazine }.OfType<Model>().Concat(Hinged.Values);

    public static implicit operator Model(WeaponModel weapon) => weapon.Whole;

    private void Assemble(MeshBuilder m)
    {
        m.Add(Body);
        if (Slide is not null)
            m.Add(Slide);
        if (Magazine is not null)
            m.Add(Magazine).Apply(Body.Mark(ItemMarks.Magazine).Frame);
        foreach (var (mark, part) in Hinged)
            m.Add(part).Apply(Body.Mark(mark).Frame);
    }
}
