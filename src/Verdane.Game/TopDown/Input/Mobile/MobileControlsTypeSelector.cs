/*
 * Goes through every set on each call, switches its objects on or off by comparing types, then
 * raises onTypeChange, even if the type is the same as before.
 */
namespace Verdane.Game.TopDown;

/// <summary>Shows one set of on-screen controls and hides the others.</summary>
public sealed class MobileControlsTypeSelector : Component
{
    public readonly WiredEvent onTypeChange = new();

    internal List<InputByType> inputsTypes = [];

    public void SetInput(InputType type)
    {
        foreach (var set in inputsTypes)
        {
            foreach (var input in set.Inputs)
                input.SetActive(set.Type == type);
        }

        onTypeChange.Raise();
    }

    public sealed record InputByType(InputType Type, List<SceneObject> Inputs);
}
