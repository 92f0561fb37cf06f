namespace Verdane.Content.Templates;

/// <summary>The targets that daily quests put into an area.</summary>
public static class HordeEvents
{
    /// <summary>A leaking drum that the infected defend.</summary>
    public static readonly Template Destroy = new("DestroyTarget", root =>
    {
        var (health, model) = AddTarget(root, Goods.ToxicDrum, "HordeTarget_Destroy");
        health.canRegenerateHp = true;
        health.regenDelay = 8;
        BodyEffects.AcidPool(model, 1.6f);

        // The automatic aim finds what is no enemy by a collider of this layer, on the object that has the health.
        root.Layer = LayersConverter.GetLayerNr(LayerType.Interactable);
        root.AddTrigger(radius: 0.3f);
        FrontEnd.Current.Fittings.AddAimPoint(root, root.Child("Heart").At(0, 0.6f, 0).Transform);
        root.Add(new DestroyTargetWithHordeController
        {
            health = health,
            visualObjects = [model],
            scalableZombieStats = EnemyBalance.MiniBoss,
            healthPercToRegenPerSecond = 0.03f,
        });
    });

    /// <summary>A generator whose noise draws the infected once it has been started.</summary>
    public static readonly Template Protect = new("ProtectTarget", root =>
    {
        var (health, model) = AddTarget(root, Machines.Generator, "HordeTarget_Protect");

        // Those who attack it stand all round it, so the defenders' shots must pass it by.
        model.OnLayer(LayerType.NPC);
        var handle = root.Child("Handle");
        var starter = handle.AddUsable(
            new ManualPointerTarget(), "HordeTarget_Protect", Icons.Power, InteractionType.None, height: 1.4f);
        root.Add(new PointerTargetSynchronizer { pointerTarget = starter });
        var hum = root.AddSpeaker(farDistance: 30);
        hum.Clip = VehicleSounds.Engine;
        hum.Loop = true;
        root.Add(new AggroTarget { health = health, targetTransform = root.Transform, floorTransform = root.Transform });
        var defence = root.Add(new ProtectTargetFromHordeController
        {
            health = health,
            visualObjects = [model],
            interactTrigger = handle,
            starter = starter,
            upgradeStrategy = PlayerBalance.Stats,
            numberOfPlayerHealthToCombine = 4,
            timedInfoTitleKey = "HordeTarget_ProtectStarted",
        });
        defence.OnActivated.Wire(hum.Play);
        defence.OnDeactivated.Wire(hum.Stop);
        starter.WhenUsed(defence.ActivateEvent);
    });

    private static (DestroyableObjectHealth Health, SceneObject Model) AddTarget(SceneObject root, Model look, string titleKey)
    {
        root.Tagged(GameTags.DailyQuest).Add(new NetObject { Quota = Quotas.HordeTargets });
        root.Add(new NetTransform());
        root.Add(new MapAgent());
        var health = root.Add(new DestroyableObjectHealth());
        var model = root.Child("Model").OnLayer(LayerType.Enemy);
        root.Add(new EnemyHitFlash { strength = FrontEnd.Current.Fittings.HitFlash, health = health, visual = model.Add(look) });
        model.Add(new CapsuleCollider { Radius = 0.5f, Height = 1.7f, Center = Vector3.Up * 0.7f });
        root.Add(new WalkObstacle { Radius = 0.55f });
        root.Child("Panel").At(0, 1.7f, 0).Add(new ShowEnemyInfo
        {
            tag = GameTags.ZombieNest,
            titleLocalizationKey = titleKey,
            showHealthBarOnFull = true,
            shouldDisplayDamageInfo = true,
            minDistanceToAutoShow = 27,
            maxDistanceToHide = 30,
        });
        return (health, model);
    }
}
