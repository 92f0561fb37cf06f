/*
 * Gives a player the sounds of its body under the walker's "Sounds" child and, through AddVoice, a
 * mouth for voice chat. Footsteps have two sets of sources, one for the local player and one heard
 * from a distance, and a distance switch turns both off together. Cries of pain and death hang on
 * the health's events and take their clips from the body in use. Add needs the controller's health
 * and models controller to be assigned already.
 */
namespace Verdane.Content.Templates;

/// <summary>The sounds of a player's own body: steps, heartbeat, hits and the last cry.</summary>
internal static class PlayerSoundParts
{
    public static void Add(PlayerDraft player, PlayerController controller)
    {
        var root = player.Root;
        var health = controller.Health;
        var sounds = player.Walker.Child("Sounds");
        root.Add(new PlayerSoundsController
        {
            emitter = sounds.Add(new AudioEmiter()),
            bodyHitmarkSounds = [ImpactSounds.BodyHitMark],
            headshotHitmarkSounds = [ImpactSounds.HeadHitMark],
            getHitSounds = [.. SurvivorSounds.GetHit],
            playerController = controller,
            playerHealth = health,
        });

        var feet = sounds.Child("Feet");
        // Nested under "Feet", so it goes silent together with the rest. It starts inactive and is
        // handed to the enabler, which keeps the close-up steps off other players' copies.
        var ownFeet = feet.Child("Own").Inactive();
        root.Add(new LocalPlayerObjectsEnabler { gameObjects = [ownFeet] });
        controller.CustomLODWithEvents = SilenceWhenFar(player, feet);
        // The distant pair uses the falloff from Distant, while the local pair are plain sources
        // with no distances set.
        feet.Add(new PlayerFootstepController
        {
            playerAnimatorEvents = player.Find<PlayerAnimatorEvents>(),
            playerSprintSynchronizer = root.Add(new PlayerSprintSynchronizer { sprintable = player.Find<ISprintable>() }),
            footstepsSounds = StepSounds.Walk,
            footstepLeft = feet.Add(Distant()),
            footstepRight = feet.Add(Distant()),
            localPlayerFootstepLeft = ownFeet.Add(new SoundSource()),
            localPlayerFootstepRight = ownFeet.Add(new SoundSource()),
            footstepVolumeRange = (0.6f, 0.7f),
            sprintingStepVolumeRange = (0.8f, 1),
            sprintingStepPitchRange = (1, 1.15f),
        });

        // The heartbeat controller and the fader are given this same source, so the fader acts on
        // the very loop that the controller plays.
        var heart = sounds.Add(new SoundSource { Clip = SurvivorSounds.Heartbeat, Loop = true });
        sounds.Add(new PlayerHeartBeatingController
        {
            playerHealth = health, playerLowHPSound = heart, lowHPSound = sounds.Add(new MusicFader { musicToFade = heart }),
        });

        var pain = sounds.Add(new HurtSoundController
        {
            playerModelsController = controller.PlayerModelsController,
            audioSource = sounds.Add(Distant()),
            health = health,
            maleAudioClips = SurvivorSounds.MalePain,
            femaleAudioClips = SurvivorSounds.FemalePain,
        });
        health.OnReceiveDamageEvent.Wire(pain.PlayRandomAudioClip);

        var cry = sounds.Add(new AudioSoundGenderSwitcher
        {
            playerModelsController = controller.PlayerModelsController,
            male = SurvivorSounds.MaleDeath,
            female = SurvivorSounds.FemaleDeath,
            source = sounds.Add(Distant()),
        });
        health.OnDeathEvent.Wire(cry.PlayDeathAudio);
    }

    /// <summary>Gives the player a mouth, from which the others hear them.</summary>
    public static void AddVoice(PlayerDraft player, PlayerVoice voice)
    {
        var mouth = player.Walker.Child("Mouth")
            .Add(new SoundSource { Positional = 1, NearDistance = 8, FarDistance = 45, Bus = GameAudio.VoiceChat });
        // The bones are required on the models controller's own object, which holds because
        // PlayerModels.Add puts the skeleton and the controller on the same body.
        var bones = player.Find<PlayerModelsController>().Object.Require<BoneTree>();
        // The mouth is a child of the walker and not of the head bone, so this constraint is what
        // carries it along with the head.
        player.Root.Add(new PositionConstraint { source = bones[BodyBone.Head], target = mouth.Transform });
        // The mouth comes first because NetVoice plays through it, and the voice's fields are
        // filled before it joins the root, so it is never there half set up.
        voice.voice = player.Root.Add(new NetVoice { Source = mouth });
        voice.properties = player.Find<PlayerCustomProperties>();
        player.Root.Add(voice);
        player.Root.Add(WalkieTalkies.AddNoises(new PlayerTalkController
        {
            voice = voice.voice,
            channel = voice,
            talkSource = mouth,
            additionalEffectsSource = player.Root.Add(new SoundSource { Bus = GameAudio.VoiceChat }),
            radios = GameAudio.PlayerRadios,
            noWalkieTalkieAudioMixer = GameAudio.VoiceChat,
        }));
    }

    /// <summary>The steps of players who are out of earshot would only take voices from nearer sounds.</summary>
    private static CustomLODWithEvents SilenceWhenFar(PlayerDraft player, SceneObject feet)
    {
        // The switch at 60 lies well beyond the 35 at which the steps fade out, so nothing audible
        // is cut off. A player at 50 still has active feet that nobody hears.
        CustomLODWithEvents.LODGroup near = new(0), far = new(60);
        near.Reached.Wire(() => feet.SetActive(true));
        far.Reached.Wire(() => feet.SetActive(false));
        // This sits on the walker and not on the feet, since there it would be switched off along
        // with them and could not bring them back.
        return player.Walker.Add(new CustomLODWithEvents { networkObject = player.Root.Require<NetObject>(), lODGroups = [near, far] });
    }

    /// <summary>
    /// A new source on each call, as each one is added as a separate component.
    /// </summary>
    private static SoundSource Distant() => new() { Positional = 1, NearDistance = 5, FarDistance = 35 };
}
