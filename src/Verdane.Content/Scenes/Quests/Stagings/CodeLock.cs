namespace Verdane.Content.Scenes;

/// <summary>A keypad that opens to its code.</summary>
public sealed record CodeLock(QuestSite Place, string Code) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        FrontEnd.Current.Fittings.AddCodeEntry(root, staged.Step, Keypads.Add(root, Code));
        Blink(root, staged.Step);
    }
}
