namespace Verdane.Content.Scenes;

/// <summary>A keypad that opens to its code.</summary>
public sealed record CodeLock(QuestSite Place, string Code) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        var keypad = Keypads.Add(root, Code);
        var opener = new TopDownOpenUIWindowInteractable
        {
            uiWindowDisplayer = root.Add(new WorldUIWindowDisplayer { windowType = InteractableWindowType.PinPad }),
            localPlayerTriggerEvents = root.AddPlayerZone(radius: 4),
        };
        root.AddUsable(opener, "Prop_Keypad", Icons.Lock, InteractionType.None, height: 1.6f);
        root.Add(new TopDownKeyPadQuestController { questStep = staged.Step, interactionController = opener, password = Code })
            .OnCodeEntered += keypad.Type;
        Blink(root, staged.Step);
    }
}
