using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Describes a one-room building whose door is in the middle of its +Z wall.</summary>
public sealed record BuildingDesign(string Name, float Width, float Depth)
{
    public float Height { get; init; } = 3;

    public Cladding Cladding { get; init; }

    public Color WallColor { get; init; } = Plaster;

    public Color TrimColor { get; init; } = White;

    public Color RoofColor { get; init; } = RoofTile;

    public Color FloorColor { get; init; } = Wood;

    /// <summary>How far the ridge stands above the eaves. At zero the roof is flat.</summary>
    public float Rise { get; init; } = 2;

    /// <summary>Whether a gable faces the front, rather than the eaves.</summary>
    public bool IsGableFronted { get; init; }

    /// <summary>A storey that is only seen from outside, and hides with the roof.</summary>
    public bool HasUpperStorey { get; init; }

    public bool HasChimney { get; init; }

    public bool HasCurtains { get; init; }

    public bool HasStainedGlass { get; init; }

    public DoorDesign Door { get; init; } = new(Doors.Panelled, Teal.Tone(0.75f));

    /// <summary>Above zero, an open gateway this wide takes the place of the door.</summary>
    public float Gateway { get; init; }

    public string? Sign { get; init; }

    /// <summary>Whether it was built for work rather than for living in.</summary>
    public bool IsPublic => Cladding == Cladding.Masonry && Sign is not null;

    public Action<MeshBuilder>? Furnish { get; init; }

    /// <summary>Adds to the part that hides: a steeple, an awning.</summary>
    public Action<MeshBuilder>? Crown { get; init; }

    public Building Build() => new(
        new Model(Name, m => Walls.GroundFloor(m, this), Finishes.Structure),
        new Model($"{Name} roof", m => Roofs.Build(m, this), Finishes.Structure),
        new Vector3(Width, Height, Depth)) { Door = Door };
}
