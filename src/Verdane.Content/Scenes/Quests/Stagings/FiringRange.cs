/*
 * Sets up three pop-up targets and a controller that is told which weapon the ammunition is for.
 * Each stand gets its own body, health, scoring zone and step controller, and all three
 * controllers serve the same step. Build adds the whole bank under root before it makes it blink,
 * so the figures are among the meshes that light up.
 */
namespace Verdane.Content.Scenes;

/// <summary>Figures that fall when shot, set up before the firing line, and ammunition for as long as it takes.</summary>
public sealed record FiringRange(QuestSite Line, Item Weapon) : Staging(Line)
{
    /// <summary>All along the line, the figures are what to turn to.</summary>
    protected override float? SpotRadius => 3.5f;

    internal override void Build(SceneObject root, StagedStep staged)
    {
        root.Add(new QuestAmmoController { storyQuestStep = staged.Step, item = Weapon });
        foreach (var side in (ReadOnlySpan<float>)[-1.4f, 1.8f, 4.8f])
        {
            var stand = root.Child("PopUp").At(side, 0, 4.5f).Turned(180);
            PracticeTargets.OfferToAim(stand).Add(new NetObject());
            // Cover takes the world position, so the stand has to be placed first.
            Island.Cover(stand.Transform.Position, radius: 0.5f);

            var figure = Targets.PopUp.AddTo(stand).OnLayer(LayerType.Enemy);
            figure.Add(new BoxCollider { Size = new(0.8f, 1.7f, 0.2f), Center = new(0, 0.85f, 0) });
            var health = figure.Add(new ShootingTargetHealth
            {
                canBeShooted = true,
                damageLayerMask = LayersConverter.GetLayerMask(LayerType.Ignore_Raycast),
            });
            // The scoring zone lies on the same layer that damageLayerMask names above; change
            // both together.
            var scoring = figure.Child("Score").At(0, 0.85f, 0).OnLayer(LayerType.Ignore_Raycast);
            scoring.AddTrigger(1);
            scoring.Add(new ShootingTargetPointHolder { point = 10 });
            stand.Add(new ShootingRangeQuestController
            {
                questStep = staged.Step,
                target = figure.Add(new ShootingRangeTarget { health = health }),
            });
        }

        Blink(root, staged.Step);
    }
}
