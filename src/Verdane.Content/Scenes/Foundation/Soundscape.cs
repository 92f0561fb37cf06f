/*
 * Two object trees are built here, one for music and one for ambience. On the music side a
 * controller holds a two-track player, the songs with their categories and a zone around the camp
 * that stands for the camp's category. On the ambience side each sound is a layer that carries an
 * area and a type, while trigger zones elsewhere in the tree carry only the area, so the area
 * value is what links a zone to its sound. The ambient controller is added after all the layers,
 * because it is given the ones found under the root.
 */
namespace Verdane.Content.Scenes;

/// <summary>The island's music and ambient sound.</summary>
internal static class Soundscape
{
    /// <summary>
    /// Handed to a layer as the sounds it silences. Open names both default layers, breeze and
    /// birds, while Wind names the breeze alone, so the birds are not on the list of the camp, the
    /// quarry or the stones.
    /// </summary>
    private static readonly AmbientTypesInArea Open = new(AmbientArea.Default, AmbientSoundType.Background | AmbientSoundType.Birds);
    private static readonly AmbientTypesInArea Wind = new(AmbientArea.Default, AmbientSoundType.Background);

    public static void Add(SceneDraft scene)
    {
        AddMusic(scene.Child("Music"));
        AddAmbience(scene.Child("Ambience"));
    }

    /// <summary>
    /// The source is added first, as the inner argument, and ends up on the same object as the
    /// fader that refers to it. Both music tracks and ambient beds are made this way.
    /// </summary>
    public static MusicFader AddTrack(SceneObject root, SoundSource source) => root.Add(new MusicFader { musicToFade = root.Add(source) });

    private static void AddMusic(SceneObject root)
    {
        // The initializer runs before the controller is added, so the two track objects and their
        // player are already there when it arrives. Each track has its own child, source and
        // fader, which lets one fade out as the other fades in.
        var controller = root.Add(new BackgroundMusicController
        {
            musicPlayer = root.Add(new TwoTrackMusicPlayer { track1Fader = Track("Track1"), track2Fader = Track("Track2") }),
            musicCategorySettings = [new(MusicCategory.Camp, 0.8f), new(MusicCategory.Outside, 0.75f), new(MusicCategory.Battle, 0.8f)],
            music =
            [
                .. Songs(MusicCategory.Camp, MusicTracks.Camp),
                .. Songs(MusicCategory.Outside, MusicTracks.Outside),
                .. Songs(MusicCategory.Battle, MusicTracks.Battle),
            ],
        });

        // Made after the controller because the area needs a reference to it, and then entered in
        // the controller's own list, so the two know each other. Camp is the only category that
        // gets an area here.
        var camp = root.Child("Camp").At(Places.Camp.Center);
        controller.areaObjects.Add(camp.Add(new BackgroundMusicArea
        {
            musicController = controller,
            triggerEvents = camp.AddPlayerZone(Places.Camp.Radius),
            Category = MusicCategory.Camp,
        }));

        MusicFader Track(string name) => AddTrack(root.Child(name), new SoundSource { Bus = GameAudio.Music, Priority = 0 });

        static IEnumerable<BackgroundMusicController.MusicInfo> Songs(MusicCategory category, SoundClip[] clips) =>
            clips.Select(clip => new BackgroundMusicController.MusicInfo(category, clip));
    }

    private static void AddAmbience(SceneObject root)
    {
        // The two default beds pass no silenced set and get no zone of their own.
        Bed(root, AmbientArea.Default, AmbientSounds.Breeze);
        Bed(root, AmbientArea.Default, AmbientSounds.Birds, type: AmbientSoundType.Birds);
        Area(AmbientArea.Camp, AmbientSounds.Camp, Wind, Places.Camp);
        Area(AmbientArea.Beach, AmbientSounds.Beach, Open, Places.Shore);
        Area(AmbientArea.Graveyard, AmbientSounds.Graveyard, Open, Places.Graveyard);
        Area(AmbientArea.Ship, AmbientSounds.Ship, Open, Places.Wreck);
        Area(AmbientArea.Lighthouse, AmbientSounds.Lighthouse, Open, Places.Lighthouse);
        Area(AmbientArea.ClimbingSpotLow, AmbientSounds.LowWind, Wind, Places.Quarry);
        Area(AmbientArea.ClimbingSpotMedium, AmbientSounds.MediumWind, Wind, Places.Stones);
        Area(AmbientArea.ClimbingSpotHigh, AmbientSounds.HighWind, Open, Places.RadioHill);
        Swarm(AmbientArea.Bee, AmbientSounds.Bees, FarmProps.Beehive);
        Swarm(AmbientArea.TrashCan, AmbientSounds.Flies, StreetProps.Dustbin);
        // Has to stay last: a layer that is added further down would not yet be there when the
        // children are searched.
        root.Add(new AmbientSoundsController { allAmbientSounds = root.GetAllInChildren<Ambient>() });

        void Area(AmbientArea area, SoundClip clip, AmbientTypesInArea silenced, Place place)
        {
            // The bed is placeless and hangs from the root, while the zone stands at the place. It
            // reaches 6 beyond the place's radius, so a place of radius 20 is heard from 26.
            Bed(root, area, clip, silenced);
            Zone(root.Child(place.Name).At(place.Center), area, place.Radius + 6);
        }

        // However many homes the island has, they share one layer and one emitter. Each home only
        // adds a zone, so a model that is placed nowhere leaves a layer that no zone names.
        void Swarm(AmbientArea area, SoundClip clip, Model home)
        {
            var layer = root.Child($"{area}");
            layer.Add(new AudioEmiterAmbient
            {
                AmbientSoundEnabler = new(new(area, AmbientSoundType.Background)),
                audioEmiter = layer.Add(new AudioEmiter
                {
                    audioSettings = new AudioData { AudioClip = clip, MinDistance = 3, MaxDistance = 14 },
                }),
                repeatCooldown = clip.Length,
                minMaxPitch = (-0.08f, 0.08f),
            });
            foreach (var pose in Island.PosesOf(home))
            {
                var spot = root.Child(home.Name).At(pose.Position);
                // Ties the area's background sound to this home's transform. The type has to match
                // the one the layer was enabled with above.
                Zone(spot, area, 7).spatialTiedAmbientTypes = [new(AmbientSoundType.Background, [spot.Transform])];
            }
        }
    }

    private static void Bed(
        SceneObject root,
        AmbientArea area,
        SoundClip clip,
        AmbientTypesInArea silenced = default,
        AmbientSoundType type = AmbientSoundType.Background)
    {
        // Area and type together name the layer, which keeps the default area's breeze and birds
        // on separate objects.
        var layer = root.Child($"{area} {type}");
        var fader = AddTrack(layer, new SoundSource { Clip = clip, Bus = GameAudio.Outdoors, Loop = true });
        // The source is read back from the fader, so that the layer and its fader work on the same
        // one.
        layer.Add(new AudioSourceAmbient
        {
            AmbientSoundEnabler = new(new(area, type), silenced),
            audioSource = fader.MusicToFade,
            audioFader = fader,
        });
    }

    /// <summary>
    /// Trigger and player zone share one object. The trigger is returned because a swarm still has
    /// to set its spatial ties, which a plain area leaves alone.
    /// </summary>
    private static AmbientSoundsTrigger Zone(SceneObject zone, AmbientArea area, float radius) =>
        zone.Add(new AmbientSoundsTrigger { area = area, triggerEvents = zone.AddPlayerZone(radius) });
}
