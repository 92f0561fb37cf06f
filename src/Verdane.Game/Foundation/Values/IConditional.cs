namespace Verdane.Game.Foundation;

/// <summary>Decides whether a zone offers its interaction.</summary>
public interface IConditional
{
    bool CheckCondition();
}
