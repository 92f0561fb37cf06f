namespace Verdane.Game.TopDown;

/// <summary>Decides whether a zone offers its interaction.</summary>
public interface IConditional
{
    bool CheckCondition();
}
