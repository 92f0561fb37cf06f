namespace Verdane.Content.Scenes;

/// <summary>A spot on the ground or a floor that scenery leaves free. Its pose faces the way the thing put there should.</summary>
/// <param name="Name">Tells anchors of one kind apart; empty where any will do.</param>
/// <param name="Radius">The free space around a spot, or the extent of an area.</param>
public sealed record Anchor(Place Place, AnchorKind Kind, string Name, Pose Pose, float Radius)
{
    public Vector3 Position => Pose.Position;

    public bool IsArea => Kind is AnchorKind.Enemies or AnchorKind.Animals or AnchorKind.Gathering;

    public override string ToString() => $"{Place.Name}: {Kind} {Name} at {Position.XZ - Place.Spot:F1}";
}
