namespace Verdane.Game.Enemies;

/// <summary>A part of an enemy that lets it keep a target from further away.</summary>
public interface IAdditionalAggroStaleCondition
{
    float AdditionalAggroStaleRange { get; }
}
