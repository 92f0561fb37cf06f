namespace Verdane.Game.Enemies;

/// <summary>A humanoid on a short leash that is tied to where it stands.</summary>
public sealed class TutorialEnemyHumanoid : HumanoidEnemy
{
    internal float leashRange = 5;

    public void SetupData()
    {
        CentrePosition = SpawnPoint = Transform.Position;
        aggroController.SetSpawnerRadius(leashRange);
    }

    protected override void OnCreate() => SetupData();

    protected override void SetupDataFromInstantation()
    {
        base.SetupDataFromInstantation();
        SetupData();
    }
}
