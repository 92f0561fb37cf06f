namespace Verdane.Content.Scenes;

public sealed record CodeLock(QuestSite Place, string Code) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        root.Child("Post").At(0, 0, -0.08f).Add(QuestProps.Post);
        root.Child("Keypad").At(0, 1.2f, 0).Add(Machines.Keypad);
        var opener = new TopDownOpenUIWindowInteractable
        {
            uiWindowDisplayer = root.Add(new WorldUIWindowDisplayer { windowType = InteractableWindowType.PinPad }),
            localPlayerTriggerEvents = root.AddPlayerZone(radius: 4),
        };
        root.AddUsable(opener, "Prop_Keypad", Icons.Lock, InteractionType.None, height: 1.6f);
        root.Add(new TopDownKeyPadQuestController { questStep = staged.Step, interactionController = opener, password = Code });
        Blink(root, staged.Step);
    }
}
