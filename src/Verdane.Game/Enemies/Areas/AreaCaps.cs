/*
 * Sets an area's MaxZombieCount from its middle level and the players inside, then, for demo
 * spawning, replaces it with a random amount within the area's allowance.
 */
namespace Verdane.Game.Enemies;

/// <summary>Works out how many enemies an area holds for the players who are in it.</summary>
internal static class AreaCaps
{
    extension(RandomEnemySpawner area)
    {
        public void RecalcualteMaxZombiesCount()
        {
            var counts = area.enemyCountSpawnConfiguration;
            if (!counts.automaticMaxZombieCount)
                return;

            // A lowest level of 10 and a range of 5 give 25 / 2 = 12, the half being dropped.
            var middleLevel = (2 * area.minLevel + area.levelRange) / 2;
            area.MaxZombieCount = counts.CapFor(area.PlayersInside.Count, (float)middleLevel / GameManager.Instance.Mapdata.MaxZombieLevel);
            area.WasCrowdedOut = area.EnableDemoSpawning && area.Allowance == 0;
            // Reads the cap just stored as the top of its draw, so it must come second.
            if (area.EnableDemoSpawning)
                area.MaxZombieCount = area.CalculateEnemiesAmountForDemo();
        }

        private int CalculateEnemiesAmountForDemo()
        {
            var cap = area.MaxZombieCount;
            // The lower end is held to the cap, so a cap of 1 with a minimum of 2 still gives a
            // valid range.
            var drawn = Rng.Range(Math.Min(area.enemyCountSpawnConfiguration.minZombieCountForRandom, cap), cap + 1);
            return Math.Min((int)(area.maxZombieSpawnMultiplier * drawn + area.maxZombieSpawnAddition), area.Allowance);
        }
    }
}
