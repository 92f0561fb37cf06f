namespace Verdane.Game.TopDown;

/// <summary>A readout of what is left of one exact class of held item.</summary>
public interface IUsageDisplayer
{
    Type DisplayType { get; }

    void Initialize(ItemBehavior item);

    void Disable();
}
