/*
 * Flips an index between 0 and 1 and writes that name to the label.
 */
namespace Verdane.Game.UI;

/// <summary>A label that alternates between two names.</summary>
public sealed class ModelNameUpdater : Component
{
    [Wired] internal Label modelText;
    internal string[] modelNames = [];

    private int currentName = 1;

    public void StartWith(string shown, string other)
    {
        (modelNames, currentName) = ([shown, other], 1);
        // The index was just set to 1, so this flip lands on 0 and shows the first name.
        changeName();
    }

    public void changeName()
    {
        if (modelNames.Length < 2)
            return;

        currentName = 1 - currentName;
        modelText.Text = modelNames[currentName];
    }
}
