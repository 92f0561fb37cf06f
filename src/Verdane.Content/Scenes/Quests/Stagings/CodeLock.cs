namespace Verdane.Content.Scenes;

/// <summary>A keypad, and the door beside it that opens to the code.</summary>
public sealed record CodeLock(QuestSite Place, string Code) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        var keypad = Keypads.Add(root, Code);

        // It stays dark, and takes no code, until the story has a use for it.
        keypad.display.GetInChildren<UiCanvas>(includeInactive: true)!.Object.Add(new QuestItemEnabler { storyQuestStep = staged.Step });
        FrontEnd.Current.Fittings.AddCodeEntry(root, staged.Step, keypad);
        Blink(root, staged.Step);
    }

    internal override void Link(StagedStep staged)
    {
        var door = staged.Scene.Nearest<TopDownDoorController>(Place.Position);
        var threshold = door.Object.Child("Threshold").At(door.Require<BoxCollider>().Center.Flat);

        // The door itself belongs to whoever uses it, and at other times to nobody who could be asked to open it.
        threshold.Add(new NetObject());
        threshold.Add(new StoryDoor
        {
            openingStep = staged.Step,
            door = door,
            obstacle = threshold.Add(new WalkObstacle { Radius = 0.7f }),
        });
    }
}
