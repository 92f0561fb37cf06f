namespace Verdane.Content.Scenes;

/// <summary>A keypad, and the door beside it that opens to the code.</summary>
public sealed record CodeLock(QuestSite Place, string Code) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        FrontEnd.Current.Fittings.AddCodeEntry(root, staged.Step, Keypads.Add(root, Code));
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
