namespace Verdane.Content.Scenes;

/// <summary>A keypad, and the door beside it that opens to the code.</summary>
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

    internal override void Link(StagedStep staged)
    {
        var door = staged.Scene.Nearest<TopDownDoorController>(Place.Position);
        var threshold = door.Object.Child("Threshold").At(door.Require<BoxCollider>().Center.Flat);
        door.Object.Add(new StoryDoor
        {
            openingStep = staged.Step,
            door = door,
            obstacle = threshold.Add(new WalkObstacle { Radius = 0.7f, Enabled = false }),
        });
    }
}
