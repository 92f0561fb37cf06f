namespace Verdane.Content.Templates;

/// <summary>Gives an enemy its voice, the sounds of its wounds and its footfalls.</summary>
internal static class EnemyVoices
{
    private const int FootfallPriority = 200;

    public static EnemySoundPlayer Add(SceneObject root, CreatureVoice voice) => root.Add(new EnemySoundPlayer
    {
        enemySoundsContainer = Container(voice),
        defaultEnemyAudio = Speaker(root, farDistance: 40),
        bloodSplashAudio = Speaker(root, farDistance: 35),
        soundsVolume = { [EnemySoundType.idle] = 0.7f, [EnemySoundType.chaseWalk] = 0.75f, [EnemySoundType.chaseRun] = 0.85f },
    });

    public static void AddFootfalls(SceneObject root, EnemyClipEvents events, MotionGraph graph, EnemyKind kind)
    {
        var speaker = Speaker(root, farDistance: kind.IsHeavy ? 30 : 14);
        var takes = kind.IsHeavy ? StepSounds.Stomp : kind.Nature == EnemyNature.Undead ? StepSounds.Shuffle : StepSounds.Grass;
        speaker.Priority = FootfallPriority;
        string[] steps = [ClipEvents.StepLeft, ClipEvents.StepRight, ClipEvents.StepBackLeft, ClipEvents.StepBackRight];
        foreach (var step in steps.Intersect(graph.EventNames))
            events.On(step, () => speaker.PlayOnce(Rng.Pick(takes)));
    }

    public static SoundSource Speaker(SceneObject owner, float farDistance) =>
        owner.Add(new SoundSource { Bus = GameAudio.Sound, Positional = 1, NearDistance = farDistance / 6, FarDistance = farDistance });

    private static EnemySoundsContainer Container(CreatureVoice voice) => new()
    {
        rangedBloodSplashSounds = ImpactSounds.BulletInFlesh,
        meleeBloodSplashSounds = ImpactSounds.BladeInFlesh,
        soundsBySurface = { [HitSurfaceType.Kevlar] = ImpactSounds.BodyArmour, [HitSurfaceType.Metal] = ImpactSounds.Metal },
        soundsByType =
        {
            [EnemySoundType.death] = voice.Death,
            [EnemySoundType.headshot] = ImpactSounds.Headshot,
            [EnemySoundType.aggro] = voice.Aggro,
            [EnemySoundType.idle] = voice.Idle,
            [EnemySoundType.bloodSplash] = ImpactSounds.BloodSplash,
            [EnemySoundType.alertedScream] = voice.Scream,
            [EnemySoundType.chaseWalk] = voice.ChaseWalk,
            [EnemySoundType.chaseRun] = voice.ChaseRun,
            [EnemySoundType.attack] = voice.Attack,
            [EnemySoundType.flee] = voice.Flee,
            [EnemySoundType.chargeAttack] = voice.Charge,
        },
    };
}
