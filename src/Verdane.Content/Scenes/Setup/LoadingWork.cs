namespace Verdane.Content.Scenes;

/// <summary>The slow generating that the scenes need, done on worker threads while the player looks at something else.</summary>
internal static class LoadingWork
{
    /// <summary>Figures and clips are made by whoever first asks, with no lock, so they are made while only a loading bar runs.</summary>
    public static void Figures(Action<float> report)
    {
        Action[] steps =
        [
            Survivor.Male.Prepare,
            Survivor.Female.Prepare,
            () => _ = MenuMotions.Standing,
            FrontEnd.Current.Prepare,
            EnemyTemplates.Prepare,
            () => Array.ForEach([.. People.Named, .. People.Campers], figure => _ = (figure.Mesh.Medium, figure.Mesh.Coarse)),
        ];
        foreach (var (index, step) in steps.Index())
        {
            report((index + 1f) / steps.Length);
            step();
        }
    }

    public static void Map(Action<float> report) =>
        Parallel.Invoke(() => Island.Prepare(report), IslandMap.Picture.Prepare, GameItems.PrepareModels);

    /// <summary>Has the map ready by the time the player has chosen where to play. A fault shows when the map is really loaded.</summary>
    public sealed class MapAhead : Component
    {
        protected override void OnStart() => Task.Run(static () =>
        {
            Map(static _ => { });

            // Generating leaves hundreds of megabytes behind, and in the menu little else has the collector come by.
            GameSceneManager.ClearUnusedAssets();
        });
    }
}
