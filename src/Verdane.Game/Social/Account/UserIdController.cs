namespace Verdane.Game.Social;

/// <summary>The name by which the social services know the player.</summary>
public static class UserIdController
{
    public static string GetLocalUserId() => CloudDatabase.Instance.UserName;
}
