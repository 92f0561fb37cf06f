/*
 * Lays out a glowing circle between candles, with a trigger and the fittings that take Item for
 * the step.
 */
namespace Verdane.Content.Scenes;

/// <summary>A ring in which to put something down from the backpack.</summary>
public sealed record DropOff(QuestSite Place, Item Item) : Staging(Place)
{
    private const float Radius = 4;

    internal override void Build(SceneObject root, StagedStep staged)
    {
        // The candles stand 2 to either side of the centre, so the trigger reaches 2 beyond them.
        root.Child("Candles").At(Radius / 2, 0, 0).Add(GraveyardProps.Candles);
        root.Child("Candles").At(-Radius / 2, 0, 0).Add(GraveyardProps.Candles);
        GlowDuring(root, staged.Step);
        root.OnLayer(LayerType.Default).AddTrigger(Radius);
        FrontEnd.Current.Fittings.AddDropOff(root, staged.Step, Item);
        root.Add(new MultipleQuestsItemEnabler { storyQuestSteps = [staged.Step] });
    }
}
