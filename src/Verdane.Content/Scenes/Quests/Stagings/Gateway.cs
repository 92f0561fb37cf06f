/*
 * Builds a solid gate and a StoryGate that holds the step, the obstacle, the motor sound and the
 * leaf to slide.
 */
namespace Verdane.Content.Scenes;

/// <summary>A gate that the step opens.</summary>
public sealed record Gateway(QuestSite Place) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        var leaf = root.Child("Leaf").OnLayer(LayerType.WorldCollision);
        leaf.Add(Fences.PrisonGate);
        // The sizes follow the model: a gate 4 wide gets an obstacle of radius 2 and slides 4 to
        // the right, its full width.
        var box = Fences.PrisonGate.Bounds;
        leaf.Add(new BoxCollider { Center = box.Center, Size = box.Size });
        root.Add(new NetObject());
        root.Add(new StoryGate
        {
            openingStep = staged.Step,
            obstacle = root.Add(new WalkObstacle { Radius = box.HalfSize.X }),
            leaf = leaf.Transform,
            motor = root.AddSpeaker(PropSounds.ElectricHum, farDistance: 50),
            slide = Vector3.Right * box.Size.X,
        });
    }
}
