namespace Verdane.Content.Builds;

/// <summary>Which settings asset, scenes and player the program boots.</summary>
public enum BuildKind
{
    Pc,
    Phone,
    Vr,
}
