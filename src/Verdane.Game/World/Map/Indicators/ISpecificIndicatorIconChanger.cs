namespace Verdane.Game.World;

/// <summary>Gives an indicator the look that its target asks for. A look that it lacks changes nothing.</summary>
public interface ISpecificIndicatorIconChanger
{
    void ChangeIcon(SpecificMarkerIconType type);
}
