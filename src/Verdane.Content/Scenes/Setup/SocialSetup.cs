/*
 * Adds ads and push notifications at boot, then sign-in, cloud gifts and lobby chat in the menu,
 * and room chat on the map. Menu and map both call AddShared for the top-up window and friends,
 * but only the lobby chat takes the friends monitor it returns.
 */
namespace Verdane.Content.Scenes;

/// <summary>Chat and friends.</summary>
internal sealed class SocialSetup : AreaSetup
{
    public override void Boot(SceneDraft scene)
    {
        scene.Add(new RewardedAdsController());
        scene.Add(new PushNotificationManager());
    }

    public override void Menu(SceneDraft scene)
    {
        // The one that signed in at start-up went with its scene.
        scene.Add(new VrSignInController());
        scene.Add(new GiftsFromCloudMessagesController());
        LobbyChat.Add(scene, AddShared(scene));
    }

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        AddShared(scene);
        RoomChat.Add(scene);
    }

    private static FriendsDatabaseMonitor AddShared(SceneDraft scene)
    {
        TopUpWindow.Add(scene.Child("TopUp"), new IapLinkWindowController());
        var friends = scene.Child("Friends");
        // The inner Add runs first, so the database is on the object before its controller is
        // made.
        return friends.Add(new FriendsController { friendsDatabaseMonitor = friends.Add(new VRFiendsDatabase()) }).FriendsMonitor;
    }
}
