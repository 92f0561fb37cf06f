/*
 * Equips an enemy with its sounds in two separate steps. Add puts a sound player on the root, fed
 * by a container that joins the creature's own voice with impact sounds common to all.
 * AddFootfalls picks a step controller by variety, weight and nature, and puts it on the model
 * while its speakers stay on the root.
 */
namespace Verdane.Content.Templates;

/// <summary>Gives an enemy its voice, the sounds of its wounds and its footfalls.</summary>
internal static class EnemyVoices
{
    private const int FootfallPriority = 200;

    /// <summary>
    /// Voice and blood have a speaker each, so a wound need not share a source with a scream.
    /// </summary>
    public static EnemySoundPlayer Add(SceneObject root, CreatureVoice voice) => root.Add(new EnemySoundPlayer
    {
        enemySoundsContainer = Container(voice),
        defaultEnemyAudio = root.AddSpeaker(farDistance: 40),
        bloodSplashAudio = root.AddSpeaker(farDistance: 35),
        listsOfVolume = [new(EnemySoundType.idle, 0.7f), new(EnemySoundType.chaseWalk, 0.75f), new(EnemySoundType.chaseRun, 0.85f)],
    });

    public static void AddFootfalls(SceneObject root, SceneObject model, EnemyKind kind)
    {
        // Variety is tested first, so a crawler gets grasping sounds whatever its weight. Among
        // the others weight comes before nature: a heavy undead stomps and does not shuffle.
        BaseFootstepController feet = kind.Variety == BasicEnemyType.Crawler
            ? new GraspImpactSoundController { footstepsSounds = StepSounds.Grasp }
            : new EnemyFootstepController
            {
                footstepsSounds = kind switch
                {
                    { IsHeavy: true } => StepSounds.Stomp,
                    { Nature: EnemyNature.Undead } => StepSounds.Shuffle,
                    _ => StepSounds.Grass,
                },
                runFootstepsSounds = kind.IsHeavy ? StepSounds.Stomp : StepSounds.Walk,
                runFootstepVolume = (0.8f, 1),
            };
        (feet.footstepLeft, feet.footstepRight, feet.footstepVolumeRange) = (Foot(), Foot(), (0.8f, 1));
        model.Add(feet);

        // Called once for each foot, so left and right have separate speakers and one step need
        // not cut off the other.
        SoundSource Foot()
        {
            var speaker = root.AddSpeaker(farDistance: kind.IsHeavy ? 30 : 14);
            speaker.Priority = FootfallPriority;
            return speaker;
        }
    }

    /// <summary>
    /// The two dictionaries are filled by index and not replaced, so they must already exist in a
    /// new container, and any entries it starts with stay unless named here.
    /// </summary>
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
